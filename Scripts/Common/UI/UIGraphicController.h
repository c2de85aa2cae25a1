// Colours all graphics of its object and below.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class UIGraphicController : public Engine::Component {
 public:
  void SetColor(Engine::Color color);
  void ChangeToWhite() { SetColor({255, 255, 255}); }
  void ChangeToGray() { SetColor({128, 128, 128}); }
};
