// A clear picture, for places that must stay empty.
#pragma once
#include "Engine/Draw/Picture.h"

class NoneSprite {
 public:
  static const Engine::Picture& Sprite() {
    if (!_noneSprite) _noneSprite = Engine::Picture(1, 1);
    return _noneSprite;
  }
  static void Clear() { _noneSprite = {}; }

 private:
  static inline Engine::Picture _noneSprite;
};
