// Base of a screen's manager. The picture stays covered until its own `Init` has ended; then the title bar
// comes and the screen fades in.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Scripts/Const/HeaderColorMode.h"

class BaseLoadWaitScreen : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;

 protected:
  virtual Engine::Task<> Init(SceneParametersPtr parameters) = 0;
  virtual void OnLoaded() {}
  void SetPanelTitleView(std::string title, HeaderColorMode color);
  void OnCreate() override;

 private:
  Engine::Task<> LoadSequence(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters);
  std::vector<Engine::Ptr<Engine::Canvas>> _canvases;
  std::optional<std::pair<std::string, HeaderColorMode>> _panelTitleViewData;
};
