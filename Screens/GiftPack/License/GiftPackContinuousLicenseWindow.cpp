#include "Screens/GiftPack/License/GiftPackContinuousLicenseWindow.h"

#include "Screens/GiftPack/Card/GiftPackCurrencyPanel.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

using namespace Engine;

COMPONENT(GiftPackContinuousLicenseWindow)
FIELDS_IN(GiftPackContinuousLicenseWindow, VantorWindow, _textHeading, _textDetail, _currencyPanel,
          _buttonPurchase)

void GiftPackContinuousLicenseWindow::Init(const MstGiftPack& pass, const Effects& effects, int days,
                                           Action<> onPurchase) {
  std::vector<std::string> lines;
  for (auto& effect : effects) lines.push_back(Format("・{0}： {1}", effect.name, effect.value));
  _textHeading->text =
      Format("購入すると、以下の特別な効果が <color=#ff8228>{0}日間</color> 付与されます", days);
  _textDetail->text = Join("\n", lines);
  _currencyPanel->SetUI(pass.payment_type, pass.price);
  _buttonPurchase->OnlyOnClick(this, [this, onPurchase] {
    onPurchase();
    Close();
  });
}
