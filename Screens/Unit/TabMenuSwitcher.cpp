#include "Screens/Unit/TabMenuSwitcher.h"

#include "Engine/Ui/Make.h"

using namespace Engine;

FIELDS_IN(TabMenuButton, Component, _button, _tabView, _text, _noticeBadge)
FIELDS_IN(TabMenuSwitcher, Component, _defaultActiveTab, _tabButtons, _views)

Ptr<TabMenuButton> TabMenuButton::Build(Ptr<SceneObject> parent, std::string name, std::string text) {
  auto box = Make::Box(std::move(name), parent, {}, {208, 68});
  auto tab = box->object()->Add<TabMenuButton>();
  tab->_tabView = box;
  tab->_button = box->object()->Add<Engine::Button>();
  tab->_text = Make::Text("Text", box->object(), std::move(text),
                          {.size = 27, .weight = Weight::BOLD, .align = Align::CENTRE});
  tab->_text->element()->Fill(12, 0, 12, 0);
  tab->_text->raycastTarget = false;
  tab->_noticeBadge = Make::Dot(box->object());
  tab->_noticeBadge->SetActive(false);
  tab->SetOn(false);
  return tab;
}
void TabMenuButton::SetOn(bool isOn) {
  const auto face = isOn ? Make::Face::PINK : Make::Face::WHITE;
  _tabView->look = Make::FaceOf(face, 34);
  _text->color = Make::InkOn(face);
}

void TabMenuSwitcher::OnCreate() {
  for (int i = 0; i < TabCount(); ++i)
    if (auto tab = Tab(i)) tab->Button()->clicked.Add(this, [this, i] { SwitchView(i); });
  if (_defaultActiveTab >= 0 && _defaultActiveTab < TabCount()) SwitchView(_defaultActiveTab);
}
void TabMenuSwitcher::SwitchView(int index) {
  for (int i = 0; i < TabCount(); ++i) {
    if (auto view = _views[size_t(i)]) view->SetActive(i == index);
    if (auto tab = Tab(i)) tab->SetOn(i == index);
  }
  OnActiveTabChanged(index);
}
void TabMenuSwitcher::SetButtonBadge(int index, bool isOn) {
  if (auto tab = Tab(index)) tab->SetBadge(isOn);
}
