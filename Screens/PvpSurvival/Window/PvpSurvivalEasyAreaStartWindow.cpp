/*
 * Shows the easy area's rate, boosted or not by the area's own flag, with the VIP ratio beside it,
 * and leaves the buttons to BindAnswers.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalEasyAreaStartWindow.h"

#include "Screens/PvpSurvival/View/PvpSurvivalPBMCoinView.h"

using namespace Engine;

COMPONENT(PvpSurvivalEasyAreaStartWindow)
FIELDS_IN(PvpSurvivalEasyAreaStartWindow, PvpSurvivalConfirmWindow, _pbmCoinView)

void PvpSurvivalEasyAreaStartWindow::Init(Step onClickYes, const AreaInfo& easyArea, float vipBoostRatio) {
  _pbmCoinView->SetText(easyArea.GetCoinAmountPerMinute(easyArea.is_limited_boost), vipBoostRatio,
                        easyArea.is_limited_boost);
  BindAnswers(std::move(onClickYes));
}
