// The quiet place behind the stories of the first tutorial.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

class FirstTutorialScene : public Engine::Component, public IConstructibleFromScene {
 public:
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;

 private:
  Engine::Task<> Appear();
};
