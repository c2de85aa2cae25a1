#include "Screens/Pvp/Normal/PvpResultWinContent.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/RowsOf.h"

using namespace Engine;

COMPONENT(PvpResultWinContent)
FIELDS_IN(PvpResultWinContent, PvpResultContentBase, _rootReward, _iconScale)

void PvpResultWinContent::Setup(int sceneID, const Value& apiResult, bool isSkip) {
  PvpResultContentBase::Setup(sceneID, apiResult, isSkip);
  const auto rewards = RowsOf(apiResult["WinReward"]);
  if (rewards.empty()) ShowNoReward();
  for (auto& reward : rewards)
    GiftIcon::Create(_rootReward)
        ->Init({GiftData::GiftType(reward["item_type"].Or(0)), reward["item_id"].Or(0),
                reward["amount"].Or(int64_t(0))},
               _iconScale);
}
