#include "Screens/Gacha/Window/GachaCampChangeConfirmationWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Gacha/GachaCamp.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(GachaCampChangeConfirmationWindow)
FIELDS_IN(GachaCampChangeConfirmationWindow, VantorWindow, _textCostAndCamp, _textCaution,
          _currencyFluctuationView, _buttonYes, _buttonNo)

void GachaCampChangeConfirmationWindow::Init(int selectedCampIndex, GachaPayment payment,
                                             Action<> onChangeCamp) {
  const std::string name = GachaCamp::Name(selectedCampIndex);
  _textCostAndCamp->text = Format("{0}を{1}消費して\n{2}を解放します\n本当によろしいですか?",
                                  payment.ItemName(), payment.Price, name);
  const int tomorrowsIndex = GachaCamp::CampId(GachaCamp::TodayPageID()) % GachaCamp::CAMP_NUM;
  if (selectedCampIndex == tomorrowsIndex) {
    const TimeSpan left = ServerTimeKeeper::Inst().NextDate() - ServerTimeKeeper::Inst().Now();
    _textCaution->text =
        Format("{0}は{1:D2}:{2:D2}後に自動的に解放されます", name, left.Hours(), left.Minutes());
    _textCaution->object()->SetActive(true);
  }
  const int64_t before = UserItemManager::GetAmount(payment.ItemId, true);
  _currencyFluctuationView->Output(before, before - payment.Price);
  _currencyFluctuationView->SetItemIcon(payment.ItemId);
  _buttonYes->OnlyOnClick(this, [this, onChangeCamp] {
    onChangeCamp();
    Close();
  });
  _buttonNo->OnlyOnClick(this, [this] { Close(); });
}
