// The curse that lies on a venue. It shows the emblem of the label with the curse's number; a tap tells of
// it.
#pragma once
#include "Engine/Engine.h"

struct MstLegionCurse;

class LegionCurseIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/Legion/Prefab/LegionCurseIcon.prefab";
  void SetCurse(const MstLegionCurse* curse);  // hidden without one

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _image;
};
