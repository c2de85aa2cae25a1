// A list of any length in rows, on the scroll view of its own object.
#pragma once
#include "Scripts/Common/UI/CachedList.h"

class CachedVerticalList : public CachedList {
 public:
  // Between the rows that come in; how long each takes; how far it rises.
  static constexpr float FADE_DELAY = 1 / 15.f, FADE_TIME = 1 / 3.f, MOVE_OFFSET = 16;

  void Init(Engine::Ptr<Engine::SceneObject> itemTemplate, Engine::Vector2 itemSize, Engine::Vector2 spacing,
            int columnCount, int showRowSize = 5, int cacheSize = 0) {
    Setup(true, itemTemplate, itemSize, spacing, columnCount, showRowSize, cacheSize);
  }
  // With the cells, gaps, columns and padding that the template gives the scroll view.
  void Init(Engine::Ptr<Engine::SceneObject> itemTemplate);
  // With the measures of a hidden grid, whose first child is the template of the views.
  void Init(const Engine::Flow& grid) {
    Init(grid.object()->child(0), grid.cellSize, grid.spacing, grid.columns);
    SetPadding(grid.padding);
  }
  // With `dispPosition` that item has a view, and the owner scrolls to it.
  void SetItemCount(int itemCount, int startPosition = 0, bool isResetPosition = true, int dispPosition = 0) {
    EndListAnimation();
    SetCount(itemCount, startPosition, isResetPosition, dispPosition);
    if (std::exchange(IsPlayingAnimation, false)) PlayListAnimation();
  }
  void UpdateItemList(bool forcedUpdate = true) { Update(forcedUpdate); }  // forced: fills all views again
  void SetBottom() { _scrollRect->SetVerticalNormalizedPosition(0); }

  bool IsPlayingAnimation = false;  // the next SetItemCount lets the rows come in one after the other
  void PlayListAnimation();
  void EndListAnimation();

 protected:
  void PlayEntry() override { PlayListAnimation(); }
};
