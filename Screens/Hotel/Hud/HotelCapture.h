// Pictures of what a camera sees.
#pragma once
#include "Engine/Draw/Camera.h"

struct HotelCapture {
  static constexpr int SCALED_WIDTH = 960, SCALED_HEIGHT = 540;
  // At the end of this frame; a quality of 1 is the size of the screen.
  static Engine::Task<Engine::Picture> Capture(Engine::Ptr<Engine::Camera> renderCam, float quality);
  static Engine::Picture ScaleTexture(const Engine::Picture& source);
};
