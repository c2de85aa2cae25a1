#include "Scripts/Common/UserData/UserLabyrinth.h"

#include "Engine/Data/Json.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"

const UserLabyrinthStage::Reward& UserLabyrinthStage::RewardData() const {
  if (!_reward) {
    _reward.emplace();
    if (!any_json.empty()) try {
        Engine::Fill(*_reward, Engine::Json::Read(any_json));
      } catch (const std::exception&) {  // only for display: a broken text lists nothing
        _reward.emplace();
      }
  }
  return *_reward;
}
const ::MstCatalyst* UserLabyrinthCatalyst::MstCatalyst() const {
  return MasterData::Inst().MASTER_CATALYST_LIST.Find(catalyst_id);
}
