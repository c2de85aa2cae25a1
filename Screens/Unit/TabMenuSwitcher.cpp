#include "Screens/Unit/TabMenuSwitcher.h"

using namespace Engine;

COMPONENT(TabMenuSwitcher)
FIELDS_IN(TabMenuSwitcher, Component, _defaultActiveTab, _relations)

void TabMenuSwitcher::OnCreate() {
  for (int i = 0; i < TabCount(); ++i)
    if (auto tab = TabButton(i)) {
      tab->Construct();
      tab->Button()->clicked.Add(this, [this, i] { SwitchView(i); });
    }
  if (_defaultActiveTab < TabCount()) SwitchView(_defaultActiveTab);
}
void TabMenuSwitcher::SwitchView(int index) {
  SwitchViewSilently(index);
  OnActiveTabChanged(index);
}
void TabMenuSwitcher::SwitchViewSilently(int index) {
  for (int i = 0; i < TabCount(); ++i) {
    for (auto& view : _relations[size_t(i)]._views)
      if (view) view->SetActive(i == index);
    if (auto tab = TabButton(i)) tab->SetOn(i == index);
  }
}
void TabMenuSwitcher::SetButtonBadge(int index, bool isOn) {
  if (auto tab = TabButton(index)) tab->SetBadge(isOn);
}
void TabMenuSwitcher::SetTabMenuButtonEvent(int index, Action<> onClick) {
  if (auto tab = TabButton(index)) tab->Button()->OnlyOnClick(this, [onClick] { onClick(); });
}
