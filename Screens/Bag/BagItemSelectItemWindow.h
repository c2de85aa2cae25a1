// Shows what can be chosen from a select box. Choosing is not offered yet: it comes with the bag.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstItemLot;

class BagItemSelectItemWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // A box may hold boxes: up to three of these windows lie above each other, a fourth does not open.
  static void Create(int itemId);
  static bool CanShowItem(const MstItemLot& lot);

 private:
  using VantorWindow::Init;
  Engine::Task<> Init(int itemId);
  Engine::Ptr<Engine::Label> textTitle, textDescription, textItemName, textItemAmount;
  Engine::Ptr<Engine::SceneObject> rootItemIcon, scrollContent;
};
