// A place on a poster: empty, with the idol posted there, or released for good.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;
struct MstUnitDiaryUnit;

class UnitDiaryUnitIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const MstUnitDiaryUnit& slot, std::function<void()> onClick);

 private:
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<Engine::SceneObject> _openIcon;
  Engine::Ptr<Engine::Label> _textName;
};
