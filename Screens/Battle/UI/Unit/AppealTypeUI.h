// The mark that tells a singer from a dancer.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UnitConst.h"

class AppealTypeUI : public Engine::Component {
 public:
  HAS_FIELDS
  UnitConst::AttackType Value() const { return _value; }
  void SetValue(UnitConst::AttackType value);

 private:
  Engine::Ptr<Engine::SceneObject> _objAppealTypeVo, _objAppealTypeDa;
  UnitConst::AttackType _value{};
};
