/*
 * Fills the question from three sources: the area gives place and coin, the rival gives name,
 * power and party, and the model gives the boosts and the season. Unlike PvpSurvivalConfirmWindow,
 * it closes before the yes is acted on.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalAreaStealWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/PvpSurvival/View/PvpSurvivalPBMCoinView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

COMPONENT(PvpSurvivalAreaStealWindow)
FIELDS_IN(PvpSurvivalAreaStealWindow, VantorWindow, _txtMessage, _txtUserName, _txtTotalAmount,
          _totalPowerView, _coinAmountView, _charaIcons, _buttonYes, _buttonNo)

void PvpSurvivalAreaStealWindow::Init(const AreaInfo& area, const Rival& rival, Ptr<PvpSurvivalModel> model,
                                      Action<> onYes) {
  _txtMessage->text = Format("以下のユーザーから\n{0}をジャックします", area.FullName());
  _txtUserName->text = rival.name;
  _totalPowerView->SetStatus(rival.power);
  _coinAmountView->SetText(area.GetCoinAmountPerMinute(model->IsLimitedBoost()), model->VipBoostPbmRatio,
                           model->IsLimitedBoost());
  // Counted with a VIP boost of 0, while the rate above has the model's VIP ratio beside it.
  _txtTotalAmount->text = std::to_string(area.GetCurrentAcquireCoinAmount(
      0, model->Season.area_keep_completion_sec, ServerTimeKeeper::Inst().Now()));
  // Only the first party is shown; without one the icons are left as they are.
  if (!rival.unit_param_list.empty()) ShowParty(rival.unit_param_list.front());
  _buttonNo->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [this, onYes] {
    Close();
    onYes();
  });
}
void PvpSurvivalAreaStealWindow::ShowParty(const Rival::Party& party) {
  for (int slot = 1; auto& icon : _charaIcons) {
    // Matched by SlotId from 1 and not by order, so a party in slots 1 and 3 leaves the second
    // icon blank.
    auto unit = std::ranges::find(party, slot++, &UnitParams::Record::SlotId);
    if (unit == party.end())
      icon->SetBlank();
    else
      icon->Set(unit->UnitId, unit->Rank, unit->Level);
  }
}
