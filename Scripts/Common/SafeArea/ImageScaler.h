// Enlarges the image of its object on screens that are wider than the design.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class ImageScaler : public Engine::Component {
 public:
  FIELDS(DefaultScreenWidth, DefaultScreenHeight)
  float DefaultScreenWidth = 1920, DefaultScreenHeight = 1080;
  static float FactorFor(Engine::Size design, Engine::Size screen);

 protected:
  void OnStart() override;
};
