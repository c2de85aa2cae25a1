#include "Scripts/Common/UserData/UserLabyrinth.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"
#include "Scripts/Common/Network/APIResult.h"

const UserLabyrinthStage::Reward& UserLabyrinthStage::RewardData() const {
  if (!_reward) _reward = APIResult::OfJson(any_json).As<Reward>();
  return *_reward;
}
const ::MstCatalyst* UserLabyrinthCatalyst::MstCatalyst() const {
  return MasterData::Inst().MASTER_CATALYST_LIST.Find(catalyst_id);
}
