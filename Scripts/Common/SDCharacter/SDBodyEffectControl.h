// How the effects on a small figure's body take to masks.
#pragma once
#include "Engine/Figure/FigureView.h"

enum class SpriteMaskInteraction { NONE, VISIBLE_INSIDE_MASK, VISIBLE_OUTSIDE_MASK };

class SDBodyEffectControl : public Engine::Component {
 public:
  FIELDS(_renderers)
  void SetMaskInteraction(SpriteMaskInteraction v) { _maskInteraction = v; }
  SpriteMaskInteraction MaskInteraction() const { return _maskInteraction; }

 private:
  std::vector<Engine::Ptr<Engine::SpriteRenderer>> _renderers;
  SpriteMaskInteraction _maskInteraction = SpriteMaskInteraction::NONE;
};
