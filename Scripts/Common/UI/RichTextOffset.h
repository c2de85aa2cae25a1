// A text style that views apply to their labels.
#pragma once
#include "Engine/Engine.h"

struct RichTextOffset {
  FIELDS(_textColor, _outlineColor, _thickness, _dilate)
  Engine::Color _textColor, _outlineColor;
  float _thickness = 0, _dilate = 0;  // of the outline and of the letters, in parts that grow with the text

  // A style without thickness changes the colours only.
  void Apply(Engine::Ptr<Engine::Label> target) const {
    if (!target) return;
    target->color = _textColor;
    target->outlineColor = _outlineColor;
    if (_thickness != 0 || _dilate != 0)
      target->outlineWidth = target->fontSize * (_thickness + _dilate) * .25f;
  }
};
