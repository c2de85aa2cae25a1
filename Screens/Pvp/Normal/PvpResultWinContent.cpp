#include "Screens/Pvp/Normal/PvpResultWinContent.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

COMPONENT(PvpResultWinContent)
FIELDS_IN(PvpResultWinContent, PvpResultContentBase, _rootReward, _iconScale)

void PvpResultWinContent::Setup(int sceneID, const APIResult& apiResult, bool isSkip) {
  PvpResultContentBase::Setup(sceneID, apiResult, isSkip);
  const auto rewards = apiResult["WinReward"].Rows();
  if (rewards.empty()) ShowNoReward();
  for (auto& reward : rewards)
    GiftIcon::Create(_rootReward)
        ->Init({GiftData::GiftType(reward["item_type"].Or(0)), reward["item_id"].Or(0),
                reward["amount"].Or(int64_t(0))},
               _iconScale);
}
