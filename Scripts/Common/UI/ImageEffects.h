// Change the look of the picture on their object.
#pragma once
#include "Engine/Engine.h"

// A soft copy of a picture, by a Gaussian of strength / 10 pixels at half size; with the sharp one over it,
// it glows.
Engine::Picture Blurred(const Engine::Picture& base, float strength, bool withBase);
std::array<float, 10> GaussianWeights(float strength);  // at the distances 1, 3 … 19

// Shows its image or texture blurred for as long as it is enabled.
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

// Two colours from top to bottom over a picture or panel; a text takes what lies between them.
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

// Moves the opacity of its graphic along a curve, each time it is shown.
class SimpleFadeEffect : public Engine::Component {
 public:
  FIELDS(_autoDisable)
  Engine::Curve Curve = Engine::Curve::Straight();

 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  void Show();
  bool _autoDisable = false;
  std::optional<float> _baseAlpha;
  float _time = 0;
};

// Colours all graphics of its object and below.
class UIGraphicController : public Engine::Component {
 public:
  void SetColor(Engine::Color color);
  void ChangeToWhite() { SetColor({255, 255, 255}); }
  void ChangeToGray() { SetColor({128, 128, 128}); }
};

// Draws what lies on its object in front of the interface round it.
class UIEffectController : public Engine::Component {
 public:
  static constexpr int SORTING_ORDER = 1000;
  void CopyLayerToChild() { object()->SetLayer(object()->layer); }

 protected:
  void OnEnable() override;
};
