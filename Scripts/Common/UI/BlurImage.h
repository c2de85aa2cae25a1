// Shows its image or texture blurred for as long as it is enabled.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class BlurImage : public Engine::Component {
 public:
  FIELDS(Strength, RenderBaseSprite)
  float Strength = 50;
  bool RenderBaseSprite = true;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() override;

 private:
  void Show();
  Engine::Picture _baseTexture;
  float _currentStrength = -1;
  bool _currentBase = false;
};

using BlurRawImage = BlurImage;
