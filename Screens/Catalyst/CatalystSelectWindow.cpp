#include "Screens/Catalyst/CatalystSelectWindow.h"

#include "Screens/Catalyst/CatalystUI.h"

using namespace Engine;

COMPONENT(CatalystSelectWindow)
FIELDS_IN(CatalystSelectWindow, VantorWindow, _catalysts, _onSelectButton, _selectScaleValue)

void CatalystSelectWindow::Init(WindowParam param) {
  _param = std::move(param);
  for (int i = 0; i < SHOW_CATALYST_UI; ++i) {
    _catalysts[size_t(i)]->Set(_param.LotteryCatalystArray[size_t(i)], false).Forget();
    _catalysts[size_t(i)]->SetCatalystInfoButton([this, i] { SetActivateButton(i); });
  }
  _onSelectButton->OnlyOnClick(this, &CatalystSelectWindow::Decide);
  SetActivateButton(_selectIndex);
}
void CatalystSelectWindow::SetActivateButton(int index) {
  _selectIndex = index;
  _onSelectButton->interactable = index >= 0;
  for (int i = 0; i < SHOW_CATALYST_UI; ++i) {
    auto& card = *_catalysts[size_t(i)];
    const float scale = i == index ? _selectScaleValue : 1;
    card.SelectView(i == index);
    card.Get<Element>()->scale = {scale, scale};
  }
}
void CatalystSelectWindow::Decide() {
  if (_selectIndex < 0 || IsCloseCalled()) return;
  if (_param.OnSelectCatalyst) _param.OnSelectCatalyst(_param.LotteryCatalystArray[size_t(_selectIndex)]);
  Close();
}
