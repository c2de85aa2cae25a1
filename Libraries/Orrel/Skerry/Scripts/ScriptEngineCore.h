// Steps through a script: named actions of lines whose commands stand in brackets. It knows the flow of a
// script (conditions, jumps, calls, delays, waits, run modes) and shows nothing itself.
//
//   ---Setup
//   [load bg name=room src=Bg/room.png]
//   ---Main
//   [:top][bg room method=set align=center]Good morning.[w][c]
#pragma once
#include "Engine/Draw/Space.h"
#include "Engine/Engine.h"
#include "Libraries/Orrel/Skerry/Scripts/Exception/ScriptExceptions.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptLine.h"
#include "Libraries/Orrel/Skerry/Scripts/Variable/ScriptVariableManager.h"
#include "Libraries/Orrel/Utils/MultiFlagsValue.h"

class ScriptResourceManager;

class ScriptEngineCore : public Engine::Component {
 public:
  using ScriptLine = ::ScriptLine;
  using Args = std::vector<std::string>;  // the words of a command, the first one names it
  using KeyValues = std::map<std::string, std::string>;
  using ScriptEventCallBack = std::function<void(Engine::Ptr<ScriptEngineCore>, const KeyValues&)>;
  enum class ExeMode { NORMAL, SKIP, AUTO };
  // Nothing is executed while one of them is set.
  enum WaitForCompleteFlags : uint32_t {
    EXECUTE = 1,
    LOAD = 2,
    WAIT_USER_TOUCH = 4,
    WAIT_USER_BUTTON = 8,
    WAIT_STAGE_EFFECT = 16,
    WAIT_UI_CLICK = 32,
    LOAD_SCENE = 64,
    WAIT_PROCESS = 128,
    FIND_OBJECT = 256,
    MASK_CAN_SKIP_ALL = EXECUTE | WAIT_USER_TOUCH | WAIT_STAGE_EFFECT,
  };
  static constexpr int COMMAND_LOOP_LIMIT = 5000;
  static constexpr const char *ACTION_MAIN = "Main", *ACTION_SETUP = "Setup";
  static constexpr const char *LINE_SEP = "\n", *ARGS_SEP = " ", *COMMA_SEP = ",";

  // ---- the life of a script
  virtual void Open(const std::string& script);
  virtual bool Close();  // false when none was open
  bool IsInited() const { return _isInited; }
  bool IsPause() const { return _exePause; }
  virtual void SetPause(bool isPause) { _exePause = isPause; }
  void SetEventCallBack(const std::string& name, ScriptEventCallBack callBack);
  void SetAppVariableConnector(ScriptVariableManager::Connector connector);
  Engine::Ptr<ScriptVariableManager> VariableManager() const { return _variableManager; }
  Engine::Ptr<ScriptResourceManager> ResourceManager() const { return _resourceManager; }

  // ---- its flow
  bool ChangeAction(const std::string& name, int progress);
  bool CallAction(const std::string& name);
  bool ReturnAction();
  void SetJump(const std::string& label);  // within the running action
  bool SetProgress(int progress);
  void SetDelay(float seconds);
  void SetLinkAutoSelectDelay(float seconds);
  float GetLinkAutoSelectLeftTime() const;
  ExeMode Mode() const { return _exeMode; }
  virtual void SetMode(ExeMode mode);
  bool IsWaiting(uint32_t flags) const { return _exeWaitForCompleteFlags.Check(flags); }
  void ClearWaitProcess() { _exeWaitForCompleteFlags.Clear(WAIT_PROCESS); }

  // ---- what the player does
  virtual void OnTouchTrigger();
  virtual void OnLinkTrigger(const std::string& label);
  virtual void OnSkipTrigger(bool isOn) { SetMode(isOn ? ExeMode::SKIP : ExeMode::NORMAL); }
  virtual void OnAutoTrigger(bool isOn) { SetMode(isOn ? ExeMode::AUTO : ExeMode::NORMAL); }
  virtual void OnSaveTrigger() {}
  virtual void OnLoadTrigger() {}
  void OnExitTrigger() { OnMainActionEnd(); }

  // ---- reading arguments
  static std::string GetArgsValue(const Args& args, size_t index, std::string otherwise = {});
  static KeyValues GetKeyValueParams(const Args& args, size_t first);
  static Args SubArgs(const Args& args, size_t first);
  static std::string Args2Text(const Args& args, std::string_view separator = ARGS_SEP);
  static std::string Text2Name(const std::string& text);
  int Text2Int(const std::string& text) const { return _variableManager->ConvertVariableAsInt(text); }
  float Text2Float(const std::string& text) const { return _variableManager->ConvertVariableAsFloat(text); }
  static bool Text2Bool(const std::string& text);
  static uint32_t Text2Hex(const std::string& text);
  static Engine::Tint Text2Color(const std::string& text);  // RRGGBBAA
  Engine::Vector3 Text2Vector3(const std::string& text) const;

 protected:
  struct ScriptAction {
    std::string Name;
    std::vector<ScriptLine> Lines;
    int ExeProgress = 0;
    bool IsEndProgress() const { return ExeProgress >= int(Lines.size()); }
    ScriptLine& CurrentLine() { return Lines[ExeProgress]; }
  };

  void OnCreate() override;
  void OnFixedUpdate() override;
  void LoadScript(const std::string& script);
  virtual void ResetAll();
  virtual bool CheckWaitForCompleteFlag();  // releases the waits that are over; true holds the engine
  virtual bool Execute(ScriptLine& line);   // one command, or on to the next; true when the line is finished
  bool ExecuteNextCommand(ScriptLine& line);
  void Command(Args args);

  virtual void OnMainActionStart() { SetPause(false); }  // all that "Setup" asked for has loaded
  virtual void OnMainActionEnd();
  virtual void OnNewLine() = 0;
  virtual void OnEndOfLine() = 0;
  virtual void OnLineCut(const ScriptLine&) {}  // a jump or a call leaves it before its end
  virtual void OnBeginUserWait() {}
  virtual void OnEndUserWait() {}
  virtual std::optional<Args> OnShortCut(const std::string& word) = 0;
  virtual bool OnCommand(const Args& args) = 0;  // false: it is none of the engine's
  virtual void OnLinkAutoSelect() = 0;
  virtual void SetWaitMark(bool isShown) = 0;

  Engine::Ptr<ScriptVariableManager> _variableManager;
  Engine::Ptr<ScriptResourceManager> _resourceManager;
  std::shared_ptr<ScriptAction> _exeAction;  // none: nothing runs
  ScriptLine* _exeLine = nullptr;            // none: the current line has not been entered
  ExeMode _exeMode = ExeMode::NORMAL;
  MultiFlagsValue _exeWaitForCompleteFlags;
  bool _exeTouchSkip = false;  // a tap asked to hurry to the next wait
  float _autoInterval = 1.5f;

 private:
  struct ScriptCallBookmark {
    std::string ActionName;
    int Progress;
  };
  bool CanExecute() const;
  void StepLine();
  void LeaveLine();
  void DropDelay();
  void FinishAction();
  bool HoldForLoads();
  bool HoldForStageEffects();
  bool HoldForAutoAdvance();
  void EndUserWait();
  bool CoreCommand(const Args& args);
  void CommandIf(const Args& args);
  void CommandDebug(const Args& args);
  void CommandEvent(const Args& args);
  std::string Position() const;

  bool _isInited = false, _exePause = false, _isMainPending = false;
  std::map<std::string, ScriptEventCallBack> _eventCallBackDict;
  std::map<std::string, std::shared_ptr<ScriptAction>> _actionList;
  std::vector<ScriptCallBookmark> _exeCallBackStack;
  int _exeDelay = 0, _exeLinkAutoSelectDelay = 0;  // fixed steps
  float _autoWaitTime = 0;
};
