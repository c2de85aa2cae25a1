#include "Screens/Legion/LegionBattle/LegionBattleWinContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionUnitListIcon.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

FIELDS_IN(LegionBattleMissionItemView, Component, _check, _textDetail, _colorNotCleared, _colorCleared)
COMPONENT(LegionBattleWinContent)
FIELDS_IN(LegionBattleWinContent, Component, _rootResult, _rootReward, _buttonNext, _textStage, _textHeal,
          _textRewardAmount, _unitIcons, _missionViews)
REGISTER TemplateAddress(LegionBattleWinContent::Address, "LegionBattleWinContent");

void LegionBattleMissionItemView::Set(const LegionBattleMissionData& mission) {
  _check->SetActive(mission.is_cleared);
  _textDetail->text = mission.detail;
  _textDetail->color = mission.is_cleared ? _colorCleared : _colorNotCleared;
}

void LegionBattleWinContent::Setup(std::string stageName, const APIResult& reply) {
  const int64_t bonus = reply["BonusEnergy"].Or(int64_t(0));
  _textStage->text = std::move(stageName);
  _rootReward->SetActive(!BattleSeries::IsReplay() && bonus > 0);
  _rootResult->SetActive(!BattleSeries::IsReplay());
  if (BattleSeries::IsReplay()) return;
  _textRewardAmount->text = Format("+{0}", VantorTextFormat::ToRoundedItemAmountText(bonus));
  _textHeal->text = Format("参加したアイドルのエネルギーが{0}pt回復しました", reply["RecoverStamina"].Or(0));
  ShowMissions(reply);
  ShowIdols(reply);
}
void LegionBattleWinContent::OnClickNext(std::function<Task<>()> flow) {
  OnAwaitedClick(_buttonNext, this, std::move(flow));
}
void LegionBattleWinContent::ShowMissions(const APIResult& reply) {
  const auto missions = reply["BattleMissionList"].Rows<LegionBattleMissionData>();
  for (size_t i = 0; i < _missionViews.size(); ++i) {
    _missionViews[i]->object()->SetActive(i < missions.size());
    if (i < missions.size()) _missionViews[i]->Set(missions[i]);
  }
}
void LegionBattleWinContent::ShowIdols(const APIResult& reply) {
  const auto ids = reply["PlayerUserUnitIdList"].Rows<int64_t>();
  for (size_t i = 0; i < _unitIcons.size(); ++i) {
    const bool hasFought = i < ids.size() && LegionAPI::HasInstance();
    auto* slot = hasFought ? LegionAPI::Inst()->UserLegionSlotDictByUserUnitId.Find(ids[i]) : nullptr;
    _unitIcons[i]->object()->SetActive(slot != nullptr);
    if (slot) _unitIcons[i]->SetUnitSlot(*slot, LegionAPI::Inst()->GetUnitLevel());
  }
}
