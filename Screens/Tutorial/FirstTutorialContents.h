// The quiet place behind the stories of the first tutorial, and what its battle adds to the result screen.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Scripts/Common/Network/APIResult.h"

class FirstTutorialScene : public Engine::Component, public IConstructibleFromScene {
 public:
  static void Build(Engine::Ptr<FirstTutorialScene> screen);
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
};

class FirstTutorialContentBase : public Engine::Component {
 public:
  Engine::Ptr<Engine::Button> BtnNext() const { return _btnNext; }
  virtual void Setup(int sceneID,
                     const APIResult& apiResult);  // sceneID: of the result screen that shows this

 protected:
  Engine::Ptr<Engine::Button> _btnNext;

 private:
  Engine::Task<> GoOn();
};

class FirstTutorialWinContent : public FirstTutorialContentBase {
 public:
  static Engine::Ptr<FirstTutorialWinContent> Create(Engine::Ptr<Engine::SceneObject> parent);
  void Setup(int sceneID, const APIResult& apiResult) override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootReward;
};
