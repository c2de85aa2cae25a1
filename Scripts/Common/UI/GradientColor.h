// Two colours from top to bottom over a picture or panel; a text takes what lies between them.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class GradientColor : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(BlendMode, MULTI, ADD, SUB, OVERRIDE)
  void SetTopBottom(Engine::Color top, Engine::Color bottom);
  void SetBlendMode(BlendMode mode);
  Engine::Color CalcColor(Engine::Color base, Engine::Color gradient) const;

 protected:
  void OnEnable() override { Apply(); }

 private:
  void Apply();
  std::vector<Engine::Color> _gradientColors;
  BlendMode _blendMode = BlendMode::MULTI;
  bool _useGraphicAlpha = true;
  std::optional<Engine::Color> _base;  // before it was tinted
};
