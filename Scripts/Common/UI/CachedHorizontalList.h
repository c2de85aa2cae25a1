// A list of any length in columns, on the scroll view of its own object.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/UI/CachedList.h"

class CachedHorizontalList : public CachedList {
 public:
  void Init(Engine::Ptr<Engine::SceneObject> itemTemplate, Engine::Vector2 itemSize, Engine::Vector2 spacing,
            int rowCount, int showColumnSize = 5, int cacheSize = 0) {
    Setup(false, itemTemplate, itemSize, spacing, rowCount, showColumnSize, cacheSize);
  }
  void SetItemCount(int itemCount, int startPosition = 0, bool isResetPosition = true) {
    SetCount(itemCount, startPosition, isResetPosition, 0);
  }
};
