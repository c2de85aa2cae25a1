// The screen that lists the memorial stories, and leads into the one that the player picks.
#pragma once
#include "Screens/Galge/Top/GalgeTopModel.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class GalgeTopView;

class GalgeTopScenePresenter : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLoaded() override;

 private:
  void Subscribe();
  void ShowCards();
  void OpenEntryWindow(int galgeId);
  static Engine::Task<> PlayGalge(int galgeId);

  Engine::Ptr<GalgeTopView> _view;
  GalgeTopModel _model{token()};
};
