#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(ToggleTab)

void ToggleTab::TabElement::ChangeSelect(bool isSelect) {
  if (Tab) {
    Tab->SetSilently(isSelect);
    Tab->interactable = !isSelect;  // the selected one cannot be pressed again
    Tab->dims = false;
  }
  if (Content) Content->SetActive(isSelect);
  if (auto background = Background()) background->SetEnabled(!isSelect);
}

Ptr<Image> ToggleTab::TabElement::Part(const char* name) const {
  auto found = Tab ? Tab->object()->Find(name) : Ptr<SceneObject>();
  return found ? found->Get<Image>() : Ptr<Image>();
}

void ToggleTab::Initialize(bool force) {
  if (_isInitialized && !force) return;
  for (int i = 0; i < int(_tabElements.size()); ++i) SetupToggle(i);
  Show(_currentTabIndex);
  _isInitialized = true;
}

void ToggleTab::SetupToggle(int index) {
  auto& toggle = _tabElements[size_t(index)].Tab;
  if (!toggle) return;
  if (toggle->group) toggle->group->allowSwitchOff = true;  // the bar keeps the selection itself
  toggle->changed.Clear();
  toggle->changed.Add(this, [this, index](bool isOn) {
    if (isOn) ChangeTabIndex(index);
  });
}

void ToggleTab::AddToggleElement(Ptr<Toggle> toggle, Ptr<SceneObject> content) {
  _tabElements.push_back({toggle, content});
  SetupToggle(int(_tabElements.size()) - 1);
}

void ToggleTab::SetContents(const std::vector<Ptr<SceneObject>>& contents) {
  for (size_t i = 0; i < std::min(contents.size(), _tabElements.size()); ++i)
    _tabElements[i].Content = contents[i];
  Show(_currentTabIndex);
}

void ToggleTab::Show(int index) {
  for (int i = 0; i < int(_tabElements.size()); ++i) _tabElements[size_t(i)].ChangeSelect(i == index);
}

void ToggleTab::SetTabSelect(int index) {
  Show(index);
  _currentTabIndex = Clamp(index);
}

void ToggleTab::ChangeTabIndexWithoutEvent(int index) {
  _currentTabIndex = Clamp(index);
  Show(_currentTabIndex);
}

void ToggleTab::ChangeTabIndex(int index) {
  ChangeTabIndexWithoutEvent(index);
  if (auto tell = OnChangeTab) tell(_currentTabIndex);
}

void ToggleTab::OfferAgain() {
  auto* element = GetTabElement(_currentTabIndex);
  if (!element || !element->Tab) return;
  auto& tab = *element->Tab;
  tab.SetSilently(false);  // a press reports only what it switches on
  if (tab.mark) tab.mark->SetActive(true);
  tab.interactable = true;
}

void ToggleTab::SetTabGrayout(int index) {
  auto* element = GetTabElement(index);
  if (!element || !element->Tab) return;
  if (auto cover = element->Tab->object()->Find("img_grayout")) cover->SetActive(true);
}

ToggleTab::TabElement* ToggleTab::GetTabElement(int index) {
  return index >= 0 && index < int(_tabElements.size()) ? &_tabElements[size_t(index)] : nullptr;
}

std::vector<Ptr<Toggle>> ToggleTab::Tabs() const {
  std::vector<Ptr<Toggle>> all;
  for (auto& element : _tabElements) all.push_back(element.Tab);
  return all;
}

std::vector<Ptr<SceneObject>> ToggleTab::Contents() const {
  std::vector<Ptr<SceneObject>> all;
  for (auto& element : _tabElements) all.push_back(element.Content);
  return all;
}

Ptr<SceneObject> ToggleTab::CurrentContent() {
  auto* element = GetTabElement(_currentTabIndex);
  return element ? element->Content : Ptr<SceneObject>();
}
