// A level of potential and what it gives, in words.
#pragma once
#include "Engine/Engine.h"

struct MstUnitPotential;

class UnitPotentialDetailPartsOnlyText : public Engine::Component {
 public:
  HAS_FIELDS
  void SetUI(int unitId, const MstUnitPotential& step);

 private:
  Engine::Ptr<Engine::Label> _textLevel, _textDetail;
};
