// One number of an idol's status. It can count up to a new value, and be highlighted.
#pragma once
#include "Engine/Engine.h"

class RichTextCountUpAnim;

class UnitStateView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(int64_t value, bool isCountUp);
  void ActivateHighlight();
  void DeactivateHighlight();
  Engine::Ptr<RichTextCountUpAnim> TextAnim() const { return _textAnim; }

 private:
  Engine::Ptr<RichTextCountUpAnim> _textAnim;
  Engine::Color _highlightFontColor;
  std::optional<Engine::Color> _defaultFontColor;
};
