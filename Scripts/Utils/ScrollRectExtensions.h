// Lays out a scroll view at once, and moves it so that one item is where it is wanted.
#pragma once
#include "Engine/Ui/ScrollView.h"

struct ScrollRectExtensions {
  using ScrollRect = Engine::Ptr<Engine::ScrollView>;
  static void ForceRebuildLayoutImmediateHorizontal(ScrollRect scrollRect) { scrollRect->content->LayOut(); }
  static void ForceRebuildLayoutImmediateVertical(ScrollRect scrollRect) { scrollRect->content->LayOut(); }
  // The item's top edge comes to lie `offset` below that of the viewport, as far as the list can go.
  static void ScrollItemToTop(ScrollRect scrollRect, Engine::Ptr<Engine::Element> target, float offset = 0);
  static void ScrollItemToCenterX(ScrollRect scrollRect, Engine::Ptr<Engine::Element> target);
  static void ScrollItemToCenterY(ScrollRect scrollRect, Engine::Ptr<Engine::Element> target);
};
