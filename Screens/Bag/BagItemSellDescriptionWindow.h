// Tells of an item in the bag, and leads to selling it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class BagItemSellDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int itemID, int64_t amount, std::function<void()> onClick = {});
  void CloseWindow();  // and goes on with what its owner wants after a sale

 private:
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::SceneObject> _rootIcon;
  Engine::Ptr<Engine::Label> _itemAmount, _textStatus;
  Engine::Ptr<Engine::Button> _btnItemSell;
  std::function<void()> _onClick;
};
