#include "Screens/Gacha/Window/GachaConfirmWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(GachaConfirmWindow)
FIELDS_IN(GachaConfirmWindow, VantorWindow, _checkBoxButton, _textMessage, _currencyFluctuationView,
          _buttonDraw, _buttonNo)

static std::string TodayMarker() {
  return Format("{0:yyyy/MM/dd}{1}", ServerTimeKeeper::Inst().Today(), UserData::Inst().USER_STATUS->user_id);
}

bool GachaConfirmWindow::IsSkippedToday() {
  return Common::Inst()->AppData()->CONFIRMATION_DIALOG_TODAY_TOP == TodayMarker();
}
void GachaConfirmWindow::Init(std::string message, int useItemId, int64_t useItemAmount,
                              Action<> onClickDraw) {
  const int64_t before = UserItemManager::GetAmount(useItemId, true);
  _checkBoxButton->Initialize(false);
  _currencyFluctuationView->Output(before, before - useItemAmount);
  _currencyFluctuationView->SetItemIcon(useItemId);
  _textMessage->text = std::move(message);
  _buttonDraw->OnlyOnClick(this, [this, onClickDraw] {
    SoundManager::Inst()->StopSE(SoundData::SE::Type::COMMON);
    Answer(_checkBoxButton->IsOn());
    onClickDraw();
  });
  _buttonNo->OnlyOnClick(this, [this] { Answer(false); });
}
void GachaConfirmWindow::Answer(bool isSkippedToday) {
  Common::Inst()->AppData()->CONFIRMATION_DIALOG_TODAY_TOP = isSkippedToday ? TodayMarker() : "";
  Common::Inst()->SaveAppData();
  Close();
}
