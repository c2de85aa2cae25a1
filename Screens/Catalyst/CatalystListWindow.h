// Base of the windows that list the catalysts which the player holds in a mode.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CatalystViewItem;

class CatalystListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<int>& catalystIds);  // the highest rank first, unknown ones last

 private:
  Engine::Ptr<CatalystViewItem> _itemTemplate;
  Engine::Ptr<Engine::SceneObject> _objNotExistIndicator;
};
