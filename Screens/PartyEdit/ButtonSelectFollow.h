// On the plate of an idol who can follow another one: whom she follows, or a plus.
#pragma once
#include "Engine/Engine.h"

class ButtonSelectFollow : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr Engine::Color UNSELECT_COLOR{90, 90, 135, 191}, SELECT_COLOR{250, 250, 250};
  void Setup(int unitId, std::function<void()> onClick);
  void SetUnitImage(int unitId);  // below 1: nobody

 private:
  Engine::Ptr<Engine::Button> _bgButton;
  Engine::Ptr<Engine::SceneObject> _imagePlusObj;
  Engine::Ptr<Engine::Image> _imageUnit, _imageBg;
};
