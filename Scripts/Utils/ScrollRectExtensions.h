// Lays out a scroll view at once, and moves it so that one item is where it is wanted.
#pragma once
#include "Engine/Ui/ScrollView.h"

struct ScrollRectExtensions {
  using ScrollRect = Engine::Ptr<Engine::ScrollView>;
  struct Box {
    Engine::Vector2 min, max;
    Engine::Vector2 Middle() const { return (min + max) * .5f; }
  };
  // The box around `source` in the space of `target`; all zero without a source.
  static Box TransformToBounds(Engine::Ptr<Engine::Element> source, Engine::Ptr<Engine::Element> target);
  // As a part of the way that the content can go along axis 0 or 1; 0 when all of it is in sight.
  static float NormalizeDistance(ScrollRect scrollRect, int axis, float distance);
  static void ForceRebuildLayoutImmediateHorizontal(ScrollRect scrollRect) { scrollRect->content->LayOut(); }
  static void ForceRebuildLayoutImmediateVertical(ScrollRect scrollRect) { scrollRect->content->LayOut(); }
  // The item's top edge comes to lie `offset` below that of the viewport, as far as the list can go.
  static void ScrollItemToTop(ScrollRect scrollRect, Engine::Ptr<Engine::Element> target, float offset = 0);
  static void ScrollItemToCenterX(ScrollRect scrollRect, Engine::Ptr<Engine::Element> target);
  static void ScrollItemToCenterY(ScrollRect scrollRect, Engine::Ptr<Engine::Element> target);
};
