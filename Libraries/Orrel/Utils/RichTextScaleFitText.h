// Squeezes a label of one line into its width: by its scale, or first by the space between its letters.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Label.h"

class RichTextScaleFitText : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(ScaleFitType, WIDTH_SCALE_AND_HEIGHT_SCALE, WIDTH_SCALE, WIDTH_SCALE_AND_LETTER_SPACING)
  static constexpr float MAX_SCALE = 1, MIN_CHARACTER_SPACING_SCALE = 0.1f;
  Engine::Ptr<Engine::Label> RichText();
  void SetCacheWidthSize();  // the width and spacing to start from are those of now
  void SetCacheCharacterSpacing();
  void UpdateMinScale(float scale) { _scaleMin = std::clamp(scale, 0.f, 1.f); }
  void UpdateScale();

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  float _widthCache = 0;

 private:
  ScaleFitType _scaleFitType = ScaleFitType::WIDTH_SCALE_AND_HEIGHT_SCALE;
  float _scaleMin = 0, _characterSpacingCache = 0, _seenScale = -1;
  std::string _seenText;
  Engine::Ptr<Engine::Label> _richTextCache;
};
