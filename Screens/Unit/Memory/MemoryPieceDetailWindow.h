// Tells of the piece of a memory. One that the player holds can be turned into the memory here.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ItemIcon;
class MemoryInfoPanel;

class MemoryPieceDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int itemId, std::function<void()> onUse = {});  // `onUse` runs before the window closes

 private:
  Engine::Task<> Use(int itemId, std::function<void()> onUse);
  static Engine::Task<> GotoMemoryBook();

  Engine::Ptr<Engine::Label> _texItemName, _textHasCount;
  Engine::Ptr<ItemIcon> _itemIcon;
  Engine::Ptr<MemoryInfoPanel> _memoryInfoPanel;
  Engine::Ptr<Engine::Button> _btnUse;
};
