// The surfaces of the interface, and what holds for whole parts of it.
#pragma once
#include "Engine/Ui/Element.h"
#include "Engine/Ui/Flow.h"

namespace Engine {
// Surfaces are drawn by sorting layer, then by sort order, then as they stand in the tree. One inside another
// belongs to it unless it has an order of its own.
class Canvas : public Component {
 public:
  HAS_FIELDS
  int sortingLayer = 0, sortingOrder = 0;
  bool overrideSorting = false;  // of one inside another

  static inline std::vector<int> layers{0};   // ids from back to front
  static std::vector<Ptr<Canvas>> InOrder();  // all that are shown, from back to front

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class ShownElements;
  static std::vector<Canvas*>& Shown();
  int _seenLayer = 0, _seenOrder = 0;
  bool _seenOverride = false;
};

class CanvasGroup : public Component {  // for everything below
 public:
  HAS_FIELDS
  float alpha = 1;
  bool interactable = true, blocksTouches = true, ignoreParentGroups = false;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class ShownElements;
  float _seen = 1;
};

class RectMask : public Component {  // nothing below shows or is touched outside of its rectangle
 public:
  HAS_FIELDS
  Sides padding;  // how much further in it cuts

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class ShownElements;
  Sides _seen;
};
}  // namespace Engine
