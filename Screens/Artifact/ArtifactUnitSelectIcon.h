// An idol who could wear a charm, with the one that she wears now.
#pragma once
#include "Engine/Engine.h"

class ArtifactIcon;
class UnitListIcon;

class ArtifactUnitSelectIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int64_t userUnitId, int artifactId, Engine::Action<> onClick);
  void SetSelectView(bool isSelected);

 private:
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<ArtifactIcon> _artifactIcon;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _bgImage;
};
