#include "Screens/Labyrinth/BattleResult/LabyrinthWinContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

COMPONENT(LabyrinthWinContent)
FIELDS_IN(LabyrinthWinContent, LabyrinthResultContentBase, _rootReward, _textReplay, _textRewardTitle)

REGISTER TemplateAddress(LabyrinthWinContent::Address, "LabyrinthWinContent");

void LabyrinthWinContent::Setup(const APIResult& apiResult, Action<> onChangeScene) {
  LabyrinthResultContentBase::Setup(apiResult, onChangeScene);
  _textReplay->SetActive(BattleSeries::IsReplay());
  if (BattleSeries::IsReplay()) return;
  const auto result = apiResult["Result"]["Labyrinth"];
  for (auto& gift : result["AcquireItem"].Rows<GiftData>()) {
    GiftIcon::Create(_rootReward)->Init(gift, IconSize::GOODS);
    _textRewardTitle->text = _itemTitle;
  }
  for (auto& unit : result["AcquireUnit"].Rows()) {
    UnitListIcon::Create(_rootReward, IconSize::GOODS)
        ->Set(unit["unit_id"].Or(0), unit["rank"].Or(0), unit["level"].Or(0));
    _textRewardTitle->text = _unitTitle;
  }
}
