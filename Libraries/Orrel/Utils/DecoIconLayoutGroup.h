// Places small icons in rows, squeezes them into one row, or shows the first row and how many more there are.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Label.h"

class DecoIconLayoutGroup : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(Direction, RIGHT, LEFT, UP, DOWN)
  ENUM_IN_CLASS(DisplayMode, DEFAULT, DISTRIBUTE, OVER_COUNT)
  Engine::Vector2 _itemSize{32, 32};
  Direction _itemDirection = Direction::RIGHT, _lineDirection = Direction::UP;
  int _lineItems = 8;
  DisplayMode _displayMode = DisplayMode::DEFAULT;
  Engine::Ptr<Engine::Label> _txtOverCount;
  void Arrange();

 protected:
  void OnEnable() override { _changed = true; }
  void OnChildrenChanged() override { _changed = true; }
  void OnLateUpdate() override {
    if (std::exchange(_changed, false)) Arrange();
  }

 private:
  bool _changed = true;
};
