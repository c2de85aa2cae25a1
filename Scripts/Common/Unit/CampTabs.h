// A row of buttons that narrows a list to one label.
#pragma once
#include "Engine/Engine.h"

class FilterButton;

class CampTabs : public Engine::Component {
 public:
  HAS_FIELDS
  // The first button stands for `allCamps` and is chosen. A label of that number has no button.
  void Init(int allCamps, std::function<void(int camp)> onSelect);
  void Select(int camp);  // without telling
  int Selected() const { return _selected; }
  bool Admits(int camp) const { return _selected == _allCamps || _selected == camp; }
  void SetInteractable(int camp, bool isOn);

 private:
  int CampAt(size_t index) const { return index == 0 ? _allCamps : int(index); }

  std::vector<Engine::Ptr<FilterButton>> _buttons;
  int _allCamps = 0, _selected = 0;
};
