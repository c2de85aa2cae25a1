// Chooses a sort key from a panel, and the order with a button beside it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/DropDownUIItem.h"

class DropDownUI : public Engine::Component {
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

 private:
  static constexpr int PANEL_ORDER = 500;
  void OnClickOrderButton(int orderIndex);
  Engine::Ptr<DropDownUIItem> Item(int index) const;
  Engine::Ptr<Engine::Label> _textSelected, _btnOrderText;
  Engine::Ptr<Engine::Button> _btnSelected, _btnAllScreen, _btnOrder;
  Engine::Ptr<Engine::SceneObject> _objRootItems, _rootItem;
  std::vector<Engine::Ptr<DropDownUIItem>> _items;
  Engine::Ptr<DropDownUIItem> _item;
};
