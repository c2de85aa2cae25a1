// The idol detail screen. What it is opened for decides which of its modes fills it.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class BaseSetUpUnitDetailScene;

class UnitDetailEntryPoint : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(SceneMode, UnitReinforce, GachaUnitDetail)

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  Engine::Ptr<BaseSetUpUnitDetailScene> ModeOf(SceneMode mode) const;
};
