/*
 * Fills one tile either as vacant, with its coin rate, or as held, with the holder's idol, power,
 * name and a running clock. Set picks the half and can be called again on the same tile. The clock
 * runs on a token from _timer, which Clear cancels.
 */
#include "Screens/PvpSurvival/View/PvpSurvivalAreaItem.h"

#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
#include "Screens/PvpSurvival/View/BasePvpSurvivalAnimation.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalAreaItem, Component, _rootEmpty, _rootOccupied, _rootGuard, _rootOwn, _txtCoinAmount,
          _txtRemainTime, _txtUserName, _totalPowerView, _imgUserNameBg, _unitAnimation, _buttonTouch)

static constexpr double TICK = .5;

// Camp ids count from 1, so camp 3 takes the third colour, {251, 183, 107}; a camp outside 1 to 6
// takes OTHER, and an unknown unit the default colour.
static Color GetNameBgColor(int unitId) {
  static constexpr Color OF_CAMP[]{{255, 166, 184}, {229, 110, 136}, {251, 183, 107},
                                   {121, 238, 251}, {200, 185, 40},  {147, 103, 195}},
      OTHER{130, 140, 170};
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (!unit) return {};
  const int camp = int(unit->camp_id);
  return camp >= 1 && camp <= std::ssize(OF_CAMP) ? OF_CAMP[camp - 1] : OTHER;
}

void PvpSurvivalAreaItem::Set(const AreaInfo& area, int64_t holderPower, bool isLimitedBoost,
                              Action<> onClick) {
  const bool isOwn = area.user_id == UserData::Inst().USER_STATUS->user_id;
  const bool isHeld = area.IsOccupied() || isOwn;
  _rootOwn->SetActive(isOwn);
  _buttonTouch->OnlyOnClick(this, onClick);
  _rootEmpty->SetActive(!isHeld);
  _rootOccupied->SetActive(isHeld);
  if (isHeld) return SetOccupyArea(area, holderPower);
  // The tile may have shown a holder before, so that holder's clock and idol are stopped first.
  Clear();
  _txtCoinAmount->text = Format("{0}", area.GetCoinAmountPerMinute(isLimitedBoost));
  // Set in both cases, or a reused tile would keep the boost colour.
  _txtCoinAmount->color = isLimitedBoost ? ConstPvpSurvival::COLOR_LIMITED_BOOST : Color();
}
void PvpSurvivalAreaItem::Clear() {
  _timer.Cancel();
  _unitAnimation->HideAll();
}
void PvpSurvivalAreaItem::SetOccupyArea(const AreaInfo& area, int64_t holderPower) {
  _unitAnimation->ShowUnit(area.unit_id);
  _totalPowerView->SetStatus(holderPower);
  _txtUserName->text = area.user_name;
  _imgUserNameBg->color = GetNameBgColor(area.unit_id);
  UpdateTime(area, _timer.Renew(token())).Forget();
}
// The area is taken by value because the loop outlives the call that started it. Text and guard
// mark are written before the first wait, and once more when the occupation has run out, after
// which the loop ends.
Task<> PvpSurvivalAreaItem::UpdateTime(AreaInfo area, Token shown) {
  for (;; co_await Seconds(TICK, shown)) {
    _txtRemainTime->text = area.RemainingTimeText();
    _rootGuard->SetActive(area.IsGuard());
    if (!area.IsOccupied()) co_return;
  }
}
