/*
 * Shows the stock before and after a paid draw and stores the player's answer. Both buttons end in
 * Answer, which saves the marker and closes the window; GachaPageBase compares the saved marker
 * with TodayMarker to skip the question.
 */
#include "Screens/Gacha/GachaConfirmWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
COMPONENT(GachaConfirmWindow)
FIELDS_IN(GachaConfirmWindow, VantorWindow, _textMessage, _currencyFluctuationView, _checkBoxButton,
          _buttonDraw, _buttonNo)

std::string GachaConfirmWindow::TodayMarker() {
  // The user id follows the date, so a marker saved for one player does not match for another on
  // the same day.
  return Format("{0:yyyy/MM/dd}", ServerTimeKeeper::Inst().Today()) +
         std::to_string(UserData::Inst().USER_STATUS->user_id);
}
void GachaConfirmWindow::Answer(std::string marker) {
  Common::Inst()->AppData()->CONFIRMATION_DIALOG_TODAY_TOP = std::move(marker);
  Common::Inst()->SaveAppData();
  Close();
}
void GachaConfirmWindow::Init(std::string message, int useItemId, int64_t useItemAmount,
                              std::function<void()> onClickDraw) {
  const int64_t before = UserItemManager::GetAmount(useItemId, true);
  _checkBoxButton->Initialize(false);
  // A stock of 3000 and a cost of 300 are passed as 3000 and 2700.
  _currencyFluctuationView->Output(before, before - useItemAmount);
  _currencyFluctuationView->SetItemIcon(useItemId);
  _textMessage->text = std::move(message);
  _buttonDraw->clicked.Add(this, [this, onClickDraw] {
    SoundManager::Inst()->StopSE(SoundData::SE::Type::COMMON);
    if (onClickDraw) onClickDraw();
    Answer(_checkBoxButton->IsOn() ? TodayMarker() : "");
  });
  // The check box is not read here: a tick counts only together with Draw.
  _buttonNo->clicked.Add(this, [this] { Answer(""); });
}
