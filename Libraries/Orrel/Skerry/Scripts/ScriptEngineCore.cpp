#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineCore.h"

#include <charconv>

#include "Engine/Data/Number.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Utils/LogUtil.h"

using namespace Engine;

static int FixedSteps(float seconds) { return std::max(1, Down(seconds / World::current->fixedStep)); }

void ScriptEngineCore::OnCreate() {
  _variableManager = object()->GetOrAdd<ScriptVariableManager>();
  _resourceManager = object()->GetOrAdd<ScriptResourceManager>();
}

// ---------------------------------------------------------------- the life of a script
void ScriptEngineCore::Open(const std::string& script) {
  if (_isInited) throw ScriptEngineException("既にスクリプトが実行中です。");
  _isInited = true;
  LoadScript(script);
  if (!ChangeAction(ACTION_SETUP, 0))
    throw ScriptEngineException(Format("存在しないActionが指定されました。{0}", ACTION_SETUP));
}

void ScriptEngineCore::LoadScript(const std::string& script) {
  constexpr std::string_view HEADER = "---";
  ScriptAction* action = nullptr;
  for (auto& line : Split(Replace(Replace(script, "\r\n", LINE_SEP), "\r", LINE_SEP), LINE_SEP)) {
    if (line.starts_with(HEADER)) {
      const std::string name = line.substr(HEADER.size());
      if (_actionList.contains(name)) throw ScriptEngineException("アクション名が重複しています。" + name);
      action = (_actionList[name] = std::make_shared<ScriptAction>()).get();
      action->Name = name;
    } else if (action && !line.empty() && line[0] != '#') {
      action->Lines.emplace_back(line.substr(0, line.find_last_not_of(" \t") + 1));
    }
  }
}

bool ScriptEngineCore::Close() {
  if (!_isInited) return false;
  ResetAll();
  return true;
}

void ScriptEngineCore::ResetAll() {
  _eventCallBackDict.clear();
  _actionList.clear();
  _exeAction = nullptr;
  _exeLine = nullptr;
  _exeDelay = 0;
  _exeMode = ExeMode::NORMAL;
  _exeTouchSkip = _isMainPending = false;
  _exeCallBackStack.clear();
  _exeWaitForCompleteFlags.ClearAll();
  _variableManager->Clear();
  _resourceManager->Clear();
  SetWaitMark(false);
  _isInited = false;
  SetPause(false);
}

void ScriptEngineCore::OnMainActionEnd() {
  SetPause(false);
  Close();
}

void ScriptEngineCore::SetEventCallBack(const std::string& name, ScriptEventCallBack callBack) {
  if (!_eventCallBackDict.emplace(name, std::move(callBack)).second)
    throw ScriptEngineException("イベントコールバック「" + name + "」は既に登録されています。");
}
void ScriptEngineCore::SetAppVariableConnector(ScriptVariableManager::Connector connector) {
  _variableManager->SetAppVariableConnector(std::move(connector));
}

// ---------------------------------------------------------------- stepping
void ScriptEngineCore::OnFixedUpdate() {
  if (!_isInited || _exePause || !_exeAction) return;
  if (!_exeWaitForCompleteFlags.AllCleared() && CheckWaitForCompleteFlag()) return;
  if (_exeTouchSkip)
    DropDelay();
  else
    _exeDelay = std::max(0, _exeDelay - 1);

  for (int pass = 0; pass <= COMMAND_LOOP_LIMIT; ++pass) {
    if (!CanExecute()) return;
    if (_exeAction->IsEndProgress())
      FinishAction();
    else
      StepLine();
  }
  constexpr int REST_STEPS = 500;
  _exeDelay = REST_STEPS;
  _exeTouchSkip = false;  // it would cut the rest short
  throw ScriptEngineException(
      Format("即時実行処理が連続{0}回を超えた為、強制的にループを終了します。（無限ループ防止）",
             COMMAND_LOOP_LIMIT));
}

bool ScriptEngineCore::CanExecute() const {
  return _exeAction && !_exePause && !destroyed() && _exeWaitForCompleteFlags.AllCleared() && _exeDelay == 0;
}

void ScriptEngineCore::StepLine() {
  const auto action = _exeAction;  // a command may close the script
  if (!_exeLine) {
    if (action->Name == ACTION_MAIN && action->ExeProgress == 0) _resourceManager->InactiveResource();
    _exeLine = &action->CurrentLine();
    _exeLine->Reset();
    OnNewLine();
  }
  if (!Execute(*_exeLine)) return;
  OnEndOfLine();
  ++action->ExeProgress;
  _exeLine = nullptr;
}

void ScriptEngineCore::FinishAction() {
  if (ReturnAction()) return;
  SetPause(false);
  if (_exeAction->Name == ACTION_SETUP && ChangeAction(ACTION_MAIN, 0)) {
    _exeWaitForCompleteFlags.Set(LOAD);
    _isMainPending = true;
    return;
  }
  _exeAction = nullptr;
  OnMainActionEnd();
}

bool ScriptEngineCore::ExecuteNextCommand(ScriptLine& line) {
  const auto command = line.TakeCommand();
  if (command) Command(Split(*command, ARGS_SEP));
  return command.has_value();
}

bool ScriptEngineCore::Execute(ScriptLine& line) {
  if (ExecuteNextCommand(line)) return false;
  const auto next = line.CmdsDict.upper_bound(line.TextPos);
  const bool isFinished = next == line.CmdsDict.end();
  line.MoveTo(isFinished ? LengthOf(line.Text) : next->first);
  return isFinished;
}

// ---------------------------------------------------------------- waits
bool ScriptEngineCore::CheckWaitForCompleteFlag() {
  if (HoldForLoads() || HoldForStageEffects()) return true;
  if (IsWaiting(WAIT_USER_BUTTON)) {
    if (_exeMode == ExeMode::AUTO && _exeLinkAutoSelectDelay-- < 1) OnLinkAutoSelect();
    return true;
  }
  return HoldForAutoAdvance() || IsWaiting(WAIT_PROCESS);
}
bool ScriptEngineCore::HoldForLoads() {
  if (!IsWaiting(LOAD)) return false;
  if (!_resourceManager->IsLoadedAll) return true;
  _exeWaitForCompleteFlags.Clear(LOAD);
  if (std::exchange(_isMainPending, false)) OnMainActionStart();
  return false;
}
bool ScriptEngineCore::HoldForStageEffects() {
  if (!IsWaiting(WAIT_STAGE_EFFECT)) return false;
  if (_exeMode == ExeMode::SKIP || _exeTouchSkip)
    _resourceManager->ClearStageEffectAll();
  else if (_resourceManager->HasStageEffect())
    return true;
  _exeWaitForCompleteFlags.Clear(WAIT_STAGE_EFFECT);
  return false;
}
bool ScriptEngineCore::HoldForAutoAdvance() {
  if (_exeMode != ExeMode::AUTO || !IsWaiting(WAIT_USER_TOUCH)) return false;
  if (_autoWaitTime > 0) {
    _autoWaitTime -= World::current->fixedStep;
    return true;
  }
  _autoWaitTime = _autoInterval;
  EndUserWait();
  return false;
}
void ScriptEngineCore::EndUserWait() {
  SetWaitMark(false);
  _exeWaitForCompleteFlags.Clear(WAIT_USER_TOUCH);
  _exeTouchSkip = false;
  OnEndUserWait();
}

void ScriptEngineCore::OnTouchTrigger() {
  if (_exeMode == ExeMode::SKIP || IsWaiting(WAIT_USER_BUTTON)) return;
  if (IsWaiting(WAIT_USER_TOUCH))
    EndUserWait();
  else
    _exeTouchSkip = true;
}
void ScriptEngineCore::OnLinkTrigger(const std::string& label) {
  _exeWaitForCompleteFlags.Clear(WAIT_USER_BUTTON);
  _exeTouchSkip = false;
  SetMode(ExeMode::NORMAL);
  SetJump(label);
}

// ---------------------------------------------------------------- the flow
bool ScriptEngineCore::ChangeAction(const std::string& name, int progress) {
  auto action = _actionList.find(name);
  if (action == _actionList.end()) return false;
  LeaveLine();
  _exeAction = action->second;
  _exeAction->ExeProgress = progress;
  return true;
}
void ScriptEngineCore::LeaveLine() {
  if (auto* line = std::exchange(_exeLine, nullptr)) OnLineCut(*line);
}
bool ScriptEngineCore::CallAction(const std::string& name) {
  if (!_exeAction) return false;
  ScriptCallBookmark bookmark{_exeAction->Name, _exeAction->ExeProgress + 1};
  if (!ChangeAction(name, 0)) return false;
  _exeCallBackStack.push_back(std::move(bookmark));
  return true;
}
bool ScriptEngineCore::ReturnAction() {
  if (_exeCallBackStack.empty()) return false;
  const ScriptCallBookmark bookmark = _exeCallBackStack.back();
  _exeCallBackStack.pop_back();
  return ChangeAction(bookmark.ActionName, bookmark.Progress);
}
void ScriptEngineCore::SetJump(const std::string& label) {
  if (label.empty()) throw ScriptEngineException(ScriptError::NO_LABEL);
  if (!_exeAction) return;
  auto& lines = _exeAction->Lines;
  auto line = std::ranges::find(lines, std::optional(label), &ScriptLine::Label);
  if (line == lines.end()) throw ScriptEngineException("ジャンプ先が見つかりませんでした。" + label);
  SetProgress(int(line - lines.begin()));
}
bool ScriptEngineCore::SetProgress(int progress) {
  if (!_exeAction || progress < 0 || progress >= int(_exeAction->Lines.size())) return false;
  LeaveLine();
  _exeAction->ExeProgress = progress;
  return true;
}
void ScriptEngineCore::SetDelay(float seconds) { _exeDelay = FixedSteps(seconds); }
// What would have ended meanwhile ends before the script goes on: it would undo what comes next.
void ScriptEngineCore::DropDelay() {
  _resourceManager->PassTime(float(std::exchange(_exeDelay, 0)) * World::current->fixedStep);
}
void ScriptEngineCore::SetLinkAutoSelectDelay(float seconds) {
  _exeLinkAutoSelectDelay = FixedSteps(seconds);
}
float ScriptEngineCore::GetLinkAutoSelectLeftTime() const {
  if (!IsWaiting(WAIT_USER_BUTTON) || _exeMode != ExeMode::AUTO) return 0;
  return float(_exeLinkAutoSelectDelay) * World::current->fixedStep;
}
void ScriptEngineCore::SetMode(ExeMode mode) {
  _exeMode = mode;
  if (mode == ExeMode::AUTO) _autoWaitTime = _autoInterval;
  _exeWaitForCompleteFlags.Clear(MASK_CAN_SKIP_ALL);
  SetWaitMark(false);
}

// ---------------------------------------------------------------- commands
std::string ScriptEngineCore::Position() const {
  return _exeAction ? Format("{0} (line:{1})", _exeAction->Name, _exeAction->ExeProgress) : "<NULL>";
}

void ScriptEngineCore::Command(Args args) {
  _exeWaitForCompleteFlags.ClearAll();
  if (args.empty() || args[0].empty()) return;
  try {
    if (args.size() == 1)
      if (auto full = OnShortCut(args[0])) args = std::move(*full);
    if (CoreCommand(args) || OnCommand(args)) return;
    if (!ScriptVariableManager::CanUseVariableName(args[0]))
      throw ScriptEngineException("コマンドが認識できませんでした。");
    _variableManager->AssignWithCompute(Args2Text(args));
  } catch (const std::exception& error) {
    Errors::Report(Format("{0} *** Error *** Action.{1}\ncommand : [{2}] \n{3}",
                          object() ? object()->name : "", Position(), Args2Text(args), error.what()));
  }
}

bool ScriptEngineCore::CoreCommand(const Args& args) {
  const std::string& word = args[0];
  if (word == "if") {
    CommandIf(args);
  } else if (word == "delay") {
    SetDelay(Text2Float(GetArgsValue(args, 1, "0")));
    if (_exeMode == ExeMode::SKIP) DropDelay();
  } else if (word == "debug") {
    CommandDebug(args);
  } else if (word == "call") {
    const std::string name = GetArgsValue(args, 1);
    if (!CallAction(name)) throw ScriptEngineException("存在しないActionが指定されました。" + name);
  } else if (word == "exit") {
    OnMainActionEnd();
  } else if (word == "goto") {
    SetJump(Text2Name(GetArgsValue(args, 1)));
  } else if (word == "event") {
    CommandEvent(args);
  } else {
    return false;
  }
  return true;
}
void ScriptEngineCore::CommandIf(const Args& args) {
  const auto then = std::ranges::find(args, "then");
  if (then == args.end()) throw ScriptEngineException("if が指定されましたが then が見つかりませんでした。");
  Args command = SubArgs(args, then - args.begin() + 1);
  if (_variableManager->VerifyConditional(Args2Text({args.begin() + 1, then}))) Command(std::move(command));
}
void ScriptEngineCore::CommandDebug(const Args& args) {
  auto write = [this](const std::string& text) { LogUtil::Log_color(Position() + " " + text, "#40b020ff"); };
  const std::string what = GetArgsValue(args, 1);
  if (what == "varDump") write("var_dump\n" + _variableManager->Dump());
  if (what != "log") return;
  Args words = SubArgs(args, 1);
  for (auto& word : words)
    if (ScriptVariableManager::CanUseVariableName(word))
      word = _variableManager->ConvertVariableAsString(word);
  write("debug_log> " + Args2Text(words));
}
void ScriptEngineCore::CommandEvent(const Args& args) {
  const std::string name = GetArgsValue(args, 1);
  auto found = _eventCallBackDict.find(name);
  if (found == _eventCallBackDict.end())
    throw ScriptEngineException("指定されたイベントは存在しません。: " + name);
  const ScriptEventCallBack callBack = found->second;  // it may close the script
  callBack(this, GetKeyValueParams(args, 2));
}

// ---------------------------------------------------------------- reading arguments
std::string ScriptEngineCore::GetArgsValue(const Args& args, size_t index, std::string otherwise) {
  return index < args.size() ? args[index] : otherwise;
}
ScriptEngineCore::KeyValues ScriptEngineCore::GetKeyValueParams(const Args& args, size_t first) {
  KeyValues values;
  for (size_t i = first; i < args.size(); ++i)
    if (auto pair = Split(args[i], "="); pair.size() == 2 && !values.emplace(pair[0], pair[1]).second)
      throw KeyError("key added twice: " + pair[0]);
  return values;
}
ScriptEngineCore::Args ScriptEngineCore::SubArgs(const Args& args, size_t first) {
  if (first >= args.size()) throw ScriptEngineException(ScriptError::MISSING_PARAMETER + Args2Text(args));
  return {args.begin() + first, args.end()};
}
std::string ScriptEngineCore::Args2Text(const Args& args, std::string_view separator) {
  std::string text;
  for (auto& word : args) text.append(word).append(separator);
  return text;
}
std::string ScriptEngineCore::Text2Name(const std::string& text) { return Replace(text, "\t", " "); }
bool ScriptEngineCore::Text2Bool(const std::string& text) {
  if (text == "true" || text == "1" || text == "yes") return true;
  if (text == "false" || text == "0" || text == "no") return false;
  throw ScriptEngineException("Boolean型に変換できませんでした。" + text);
}
uint32_t ScriptEngineCore::Text2Hex(const std::string& text) {
  uint32_t number = 0;
  const char* end = text.data() + text.size();
  const auto read = std::from_chars(text.data(), end, number, 16);
  if (read.ec != std::errc() || read.ptr != end) throw FormatError("no hexadecimal number: " + text);
  return number;
}
Tint ScriptEngineCore::Text2Color(const std::string& text) {
  auto channel = [rgba = Text2Hex(text)](int shift) { return float(rgba >> shift & 0xff) / 255; };
  return {channel(24), channel(16), channel(8), channel(0)};
}
Vector3 ScriptEngineCore::Text2Vector3(const std::string& text) const {
  const auto parts = Split(text, COMMA_SEP);
  if (parts.size() != 2 && parts.size() != 3)
    throw ScriptEngineException("3D座標に変換できませんでした。" + text);
  return {Text2Float(parts[0]), Text2Float(parts[1]), parts.size() == 3 ? Text2Float(parts[2]) : 0};
}
