// A row of texts to scroll through, each a button, of which one is selected.
#pragma once
#include "Engine/Engine.h"

class CommonUIButton;

class ScrollSelectUI : public Engine::Component {
 public:
  HAS_FIELDS
  int SelectedIndex = -1;
  std::function<void(int)> OnChangedValueByIndex;
  void ConstructByStringList(const std::vector<std::string>& texts);
  void Construct();
  void SetItemSelected(int index);
  void ResetSelectedIndex() { SelectedIndex = -1; }  // the next choice is told, whatever it is

 private:
  Engine::Ptr<CommonUIButton> At(int index) const;
  std::vector<Engine::Ptr<CommonUIButton>> _items;
  Engine::Ptr<CommonUIButton> _item;
  Engine::Ptr<Engine::SceneObject> _rootItem;
};
