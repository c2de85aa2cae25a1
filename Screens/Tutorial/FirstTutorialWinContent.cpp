#include "Screens/Tutorial/FirstTutorialWinContent.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

COMPONENT(FirstTutorialWinContent)
FIELDS_IN(FirstTutorialWinContent, FirstTutorialContentBase, _rootReward)

void FirstTutorialWinContent::Setup(int sceneID, const APIResult& apiResult) {
  FirstTutorialContentBase::Setup(sceneID, apiResult);
  for (auto& gift : apiResult["Gift"]["addGift"].Rows()) {
    const GiftData data(GiftData::GiftType(gift["gift_type"].Or(0)), gift["gift_id"].Or(0),
                        gift["amount"].Or(int64_t(0)));
    GiftIcon::Create(_rootReward)->Init(data, IconSize::RESULT);
  }
}
