// Base of the modes of the idol detail screen.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class UnitDetailSceneComponents;

class BaseSetUpUnitDetailScene : public Engine::Component {
 public:
  // The picture stays covered until it has ended.
  virtual Engine::Task<> SetUp(Engine::Ptr<ScreenInstance> host,
                               Engine::Ptr<UnitDetailSceneComponents> components,
                               SceneParametersPtr parameters, Engine::Token cancel) = 0;

 protected:
  // To the screen that the parameters name, else to the stacked one, else to the fallback.
  Engine::Task<> Back(Engine::Ptr<ScreenInstance> host, ScreenName fallback);
};
