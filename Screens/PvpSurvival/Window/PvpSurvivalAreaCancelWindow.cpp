/*
 * Shows the coin to expect and leaves both buttons to BindAnswers of the base. An easy area gets
 * its own title, text and countdown, but only if the caller asks for that display.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalAreaCancelWindow.h"

#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

COMPONENT(PvpSurvivalAreaCancelWindow)
FIELDS_IN(PvpSurvivalAreaCancelWindow, PvpSurvivalConfirmWindow, _rootGiftIcon, _normalAreaText,
          _easyAreaText, _title, _textRemainTime, _iconScale)

void PvpSurvivalAreaCancelWindow::Init(const AreaInfo& area, int expectedCoinAmount, Step onClickYes,
                                       bool shouldShowSpecialDisplayForEasyArea) {
  const bool isEasy = shouldShowSpecialDisplayForEasyArea && area.IsEasyArea;
  PvpRows::ShowItem(_rootGiftIcon, ConstPvpSurvival::COIN, expectedCoinAmount, _iconScale)
      ->SetTextAmount(expectedCoinAmount);
  BindAnswers(std::move(onClickYes));
  _title->text = isEasy ? "簡易CM" : "確認";
  _normalAreaText->SetActive(!isEasy);
  _easyAreaText->SetActive(isEasy);
  if (isEasy) CountDown(area).Forget();
}
// Takes a copy because it runs on after Init has returned. The loop has no end of its own and
// stops through the window's token.
Task<> PvpSurvivalAreaCancelWindow::CountDown(AreaInfo area) {
  for (;; co_await Seconds(.5, token())) _textRemainTime->text = area.RemainingTimeText();
}
