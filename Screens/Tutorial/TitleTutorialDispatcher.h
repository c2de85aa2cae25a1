// Leads a new player through the first tutorial, from the step that the server names to the last one. Each
// step has a screen, a story from the server, and what the player does after it. A step that was broken off
// begins anew.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class APIResult;

class TitleTutorialDispatcher : public Engine::Component {
 public:
  struct SceneInfo {
    ScreenName TopScene = ScreenName::Invalid;  // none: the step runs over what is shown
    SceneParameters MainSceneParameters;
  };
  // It outlives the title. A new one ends the run of the one before.
  static Engine::Ptr<TitleTutorialDispatcher> Create();

  // Starts the steps that are left. False when the player has finished them all.
  bool DispatchIfInTutorial(int progress);
  Engine::Event<> OnBeginSceneChange;  // out of the title
  Engine::Task<> PlayMovie();          // belongs to no step

 private:
  static SceneInfo SceneOf(int progress);
  Engine::Task<> Run();
  Engine::Task<> PlayStep(int progress);
  Engine::Task<> TransitionToMainScene(SceneInfo sceneInfo);
  Engine::Task<> ChangeScreen(SceneInfo sceneInfo);
  Engine::Task<> OnFinishedAdv(int progress);

  // ---- what the player does
  Engine::Task<> FirstDownload();
  Engine::Task<> InputPlayerName();
  Engine::Task<bool> CheckSkip();
  Engine::Task<> SelectFirstUnit();
  Engine::Task<> PlayTrustScenario();
  Engine::Task<> ReinforceUnit();
  Engine::Task<> PlayScriptOf(APIResult reply, bool isShowSkip);
};
