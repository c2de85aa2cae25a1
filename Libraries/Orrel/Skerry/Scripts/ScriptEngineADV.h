// The story engine: it reveals the text of a script character by character, lights who speaks, and answers
// the commands that load and move things on the stage, offer choices and point at the game's interface.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/ScriptAnnotations.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineCore.h"

class BaseScriptResourceChara;
class BaseScriptResourcePlaced;
class SceneParameters;
class ScriptBackLogController;
class ScriptCurtainController;
class ScriptFilterController;
class ScriptFukidashiController;
class ScriptLinkController;
class ScriptParams;
class ScriptResourceAudio;
class ScriptResourcePuppetChara;
class ScriptRubyController;
class ScriptTextController;
class ScriptTutorialPointer;
namespace Engine {
class Camera;
}

struct ScriptEngineADVStatus {
  float WordDelay = .1f;  // seconds for a character at half speed
  Engine::Tint FocusColor, NonFocusColor;
  float LinkAutoSelectDelay = 1;  // so much longer than a message a choice waits in AUTO
  int TextSpeed = 50;             // 100 shows a line at once
  float AutoWaitDelay = 1;
};

class ScriptEngineADV : public ScriptEngineCore {
 public:
  HAS_FIELDS
  using Object = Engine::Ptr<Engine::SceneObject>;
  using ObjectLookup = std::function<Object(const KeyValues&)>;

  ScriptEngineADVStatus Status;
  ObjectLookup GetReferenceObject;          // finds what a tutorial points at; asked before its name is
  std::function<void()> onWaitGameProcess;  // what "wait process" starts; it ends with ClearWaitProcess

  void Open(const std::string& script) final { Open(script, true); }
  virtual void Open(const std::string& script, bool enableButton);
  bool Close() override;
  void ForceFinish() { Close(); }  // without the closing curtain
  void SetPause(bool isPause) override;
  void SetMode(ExeMode mode) override;
  void OnSkipTrigger(bool isOn) override;
  void OnAutoTrigger(bool isOn) override;

  bool IsSkipButton() const { return _toggleSkip->object()->active(); }
  void SetSkipButton(bool isShown) { _toggleSkip->object()->SetActive(isShown); }
  bool IsAutoButton() const { return _toggleAuto->object()->active(); }
  void SetAutoButton(bool isShown) { _toggleAuto->object()->SetActive(isShown); }
  bool IsExitButton() const { return _buttonExit->object()->active(); }
  void SetExitButton(bool isShown) { _buttonExit->object()->SetActive(isShown); }
  float LinkAutoSelectWaitTime() const { return Status.AutoWaitDelay + Status.LinkAutoSelectDelay; }
  Engine::Ptr<Engine::Camera> AdvCamera() const { return _advCamera; }
  Engine::Ptr<ScriptBackLogController> BackLog() const { return _backLogController; }

 protected:
  // ---- what the engine must know of the game around it
  virtual std::string PlayerName() const { return {}; }
  virtual int DefaultUnitOf([[maybe_unused]] int charaID) const { return 0; }
  virtual bool IsScreenCovered() const { return false; }
  virtual bool CanBeRead() const { return true; }  // until then nothing is said
  virtual Engine::Task<> ChangeScreen(int sceneID, SceneParameters parameters);
  virtual void OnFocusBegin(Object, const KeyValues&) {}  // a tutorial has chosen what is to be pressed
  virtual void OnFocusEnd() {}

  void OnCreate() override;
  void OnUpdate() override { _autoInterval = Status.AutoWaitDelay; }
  void OnDestroy() override;
  void ResetAll() override;
  bool CheckWaitForCompleteFlag() override;
  bool Execute(ScriptLine& line) override;
  void OnMainActionStart() override;
  void OnMainActionEnd() override;
  void OnNewLine() override;
  void OnEndOfLine() override;
  void OnLineCut(const ScriptLine& line) override;
  void OnEndUserWait() override { _lastVoice = nullptr; }
  std::optional<Args> OnShortCut(const std::string& word) override;
  bool OnCommand(const Args& args) override;
  void OnLinkAutoSelect() override;
  void SetWaitMark(bool isShown) override;
  bool IsVoicePlaying() const;
  // Of a command's list "a,b"; "*" stands for `all`.
  static std::vector<std::string> NameList(const Args& args, std::vector<std::string> all);
  std::vector<std::string> CharacterNames() const;

  Engine::Ptr<Engine::Camera> _advCamera;
  Object _advCanvas, _objSkipOn, _objAutoOn, _iconVoice, _panelAlign;
  Engine::Ptr<Engine::Button> _buttonTouch, _buttonExit;
  Engine::Ptr<Engine::Toggle> _toggleSkip, _toggleAuto;
  Engine::Ptr<ScriptTextController> _textController;
  Engine::Ptr<ScriptRubyController> _rubyController;
  Engine::Ptr<ScriptLinkController> _linkController;
  Engine::Ptr<ScriptBackLogController> _backLogController;
  Engine::Ptr<ScriptCurtainController> _curtainController;
  Engine::Ptr<ScriptFilterController> _filterController;
  Engine::Ptr<ScriptFukidashiController> _fukidashiController;
  Engine::Ptr<ScriptTutorialPointer> _pointer;
  Engine::Ptr<ScriptResourceAudio> _lastVoice;  // of the present message

 private:
  // ---- revealing text
  bool PassTag(ScriptLine& line);
  void DelayForCharacter();
  void StartAutoKuchipaku(const ScriptLine& line);
  bool StartKuchipaku(const std::string& charaName);
  void StopKuchipaku();
  void AppendBackLog(const std::string& text);
  bool HoldForScene();
  Engine::Task<> MoveCurtain(bool isOpening, float duration, bool pause, bool isWhite, bool isAdditive);
  Engine::Task<> CloseBehindCurtain();

  // ---- the commands of the message
  void CommandSync(const Args& args);
  void CommandLink(const Args& args);
  void CommandSelect(const Args& args);
  void CommandFocus(const Args& args);
  void LightCharacters(const std::string& name);
  void CommandFukidashi(const Args& args);
  void CommandRuby(const Args& args);
  void CommandTip(const Args& args);
  void CommandEcho(const Args& args);
  void CommandConfig(const Args& args);
  void CommandSkip(const Args& args);
  void CommandScreen(const Args& args);
  void CommandScreenWindow(const ScriptParams& params);
  void CommandClear(const Args& args);
  void CommandWait(const Args& args);

  // ---- loading
  void CommandLoad(const Args& args);
  void LoadScene(const ScriptParams& params);
  void LoadResource(const std::string& type, const ScriptParams& params);
  int UnitOf(const ScriptParams& params) const;
  void CommandUnload(const Args& args);

  // ---- the stage; false when there was nothing to act on
  bool CommandBg(const Args& args);
  bool CommandChara(const Args& args);
  bool CommandParticle(const Args& args);
  bool CommandTimeline(const Args& args);
  void CommandSe(const Args& args);
  void CommandBgm(const Args& args);
  void CommandVoice(const Args& args);
  void PlayVoice(const std::string& part, const ScriptParams& params);
  void CommandCurtain(const Args& args);
  void CommandFilter(const Args& args);

  // ---- tutorials
  using OnFind = std::function<void(Object)>;
  void CommandHighlight(const Args& args);
  void CommandUiEvent(const Args& args);
  void CommandTapGuard(const Args& args);
  Engine::Task<> FindObject(std::string name, KeyValues values, OnFind onFind);
  void BeginSelection(Object target, const ScriptParams& params);
  void SelectButton(Object target, const std::string& name, const ScriptParams& params);
  void UiEventToggle(const std::string& name, const ScriptParams& params);
  void AddArrow(Object copy, const ScriptParams& params);
  void OnTargetClicked();

  std::string _currentFocusChara;
  Engine::Ptr<ScriptResourcePuppetChara> _lastKuchipakuChara;  // whose lips move
  float _lastKuchipakuGain = 0, _lastKuchipakuSmoothing = 0;
  std::vector<ScriptTip> _tips;  // of the present line
  std::vector<ScriptRuby> _rubies;
  std::vector<float> _syncDelayQueue;
  Engine::Vector2 _resetBalloonAnchoredPos;
  int _waitLoadingSceneID = 0;
  float _waitLoadingSceneTime = 0, _waitLoadingSceneTimeMax = 1;
  bool _isFindingObject = false;
};
