// Explains a state effect that a skill speaks of.
#pragma once
#include "Engine/Engine.h"

struct MstEffectDescription;

class EffectDescriptionPart : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const MstEffectDescription& effectDescription);

 private:
  Engine::Ptr<Engine::Image> _icon;
  Engine::Ptr<Engine::Label> _effectNameText, _descriptionText;
};
