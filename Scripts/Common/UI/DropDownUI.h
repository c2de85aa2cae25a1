// Chooses a sort key from a panel, and the order with a button beside it.
#pragma once
#include "Engine/Engine.h"

class CommonUIButton;

class DropDownUIItem : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  void SetValueText(std::string text) { _textValue->text = std::move(text); }
  std::string TextValue() const { return _textValue->text; }
  void SetSelectView(bool isSelect);
  void SetLayoutData(float width) { Get<Engine::Element>()->wish.x = width; }
  void SetButtonEvent(int index);
  Engine::Event<int> OnClickButton;
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Label> _textValue;
  Engine::Ptr<CommonUIButton> _btnSelf;
};

class DropDownUI : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  int SelectedSortIndex = 0;
  int SelectedOrderIndex = 0;  // 0: descending
  std::function<void(int)> OnChangedValueBySortIndex, OnChangedValueByOrderIndex;

  void ConstructByStringList(const std::vector<std::string>& valueTextList, float layoutWidth = 196);
  void Construct(int orderIndex = 0);
  void SetItemSelected(int index);  // as a tap on it does
  void SetScrollItemActive(bool active);
  void SetButtonActive(bool active) { _btnSelected->SetEnabled(active); }
  void SetItemActive(int index, bool on);
  void Build(const std::string&) override;

 private:
  void OnClickOrderButton(int orderIndex);
  Engine::Ptr<DropDownUIItem> Item(int index) const;
  Engine::Ptr<Engine::Label> _textSelected, _btnOrderText;
  Engine::Ptr<Engine::Button> _btnSelected, _btnAllScreen, _btnOrder;
  Engine::Ptr<Engine::SceneObject> _objRootItems, _rootItem;
  std::vector<Engine::Ptr<DropDownUIItem>> _items;
  Engine::Ptr<DropDownUIItem> _item;
};

// The engine's own drop-down, telling of every tap on it. It opens at the chosen row.
class CommonUIDropdown : public Engine::Dropdown {
 public:
  Engine::Event<> onClick;

 protected:
  void OnClick(const Engine::Pointer& p) override;
};
using CommonUIDropdownRichText = CommonUIDropdown;
