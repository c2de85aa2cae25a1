// The one draw of the first tutorial, and whom it brings.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

struct UserGachaResult;

class FirstTutorialGachaSceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  Engine::Ptr<Engine::Button> BtnDraw() const { return _btnDraw; }
  bool FinishPlayGacha() const { return _finishPlayGacha; }

 private:
  using Results = std::vector<UserGachaResult>;
  Engine::Task<> DrawGacha();
  Engine::Task<> PlayGachaSequene(Results results);
  Engine::Task<> ShowResults(Results results);
  Engine::Task<> CoverInWhite(float seconds);

  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Button> _btnDraw;
  std::vector<Engine::Ptr<Engine::Image>> _imageGuests;  // whom the draw brings
  std::string _substitute;                               // the picture in place of the first idol
  bool _finishPlayGacha = false;
};
