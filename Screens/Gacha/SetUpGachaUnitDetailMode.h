// The idol detail screen as a gacha page opens it: a featured idol at her best, with nothing to change.
#pragma once
#include "Screens/Unit/Detail/BaseSetUpUnitDetailScene.h"

class SetUpGachaUnitDetailMode : public BaseSetUpUnitDetailScene {
 public:
  // Reads "unit" (a `const MstUnit*`), "rank", "level" and "interiorSkillLevel".
  Engine::Task<> SetUp(Engine::Ptr<ScreenInstance> host, Engine::Ptr<UnitDetailSceneComponents> components,
                       SceneParametersPtr parameters, Engine::Token cancel) override;
};
