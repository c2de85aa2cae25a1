// The labyrinth's screen, a video shoot on location: the floor map with its buttons, and the switch of
// automatic progress. It is built anew after every battle and floor; what must last is in the store.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Const/LabyrinthConst.h"

// Forward declarations suffice because the class holds these types only through Engine::Ptr. A
// source file that reaches into their members must include their headers itself.
class LabyrinthAPI;
class LabyrinthAutoProgressController;
class LabyrinthMapManager;
class LabyrinthProgressView;
class LabyrinthTimeLeftView;

class LabyrinthSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
 protected:
  // The work can suspend, so the parameters arrive as a handle held by value and stay reachable
  // after a wait.
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void InitButtons();
  // Being static, it cannot touch the canvases and buttons held below.
  static void SetupGlobalButtons();
  void StartSubscribe();
  void ShowState();
  void UpdateLifeFruitButtonBadgeActive();
  void SetUIButtonActive(bool isActive);
  void TryLastClearFloorView();
  Engine::Task<> PlayStory();
  Engine::Task<> PlayFloorChange();

  void SetupAutoProgressButton();
  void OpenAutoProgressConfirmWindow();
  Engine::Task<> OnChangeAutoProgressMode(LabyrinthConst::AutoProgressMode mode);
  // The bool is there only once the task has finished, so a caller has to await it before acting
  // on the answer.
  Engine::Task<bool> ShowAlertBackGroundPlayingConfirmWindow();
  void StopAutoProgress();
  Engine::Task<> ReloadAfterStop();

  void DisposeScene();
  Engine::Task<> BackToSceneChange();
  // The parameters are taken by value on purpose: a coroutine keeps its own copy across a
  // suspension, where a reference could outlive the caller's object.
  Engine::Task<> ChangeTo(ScreenName screen, int contentId, SceneParameters parameters);

  Engine::Ptr<LabyrinthMapManager> _labyrinthMapManager;
  Engine::Ptr<LabyrinthProgressView> _progressView;
  Engine::Ptr<LabyrinthTimeLeftView> _timeLeftView;
  Engine::Ptr<LabyrinthAutoProgressController> _autoProgressController;
  Engine::Ptr<Engine::SceneObject> _mainCanvas, _lastClearFloorCanvas, _objRewardUp, _imgLockAutoProgress,
      _badgeHeal, _badgeResaleShop, _badgeShop;
  std::vector<Engine::Ptr<Engine::SceneObject>> _lastClearFloorHideList;
  Engine::Ptr<Engine::Canvas> _autoProgressUI;
  Engine::Ptr<Engine::Button> _btnReturn, _btnHeal, _btnStatus, _btnCatalyst, _btnResaleShop, _btnMarket,
      _btnShop, _btnClearLastFloor, _btnAutoProgress, _btnAutoProgressOn;
  float _presentBoxShowTime = .5f;

  Engine::Ptr<LabyrinthAPI> _api;
  // It starts false with each new instance, so nothing here carries over from the screen before.
  bool _isFooterShown = false;
};
