#include "Screens/Adv/CustomScriptEngineADV.h"

#include "Engine/Motion/FadeAlpha.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptEmotionController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptFilterController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTextController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceChara.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptParams.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptTutorialPointer.h"
#include "Screens/Adv/AdvBackLogWindow.h"
#include "Screens/Adv/AdvSettingWindow.h"
#include "Screens/Adv/AppVariableConnector.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/ApplicationFocusEventHandler.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/Render3DImageController.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

COMPONENT(CustomScriptEngineADV)
FIELDS_IN(CustomScriptEngineADV, ScriptEngineADV, _toggleAdvMenu, _advMenu, _objToggleMenuOpen,
          _objToggleMenuClose, _objUIPanel, _sceneCover, _blackGround, _tutorialBg, _rootFukidashi,
          _buttonHideUI, _buttonDisplayUI, _buttonLog, _buttonSettings, _stageViewRender, _emotionController,
          _face, _imageFace)

// ---------------------------------------------------------------- opening and closing
void CustomScriptEngineADV::Open(const std::string& script, bool isShowMenuButton) {
  _scriptConnector = std::make_shared<AppVariableConnector>();
  SetAppVariableConnector(_scriptConnector);
  SetUpMenu(isShowMenuButton);
  SetUpSound();
  _tutorialBg->SetActive(false);
  _stageViewRender->StartRendering();
  ScriptEngineADV::Open(script, isShowMenuButton);
  ShowLoadingText(true);
}
void CustomScriptEngineADV::OnMainActionStart() {
  _advCamera->object()->SetActive(true);
  ShowLoadingText(false);
}
bool CustomScriptEngineADV::Close() {
  if (!ScriptEngineADV::Close()) return false;
  _advCamera->object()->SetActive(false);
  _stageViewRender->FinishRendering();
  ShowLoadingText(false);
  OnClose();
  return true;
}
void CustomScriptEngineADV::OnDestroy() {
  ShowLoadingText(false);
  ScriptEngineADV::OnDestroy();
}

void CustomScriptEngineADV::SetSortingOrder(int order) {
  for (auto& canvas : object()->GetAll<Canvas>(true)) {
    canvas->sortingLayer = SortingLayerID::MAIN;
    canvas->sortingOrder = order++;
  }
}
// Most tutorials put nothing on the stage: then it is neither filmed nor laid over the game.
void CustomScriptEngineADV::OnLateUpdate() {
  const bool isInUse = _advCamera->object()->active() && _advCamera->SeesAnything();
  _advCamera->SetEnabled(isInUse);
  _stageViewRender->TargetImage()->SetEnabled(isInUse);
  ShowFaceOf(isInUse ? std::string_view() : _textController->Owner());
}
// Over the game's screens nobody stands on the stage: an idol who speaks there is seen beside her words.
void CustomScriptEngineADV::ShowFaceOf(std::string_view speaker) {
  if (speaker == _facedSpeaker) return;
  _facedSpeaker = speaker;
  const auto& units = MasterData::Inst().MASTER_UNIT_LIST;
  const auto idol = std::ranges::find(units, speaker, &MstUnit::name);
  _face->SetActive(idol != units.end());
  if (_face->active()) Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_imageFace, idol->unit_id);
}
void CustomScriptEngineADV::ShowLoadingText(bool isShown) {
  if (std::exchange(_isLoadingTextShown, isShown) == isShown || !Common::HasInstance()) return;
  if (auto panel = Common::Inst()->LoadingPanel)
    panel->NowLoadingText()->ShowLoadingText(isShown, NowLoadingText::WAIT_RESOURCE_LOAD);
}

// ---------------------------------------------------------------- the game around it
std::string CustomScriptEngineADV::PlayerName() const { return AppVariableConnector::PlayerName(); }
int CustomScriptEngineADV::DefaultUnitOf(int charaID) const {
  auto* character = MasterData::Inst().MstCharacterDict.Find(charaID);
  return character ? character->default_unit_id : 0;
}
bool CustomScriptEngineADV::IsScreenCovered() const { return Common::Inst()->Fade->IsTouchGuard(); }
Task<> CustomScriptEngineADV::ChangeScreen(int sceneID, SceneParameters parameters) {
  return ScreenFlows::Open(ScreenName(sceneID), std::move(parameters));
}
void CustomScriptEngineADV::SetTutorialProgress(int progress) { _scriptConnector->progress = progress; }

void CustomScriptEngineADV::SetUpSound() {
  _resourceManager->GetTypeVolume = [](ScriptResourceType type) {
    auto sound = SoundManager::Inst();
    const int percent = type == ScriptResourceType::BGM     ? sound->VolumeBGM()
                        : type == ScriptResourceType::VOICE ? sound->VolumeVoice()
                                                            : sound->VolumeSE();
    return float(percent) / 100;
  };
  auto& onFocus = object()->GetOrAdd<ApplicationFocusEventHandler>()->OnFocus;
  onFocus.Clear();
  onFocus.Add(this, [this](bool hasFocus) {
    for (auto& audio : _resourceManager->Sounds()) audio->SetMute(!hasFocus);
  });
}
void CustomScriptEngineADV::SyncSoundVolume() {
  for (auto& audio : _resourceManager->Sounds()) audio->SyncVolumeFromType();
}

// ---------------------------------------------------------------- the menu
void CustomScriptEngineADV::SetUpMenu(bool isShowMenuButton) {
  _toggleAdvMenu->changed.Clear();
  _toggleAdvMenu->changed.Add(this, &CustomScriptEngineADV::ShowMenu);
  _toggleAdvMenu->SetSilently(false);
  _toggleAdvMenu->object()->SetActive(isShowMenuButton);
  SetAutoButton(isShowMenuButton);
  ShowMenu(false);
  DisplayUI(true);

  _buttonExit->OnlyOnClick(this, &CustomScriptEngineADV::OnExitButton);
  _buttonHideUI->OnlyOnClick(this, [this] { DisplayUI(false); });
  _buttonDisplayUI->OnlyOnClick(this, [this] { DisplayUI(true); });
  _buttonLog->OnlyOnClick(this, [this] {
    return OpenMenuWindow([this] { return ShowWindow<AdvBackLogWindow>.In(LayerName::OVERLAY)(BackLog()); });
  });
  _buttonSettings->OnlyOnClick(this, [this] {
    return OpenMenuWindow([this] { return ShowWindow<AdvSettingWindow>.In(LayerName::OVERLAY)(this); });
  });
}
void CustomScriptEngineADV::ShowMenu(bool isOpen) {
  _advMenu->SetActive(isOpen);
  _objToggleMenuClose->SetActive(isOpen);
  _objToggleMenuOpen->SetActive(!isOpen);
}
// While it is hidden the story stands still: nothing is said or chosen unseen.
void CustomScriptEngineADV::DisplayUI(bool isShown) {
  _objUIPanel->SetActive(isShown);
  _buttonDisplayUI->object()->SetActive(!isShown);
  if (isShown)
    _exeWaitForCompleteFlags.Clear(WAIT_ADV_MENU);
  else
    _exeWaitForCompleteFlags.Set(WAIT_ADV_MENU);
}

// The story stands still as long as the window is there.
Task<> CustomScriptEngineADV::OpenMenuWindow(std::function<Showing<>()> open) {
  if (IsWaiting(WAIT_ADV_MENU)) co_return;
  _exeWaitForCompleteFlags.Set(WAIT_ADV_MENU);
  Finally goOn([this] { _exeWaitForCompleteFlags.Clear(WAIT_ADV_MENU); });
  co_await open().With(token());
}

Task<> CustomScriptEngineADV::OnExitButton() {
  return OpenMenuWindow([this] { return AskToSkip(); });
}
Showing<> CustomScriptEngineADV::AskToSkip() {
  if (co_await AskYesNo({.Title = "スキップ",
                         .Message = "このストーリーをスキップしてよろしいですか？",
                         .YesButtonText = "OK",
                         .NoButtonText = "キャンセル"},
                        LayerName::OVERLAY)
          .With(token()))
    Skip();
}
void CustomScriptEngineADV::Skip() {
  OnSkipped();
  if (_hasClosedFade && !CoversGame)
    Common::Inst()->Fade->In().Forget();  // the script will not get to it any more
  Close();
}

void CustomScriptEngineADV::OnTouchTrigger() {
  if (IsExeAuto()) return _toggleAuto->Set(false);
  if (IsExeSkipped()) return _toggleSkip->Set(false);
  if (IsWaiting(WAIT_USER_TOUCH) && IsVoicePlaying()) _lastVoice->Stop();
  ScriptEngineADV::OnTouchTrigger();
}

bool CustomScriptEngineADV::CheckWaitForCompleteFlag() {
  if (IsWaiting(WAIT_ADV_MENU)) return true;
  const bool isAnyWindowOpen = Common::Inst()->WindowManager->GetOpenWindowCount() > 0;
  if (IsWaiting(WAIT_ALL_WINDOW_CLOSE) && !isAnyWindowOpen) {
    _exeWaitForCompleteFlags.Clear(WAIT_ALL_WINDOW_CLOSE);
    _buttonTouch->object()->SetActive(true);
  }
  if (IsWaiting(WAIT_WINDOW_OPEN) && isAnyWindowOpen) {
    _exeWaitForCompleteFlags.Clear(WAIT_WINDOW_OPEN);
    _pointer->UnblockClicks();
  }
  return ScriptEngineADV::CheckWaitForCompleteFlag();
}

// ---------------------------------------------------------------- commands
bool CustomScriptEngineADV::OnCommand(const Args& args) {
  const std::string& word = args[0];
  auto params = [&] { return ScriptParams(*this, args, 1); };
  if (word == "info_window") {
    ShowInfo(GetArgsValue(args, 1));
  } else if (word == "tutorial_bg") {
    const std::string method = params().Method();
    if (method != "show" && method != "hide") throw ScriptEngineException("methodが不正です");
    _tutorialBg->SetActive(method == "show");
  } else if (word == "scene_fade") {
    CommandSceneFade(params());
  } else if (word == "post_process") {
    CommandPostProcess(params().Method());
  } else if (word == "fukidashi") {
    if (auto method = params().Method(); method == "show" || method == "hide")
      _rootFukidashi->SetActive(method == "show");
    return ScriptEngineADV::OnCommand(args);
  } else if (word == "clear") {
    if (auto what = GetArgsValue(args, 1, "all"); what == "all" || what == "effect")
      _emotionController->Clear();
    return ScriptEngineADV::OnCommand(args);
  } else {
    return (word == "tutorial" && CommandTutorial(params())) || (word == "screen" && CommandScreen(args)) ||
           (word == "chara" && CommandEmotion(args)) ||
           (word == "wait" && CommandWaitWindow(GetArgsValue(args, 1))) || ScriptEngineADV::OnCommand(args);
  }
  return true;
}

void CustomScriptEngineADV::ShowInfo(const std::string& infoName) {
  ShowWindow<InfoWindow, &InfoWindow::SetPostInfo>.In(CoversGame ? LayerName::OVERLAY : LayerName::MAIN)(
      "Info", "get", {{"info_name", infoName}});
}

bool CustomScriptEngineADV::CommandTutorial(const ScriptParams& params) {
  const auto progress = params.Int("progress");
  if (progress) SetTutorialProgress(*progress);
  return progress || params.Text("is_overlay");
}

bool CustomScriptEngineADV::CommandScreen(const Args& args) {
  const std::string what = GetArgsValue(args, 1), method = ScriptParams(*this, args, 2).Method();
  if (what != "skip_button" && what != "menu") return false;
  if (what == "skip_button" && (method == "show" || method == "hide")) {
    SetExitButton(method == "show");
  } else if (what == "menu" && method == "show") {
    SetAutoButton(true);
  } else if (what == "menu" && method == "show_menu") {
    _toggleAdvMenu->object()->SetActive(true);
  } else if (what == "menu" && method == "hide") {
    if (IsExeAuto()) OnAutoTrigger(false);
    SetAutoButton(false);
    _toggleAdvMenu->Set(false);
    _toggleAdvMenu->object()->SetActive(false);
  } else {
    throw ScriptEngineException(
        Format("screen {0} のmethodパラメータが正しくありません。({1})", what, method));
  }
  return true;
}

bool CustomScriptEngineADV::CommandEmotion(const Args& args) {
  const ScriptParams params(*this, args, 1);
  if (Required(params.Text("method"), ScriptError::NO_METHOD) != "emotion") return false;
  const std::string type = Required(params.Text("type"), "Emotionのtypeが指定されていません。");
  const Vector3 shift = params.Vector("shift").value_or(Vector3{}),
                size = params.Vector("size").value_or(Vector3{1, 1, 1});
  for (auto& name : NameList(args, CharacterNames()))
    if (auto chara = _resourceManager->FindCharacter(name))
      _emotionController->Invoke(name, type, chara->StageSort(), chara->EmotionRoot(), shift, size);
  return true;
}

bool CustomScriptEngineADV::CommandWaitWindow(const std::string& what) {
  if (what == "window_open") {
    _pointer->BlockClicks();
    _exeWaitForCompleteFlags.Set(WAIT_WINDOW_OPEN);
  } else if (what == "window_close") {
    _pointer->UnblockClicks();
    _buttonTouch->object()->SetActive(false);
    _exeWaitForCompleteFlags.Set(WAIT_ALL_WINDOW_CLOSE);
  } else {
    return false;
  }
  return true;
}

void CustomScriptEngineADV::CommandSceneFade(const ScriptParams& params) {
  const std::string method = params.Method();
  if (method != "in" && method != "out") return;
  const float duration = params.Float("duration").value_or(.7f);
  _hasMovedFade = true;
  _hasClosedFade = method == "out";
  if (CoversGame) {  // the game's own fade lies below, and stays closed until the story has ended
    _sceneFade.Kill();
    _sceneFade = FadeAlpha(this, _sceneCover, _hasClosedFade ? 1 : 0, duration);
    return;
  }
  auto fade = Common::Inst()->Fade;
  (_hasClosedFade ? fade->Out(duration) : fade->In(duration)).Forget();
}

void CustomScriptEngineADV::CommandPostProcess(const std::string& method) {
  if (method != "on" && method != "off")
    throw ScriptEngineException("post_processのmethodのパラメータが正しくありません。(" + method + ")");
  _waitPostProcess.Stop();
  if (method == "on")
    _filterController->IsPostProcessing = true;
  else
    _waitPostProcess = Run(SwitchPostProcessOff());
}
// Once the filters have finished fading.
Routine CustomScriptEngineADV::SwitchPostProcessOff() {
  do {
    co_await Seconds(1);
  } while (_filterController->CheckIsDoInterpolate());
  _filterController->IsPostProcessing = false;
}
