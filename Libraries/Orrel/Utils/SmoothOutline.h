// Outlines for texts and pictures: copies on a circle round them.
#pragma once
#include "Engine/Ui/PaintEffects.h"

class SmoothOutline : public Engine::ShadowEffect {
 public:
  HAS_FIELDS
  void SetEffectCount(int count) { _effectCount = std::max(0, count), Refresh(); }
  int EffectCount() const { return _effectCount; }
  void AddCopies(std::vector<Copy>& to) const override { AddRing(to, effectDistance, effectColor); }

 protected:
  void AddRing(std::vector<Copy>& to, Engine::Vector2 distance, Engine::Color color) const;

 private:
  int _effectCount = 6;
  float _startAngle = 0;  // degrees
};

class DoubleOutline : public SmoothOutline {  // the second ring lies over the first
 public:
  HAS_FIELDS
  void AddCopies(std::vector<Copy>& to) const override {
    SmoothOutline::AddCopies(to);
    AddRing(to, _effectDistance2, _effectColor2);
  }

 private:
  Engine::Color _effectColor2;
  Engine::Vector2 _effectDistance2;
};
