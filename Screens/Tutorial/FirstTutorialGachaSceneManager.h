// The one draw of the first tutorial, and whom it brings.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Scripts/Common/Network/APIResult.h"

struct UserGachaResult;

class FirstTutorialGachaSceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  using Results = std::vector<std::shared_ptr<UserGachaResult>>;
  static void Build(Engine::Ptr<FirstTutorialGachaSceneManager> screen);
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  Engine::Ptr<Engine::Button> BtnDraw() const { return _btnDraw; }
  bool FinishPlayGacha() const { return _finishPlayGacha; }

 private:
  Engine::Task<> DrawGacha();
  Engine::Task<> PlayGachaSequene(APIResult result);
  Engine::Task<> PresentUnits(Results results);
  Engine::Task<> ShowResults(Results results);
  Engine::Task<> Cover(float time);

  Engine::Ptr<ScreenInstance> _host;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Button> _btnDraw;
  bool _finishPlayGacha = false;
};
