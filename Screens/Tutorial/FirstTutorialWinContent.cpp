#include "Screens/Tutorial/FirstTutorialWinContent.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

COMPONENT(FirstTutorialWinContent)
FIELDS_IN(FirstTutorialWinContent, FirstTutorialContentBase, _rootReward)

void FirstTutorialWinContent::Setup(int sceneID, const APIResult& apiResult) {
  FirstTutorialContentBase::Setup(sceneID, apiResult);
  for (auto& gift : apiResult.GetNestResult("Gift").GetNestResultList("addGift")) {
    const GiftData data(GiftData::GiftType(gift.GetValue<int>("gift_type")), gift.GetValue<int>("gift_id"),
                        gift.GetValue<int64_t>("amount"));
    GiftIcon::Create(_rootReward)->Init(data, IconSize::RESULT);
  }
}
