// The idol detail screen. What it is for decides who fills it.
#pragma once
#include "Scripts/Screens/Main/BaseLoadWaitScreen.h"

class UnitDetailEntryPoint : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(SceneMode, UnitReinforce, GachaUnitDetail)
  static void Build(Engine::Ptr<UnitDetailEntryPoint> screen);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
};
