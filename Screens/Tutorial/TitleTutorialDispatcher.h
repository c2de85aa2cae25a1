// Leads a new player through the first tutorial, from the step that the server names to the last one. Each
// step has a screen, a story with its events, and what the player does after it.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Adv/AdvObjectReferenceBase.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class APIResult;
class FirstTutorialAdvObjectReference;
class FirstTutorialBattleController;
class HomeLessonWindowView;

class TitleTutorialDispatcher : public Engine::Component {
 public:
  struct SceneInfo {
    ScreenName TopScene = ScreenName::Invalid;  // none: the step runs over what is shown
    ScreenName AdditiveScene = ScreenName::Invalid;
    SceneParameters MainSceneParameters, AdditiveSceneParameters;
  };
  // It outlives the title. A new one ends the run of the one before.
  static Engine::Ptr<TitleTutorialDispatcher> Create();
  TitleTutorialDispatcher();
  ~TitleTutorialDispatcher() override;

  // Starts the steps that are left. False when the player has finished them all.
  bool DispatchIfInTutorial(int progress);
  Engine::Event<> OnBeginSceneChange;  // out of the title

 private:
  using Hook = ScriptEngineCore::ScriptEventCallBack;
  using Work = std::function<Engine::Task<>(AdvObjectReferenceBase::Args)>;
  void SetSceneInfos();
  void InjectObjectReference();
  void InjectScriptEvent();
  void InjectOnFinishedAdvEvent();
  Hook Waiting(Work work);  // the story waits until the work is done
  Engine::Ptr<Engine::SceneObject> Lookup(int progress, const AdvObjectReferenceBase::Args& args) const;

  Engine::Task<> HighlightLesson(AdvObjectReferenceBase::Args args);

  Engine::Task<> Run();
  Engine::Task<> PlayFirstTutorialADV();
  Engine::Task<> TransitionToMainScene(SceneInfo sceneInfo);

  // ---- what the player does
  Engine::Task<> FirstDownload();
  Engine::Task<> InputPlayerName();
  Engine::Task<bool> CheckSkip();
  Engine::Task<> StartDemoBattle();
  Engine::Task<> SelectFirstUnit();
  Engine::Task<> PlayTrustScenario();
  Engine::Task<> GoHome();
  Engine::Task<> ReinforceUnit();
  Engine::Task<> AwaitGrowth(std::function<bool()> isDone, float timeOut, float effectSeconds);

  std::map<int, SceneInfo> _sceneInfos;
  std::map<int, AdvManager::EventCallBacks> _scriptEventCallBackDict;
  std::map<int, std::function<Engine::Task<>()>> _onFinishedAdvEventDict;
  std::map<int, AdvObjectReferenceBase::Lookup> _objectReferenceDict;
  std::unique_ptr<FirstTutorialAdvObjectReference> _advObjectReference;
  Engine::Ptr<FirstTutorialBattleController> _battleController;
  Engine::Ptr<HomeLessonWindowView> _lesson;
  Engine::Ptr<Engine::SceneObject> _lessonPlace;  // where it belongs
  int _lessonIndex = 0;
};
