// The game's story engine: it adds the story menu, the commands that reach the game's windows and fade, and
// tells its owner when the story has closed.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineADV.h"
#include "Scripts/Common/Window/Showing.h"

class AppVariableConnector;
class Render3DImageController;
class ScriptEmotionController;

class CustomScriptEngineADV : public ScriptEngineADV {
 public:
  HAS_FIELDS
  enum CustomWaitForCompleteFlags : uint32_t {
    WAIT_ALL_WINDOW_CLOSE = 1024,
    WAIT_WINDOW_OPEN = 2048,
    WAIT_ADV_MENU = 4096,  // a window of the story menu is open, or the interface is hidden
  };
  Engine::Event<> OnClose, OnSkipped;
  bool CoversGame = false;  // the story plays above the game's closed fade, not over one of its screens

  void Open(const std::string& script, bool isShowMenuButton) override;
  bool Close() override;
  void OnTouchTrigger() override;
  void SetSortingOrder(int order);                      // of its lowest surface
  void HideScreen() { _blackGround->SetActive(true); }  // as long as the story lasts
  void SyncSoundVolume();
  void SetTutorialProgress(int progress);
  void DisplayUI(bool isShown);

  bool IsExeAuto() const { return _exeMode == ExeMode::AUTO; }
  bool IsExeSkipped() const { return _exeMode == ExeMode::SKIP; }
  bool IsProgressEnd() const { return !_exeAction; }
  Object ObjUIPanel() const { return _objUIPanel; }

 protected:
  void OnLateUpdate() override;
  void OnDestroy() override;
  bool CheckWaitForCompleteFlag() override;
  void OnMainActionStart() override;
  void OnMainActionEnd() override { Close(); }
  bool OnCommand(const Args& args) override;

  std::string PlayerName() const override;
  int DefaultUnitOf(int charaID) const override;
  bool IsScreenCovered() const override;
  bool CanBeRead() const override { return CoversGame || _hasMovedFade || !IsScreenCovered(); }
  Engine::Task<> ChangeScreen(int sceneID, SceneParameters parameters) override;

 private:
  void SetUpMenu(bool isShowMenuButton);
  void ShowMenu(bool isOpen);
  Engine::Task<> OpenMenuWindow(std::function<Showing<>()> open);
  Engine::Task<> OnExitButton();
  Showing<> AskToSkip();
  void Skip();
  void SetUpSound();
  void ShowLoadingText(bool isShown);
  void ShowFaceOf(std::string_view speaker);

  // False leaves the command to the story engine.
  bool CommandScreen(const Args& args);
  bool CommandEmotion(const Args& args);
  bool CommandWaitWindow(const std::string& what);
  bool CommandTutorial(const ScriptParams& params);
  void ShowInfo(const std::string& infoName);
  void CommandSceneFade(const ScriptParams& params);
  void CommandPostProcess(const std::string& method);
  Engine::Routine SwitchPostProcessOff();

  Engine::Ptr<Engine::Toggle> _toggleAdvMenu;
  Engine::Ptr<Engine::Image> _sceneCover, _imageFace;
  Object _advMenu, _objToggleMenuOpen, _objToggleMenuClose, _objUIPanel, _blackGround, _tutorialBg,
      _rootFukidashi, _face;
  Engine::Ptr<Engine::Button> _buttonHideUI, _buttonDisplayUI, _buttonLog, _buttonSettings;
  Engine::Ptr<Render3DImageController> _stageViewRender;
  Engine::Ptr<ScriptEmotionController> _emotionController;
  std::shared_ptr<AppVariableConnector> _scriptConnector;
  Engine::Running _waitPostProcess;
  Engine::Tween _sceneFade;
  bool _isLoadingTextShown = false, _hasMovedFade = false, _hasClosedFade = false;
  std::string _facedSpeaker;
};
