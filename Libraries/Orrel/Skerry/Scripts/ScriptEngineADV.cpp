#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineADV.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptBackLogController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptCurtainController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptFilterController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptFukidashiController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptLinkController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptRubyController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTextController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptTutorialPointer.h"

using namespace Engine;

FIELDS_IN(ScriptEngineADV, ScriptEngineCore, _advCamera, _advCanvas, _objSkipOn, _objAutoOn, _iconVoice,
          _panelAlign, _buttonTouch, _buttonExit, _toggleSkip, _toggleAuto, _textController, _rubyController,
          _linkController, _backLogController, _curtainController, _filterController, _fukidashiController,
          _pointer)

static constexpr float CURTAIN_SECONDS = 1;

// Each stage lies at a place of its own in the world, so that no story sees the characters of another.
static void SetUpStage(Camera& camera) {
  constexpr float CAMERA_DISTANCE = 10, STAGE_DISTANCE = 100;
  constexpr int STAGE_PLACES = 8;
  static int stages = 0;
  camera.object()->parent()->position.x = STAGE_DISTANCE * float(stages++ % STAGE_PLACES);
  camera.object()->position.z = -CAMERA_DISTANCE;
  camera.cullingMask = Layers::Mask(BaseScriptResource::LAYER_NAME);
  Camera::ownLayers |= camera.cullingMask;
}

void ScriptEngineADV::OnCreate() {
  ScriptEngineCore::OnCreate();
  SetUpStage(*_advCamera);
  _filterController->TargetCamera = _advCamera;
  _resourceManager->Align = ScriptAlign(*_panelAlign);
  _fukidashiController->Init(_resourceManager->Align);
  _linkController->Init(this);
  _textController->ClearAll();
  _resetBalloonAnchoredPos = _textController->Get<Element>()->position;
  _pointer->UnblockClicks();

  _buttonTouch->clicked.Add(this, &ScriptEngineADV::OnTouchTrigger);
  _buttonExit->clicked.Add(this, &ScriptEngineADV::OnExitTrigger);
  _toggleSkip->changed.Add(this, &ScriptEngineADV::OnSkipTrigger);
  _toggleAuto->changed.Add(this, &ScriptEngineADV::OnAutoTrigger);
  _pointer->OnClicked.Add(this, &ScriptEngineADV::OnTargetClicked);
}
void ScriptEngineADV::OnDestroy() {
  if (IsPause()) SetPause(false);
}

// ---------------------------------------------------------------- opening and closing
void ScriptEngineADV::Open(const std::string& script, bool enableButton) {
  ScriptEngineCore::Open(script);
  _advCanvas->SetActive(true);
  SetWaitMark(false);
  SetSkipButton(enableButton);
  SetExitButton(enableButton);
}
bool ScriptEngineADV::Close() {
  if (!ScriptEngineCore::Close()) return false;
  _advCanvas->SetActive(false);
  return true;
}
void ScriptEngineADV::ResetAll() {
  ScriptEngineCore::ResetAll();
  onWaitGameProcess = nullptr;
  _textController->ClearAll();
  _rubyController->Clear();
  _linkController->Clear();
  _backLogController->ClearAll();
  _curtainController->Closed(false, false);
  _filterController->Clear();
  _tips.clear();
  _rubies.clear();
  SetMode(ExeMode::NORMAL);
  SetSkipButton(true);
  SetExitButton(true);
  _pointer->ResetWaitTarget();
}
void ScriptEngineADV::SetPause(bool isPause) {
  ScriptEngineCore::SetPause(isPause);
  ScriptStageEffectController::IsPause = isPause;
}

void ScriptEngineADV::OnMainActionStart() { MoveCurtain(true, CURTAIN_SECONDS, true, false, false).Forget(); }
void ScriptEngineADV::OnMainActionEnd() { CloseBehindCurtain().Forget(); }
Task<> ScriptEngineADV::CloseBehindCurtain() {
  co_await MoveCurtain(false, CURTAIN_SECONDS, true, false, false);
  Close();
}
Task<> ScriptEngineADV::MoveCurtain(bool isOpening, float duration, bool pause, bool isWhite,
                                    bool isAdditive) {
  SetPause(pause);
  if (isOpening)
    _curtainController->Open(duration, isWhite, isAdditive);
  else
    _curtainController->Close(duration, isWhite, isAdditive);
  if (!pause) co_return;
  co_await Until([this] { return _curtainController->IsDone(); }, token());
  SetPause(false);
}

// ---------------------------------------------------------------- revealing text
bool ScriptEngineADV::Execute(ScriptLine& line) {
  if (ExecuteNextCommand(line)) return false;
  if (line.TextPos >= LengthOf(line.Text)) return true;
  if (!CanBeRead()) {
    SetDelay(0);  // until the next step
    return false;
  }
  const bool isTag = PassTag(line);
  if (!isTag) {
    StartAutoKuchipaku(line);
    line.MoveTo(line.TextPos + 1);
    DelayForCharacter();
  }
  _textController->SetLiveSerif(Cut(line.Text, 0, line.TextPos));
  return false;
}
// A tag of the rich text is never shown in part, and takes no time.
bool ScriptEngineADV::PassTag(ScriptLine& line) {
  const int close = Cut(line.Text, line.TextPos, 1) == "<" ? IndexOf(line.Text, ">", line.TextPos) : -1;
  if (close >= 0) line.MoveTo(close + 1);
  return close >= 0;
}
void ScriptEngineADV::DelayForCharacter() {
  float delay = Status.WordDelay * 2 * (float(100 - Status.TextSpeed) / 100);
  if (_exeMode == ExeMode::SKIP || _exeTouchSkip || delay <= 0) return;
  if (!_syncDelayQueue.empty()) {
    delay = _syncDelayQueue.front();
    _syncDelayQueue.erase(_syncDelayQueue.begin());
  }
  SetDelay(delay);
}

void ScriptEngineADV::OnNewLine() {
  _textController->Commit();
  _syncDelayQueue.clear();
}
void ScriptEngineADV::OnEndOfLine() { AppendBackLog(_exeLine->Text); }
// What was read of it, also when the message has been cleared since.
void ScriptEngineADV::OnLineCut(const ScriptLine& line) {
  AppendBackLog(ScriptTextController::WithTagsClosed(Cut(line.Text, 0, line.TextPos)));
}
void ScriptEngineADV::AppendBackLog(const std::string& text) {
  _backLogController->CopyTips(std::exchange(_tips, {}));
  _backLogController->CopyRubies(std::exchange(_rubies, {}));
  _backLogController->AppendText(text);
}
void ScriptEngineADV::SetWaitMark(bool isShown) { _textController->SetWaitMark(isShown); }

// ---------------------------------------------------------------- lips
void ScriptEngineADV::StartAutoKuchipaku(const ScriptLine& line) {
  constexpr float SECONDS_PER_CHARACTER = .2f;
  if (_lastKuchipakuChara || !StartKuchipaku(_currentFocusChara) || _lastVoice) return;
  const float slowness = std::clamp(1 - float(Status.TextSpeed) / 100, 0.f, 1.f);
  const int left = LengthOf(line.Text) - line.TextPos;
  _lastKuchipakuChara->SetKuchipakuDuration(slowness * float(left) * SECONDS_PER_CHARACTER);
}
// To the voice of the message, if it has one. False when she does not move her lips.
bool ScriptEngineADV::StartKuchipaku(const std::string& charaName) {
  auto chara = _resourceManager->PuppetCharaDict.Get(charaName);
  if (!chara || !chara->IsEnableAutoKuchipaku()) return false;
  if (_lastVoice)
    chara->StartKuchipaku(_lastVoice->AudioSource(), _lastKuchipakuGain, _lastKuchipakuSmoothing);
  _lastKuchipakuChara = chara;
  return true;
}
void ScriptEngineADV::StopKuchipaku() {
  if (auto chara = std::exchange(_lastKuchipakuChara, nullptr)) chara->StopKuchipaku();
}

// ---------------------------------------------------------------- waits
bool ScriptEngineADV::CheckWaitForCompleteFlag() {
  if (HoldForScene()) return true;
  if (IsWaiting(FIND_OBJECT) && _isFindingObject) return true;
  _exeWaitForCompleteFlags.Clear(FIND_OBJECT);
  if (_exeMode == ExeMode::AUTO && IsVoicePlaying()) return true;
  return ScriptEngineCore::CheckWaitForCompleteFlag();
}
bool ScriptEngineADV::HoldForScene() {
  if (!IsWaiting(LOAD_SCENE)) return false;
  auto changer = ScreenChanger::Current();
  if (IsScreenCovered() || !changer ||
      !std::ranges::count(changer->AliveSceneInstances(), _waitLoadingSceneID, &SceneInstanceInfo::SceneID))
    return true;
  _waitLoadingSceneTime += World::current->fixedStep;
  if (_waitLoadingSceneTime < _waitLoadingSceneTimeMax) return true;
  _waitLoadingSceneTime = 0;
  _exeWaitForCompleteFlags.Clear(LOAD_SCENE);
  return false;
}
bool ScriptEngineADV::IsVoicePlaying() const { return _lastVoice && _lastVoice->IsPlaying(); }

// ---------------------------------------------------------------- run modes
void ScriptEngineADV::SetMode(ExeMode mode) {
  ScriptEngineCore::SetMode(mode);
  auto switchOff = [](Toggle& toggle, SceneObject& indicator) {
    toggle.SetSilently(false);
    indicator.SetActive(false);
  };
  if (mode != ExeMode::SKIP) switchOff(*_toggleSkip, *_objSkipOn);
  if (mode != ExeMode::AUTO) switchOff(*_toggleAuto, *_objAutoOn);
  for (auto& chara : _resourceManager->Characters()) chara->UseFadeTrans = mode != ExeMode::SKIP;
}
void ScriptEngineADV::OnSkipTrigger(bool isOn) {
  ScriptEngineCore::OnSkipTrigger(isOn);
  _objSkipOn->SetActive(isOn);
}
void ScriptEngineADV::OnAutoTrigger(bool isOn) {
  const bool wasWaiting = IsWaiting(WAIT_USER_TOUCH);
  ScriptEngineCore::OnAutoTrigger(isOn);
  _objAutoOn->SetActive(isOn);
  if (isOn) {
    if (IsWaiting(WAIT_USER_BUTTON)) SetLinkAutoSelectDelay(LinkAutoSelectWaitTime());
    _exeTouchSkip = false;
  } else if (wasWaiting || !_textController->FixedSerif().empty()) {
    _exeWaitForCompleteFlags.Set(WAIT_USER_TOUCH);  // the message stays until the player goes on
  }
}
void ScriptEngineADV::OnLinkAutoSelect() { _linkController->OnAutoSelect(); }

// ---------------------------------------------------------------- commands
std::optional<ScriptEngineCore::Args> ScriptEngineADV::OnShortCut(const std::string& word) {
  static const std::map<std::string, Args> shortCuts = {{"c", {"clear"}},
                                                        {"w", {"wait"}},
                                                        {"s", {"select"}},
                                                        {"cm", {"clear", "message"}},
                                                        {"ce", {"clear", "effect"}},
                                                        {"we", {"wait", "effect"}},
                                                        {"wb", {"wait", "button_click"}},
                                                        {"wt", {"wait", "toggle_click"}},
                                                        {"wp", {"wait", "process"}}};
  auto found = shortCuts.find(word);
  return found == shortCuts.end() ? std::nullopt : std::optional(found->second);
}

bool ScriptEngineADV::OnCommand(const Args& args) {
  using Self = ScriptEngineADV;
  static const Map<std::string, void (Self::*)(const Args&)> commands = {
      {"sync", &Self::CommandSync},
      {"link", &Self::CommandLink},
      {"select", &Self::CommandSelect},
      {"focus", &Self::CommandFocus},
      {"fukidashi", &Self::CommandFukidashi},
      {"curtain", &Self::CommandCurtain},
      {"ruby", &Self::CommandRuby},
      {"tip", &Self::CommandTip},
      {"echo", &Self::CommandEcho},
      {"highlight", &Self::CommandHighlight},
      {"ui_event", &Self::CommandUiEvent},
      {"tap_guard", &Self::CommandTapGuard},
      {"config", &Self::CommandConfig},
      {"skip", &Self::CommandSkip},
      {"screen", &Self::CommandScreen},
      {"clear", &Self::CommandClear},
      {"wait", &Self::CommandWait},
      {"load", &Self::CommandLoad},
      {"unload", &Self::CommandUnload},
      {"se", &Self::CommandSe},
      {"bgm", &Self::CommandBgm},
      {"voice", &Self::CommandVoice},
      {"filter", &Self::CommandFilter}};
  static const Map<std::string, bool (Self::*)(const Args&)> listCommands = {
      {"bg", &Self::CommandBg},
      {"chara", &Self::CommandChara},
      {"particle", &Self::CommandParticle},
      {"timeline", &Self::CommandTimeline}};
  if (auto command = listCommands.Get(args[0])) return (this->*command)(args);
  auto command = commands.Get(args[0]);
  if (command) (this->*command)(args);
  return command;
}

std::vector<std::string> ScriptEngineADV::NameList(const Args& args, std::vector<std::string> all) {
  if (args.size() < 2) throw ScriptEngineException(ScriptError::NO_NAME);
  return args[1] == "*" ? all : Split(Text2Name(args[1]), COMMA_SEP, false);
}
std::vector<std::string> ScriptEngineADV::CharacterNames() const {
  std::vector<std::string> names;
  for (auto& chara : _resourceManager->Characters()) names.push_back(chara->Name());
  return names;
}
