// The commands of the message window, of choices and of waits.
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptBackLogController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptFukidashiController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptLinkController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptRubyController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTextController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineADV.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptParams.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptTutorialPointer.h"

using namespace Engine;

// ---------------------------------------------------------------- the words
void ScriptEngineADV::CommandSync(const Args& args) {
  if (_exeMode == ExeMode::SKIP) return;
  if (args.size() < 2) return _syncDelayQueue.clear();
  for (auto& delay : Split(args[1], COMMA_SEP)) _syncDelayQueue.push_back(Text2Float(delay));
}
void ScriptEngineADV::CommandRuby(const Args& args) {
  const std::string word = Text2Name(GetArgsValue(args, 1)), reading = Text2Name(GetArgsValue(args, 2));
  const int end = _exeLine->TextPos + LengthOf(word);
  _rubies.push_back({end, word, reading});
  _rubyController->AddRuby(word, reading, LengthOf(_textController->FixedSerif()) + end);
  _exeLine->InsertText(word);
}
void ScriptEngineADV::CommandTip(const Args& args) {
  const std::string word = Text2Name(GetArgsValue(args, 1));
  _exeLine->InsertText(Format("<color={0}>{1}</color>", ScriptTip::TipTextColorCode, word));
  _tips.push_back({.Name = word, .Tip = Text2Name(GetArgsValue(args, 2))});
}
void ScriptEngineADV::CommandEcho(const Args& args) {
  if (args.size() < 2) throw ScriptEngineException("表示内容が指定されていません。");
  _exeLine->InsertText(_variableManager->ConvertVariableAsString(Text2Name(args[1])));
}
void ScriptEngineADV::CommandClear(const Args& args) {
  StopKuchipaku();
  const std::string what = GetArgsValue(args, 1, "all");
  if (what != "all" && what != "message" && what != "effect")
    throw ScriptEngineException(ScriptError::WRONG_PARAMETER);
  if (what != "effect") {
    _textController->ClearText();
    _rubyController->Clear();
  }
  if (what != "message") _resourceManager->ClearStageEffectAll();
}

// ---------------------------------------------------------------- who speaks
void ScriptEngineADV::CommandFocus(const Args& args) {
  constexpr int IDOL_STYLE = 0, PLAYER_STYLE = 1;
  const ScriptParams params(*this, args, 2);
  const std::string name = Text2Name(GetArgsValue(args, 1)), previous = std::exchange(_currentFocusChara, {});
  std::string speaker;
  if (!name.empty()) {
    speaker = _variableManager->ConvertVariableAsString(params.Name("alias").value_or(name));
    if (name != previous && _lastKuchipakuChara && _lastKuchipakuChara->Name() == previous) StopKuchipaku();
    if (_iconVoice && !_lastVoice) _iconVoice->SetActive(false);
  }
  LightCharacters(name);

  _textController->SetOwner(speaker);
  if (const int style = params.Int("windowChange").value_or(-1); style >= 0)
    _textController->SetWindowType(style);
  else if (!speaker.empty())
    _textController->SetWindowType(_currentFocusChara.empty() && speaker == PlayerName() ? PLAYER_STYLE
                                                                                         : IDOL_STYLE);
  _backLogController->Owner = speaker;
  _backLogController->LastWindowFrameIndex = _textController->LastWindowFrameIndex();
}
// Who speaks comes to the front. Without a name all stand in plain light.
void ScriptEngineADV::LightCharacters(const std::string& name) {
  int order = 1;
  for (auto& chara : _resourceManager->Characters()) {
    if (chara->Name() == name) {
      chara->SetFocusColor(Status.FocusColor);
      chara->Focus();
      _currentFocusChara = name;
    } else {
      chara->SetFocusColor(name.empty() ? Tint{} : Status.NonFocusColor);
      chara->SetStageSort(order++);
    }
  }
}

void ScriptEngineADV::CommandFukidashi(const Args& args) {
  const ScriptParams params(*this, args, 1);
  auto& balloon = *_fukidashiController;
  if (params.Method() == "hide") return balloon.Hide();
  if (params.Method() != "show") throw ScriptEngineException(ScriptError::WRONG_METHOD);
  if (auto align = params.Text("align")) {
    balloon.Align = *align;
    balloon.SetAlignPosition({});
  }
  if (auto position = params.Vector("pos")) balloon.SetAlignPosition(*position);
  const Vector3 scale = params.Vector("scale").value_or(Vector3{1, 1});
  balloon.SetSize(scale.x, scale.y);
  balloon.Show(params.Name("message").value_or(""));
}

// ---------------------------------------------------------------- choices
void ScriptEngineADV::CommandLink(const Args& args) {
  if (args.size() < 2) throw ScriptEngineException(ScriptError::NO_LABEL);
  const ScriptParams params(*this, args, 1);
  _linkController->Add(params.Int("index").value_or(ScriptLinkController::NO_INDEX), Text2Name(args[1]),
                       Required(params.Name("text"), "リンクテキストが指定されていません。"));
}
void ScriptEngineADV::CommandSelect(const Args&) {
  if (!_linkController->HasLink()) return;
  _exeWaitForCompleteFlags.Set(WAIT_USER_BUTTON);
  _linkController->Prepare();
  if (_exeMode == ExeMode::AUTO) SetLinkAutoSelectDelay(LinkAutoSelectWaitTime());
}

// ---------------------------------------------------------------- settings
void ScriptEngineADV::CommandConfig(const Args& args) {
  const ScriptParams params(*this, args, 1);
  if (params.Values.empty()) throw ScriptEngineException("パラメータが１つも指定されていません。");
  Status.WordDelay = params.Float("wordDelay").value_or(Status.WordDelay);
  Status.FocusColor = params.Color("focusColor").value_or(Status.FocusColor);
  Status.NonFocusColor = params.Color("nonFocusColor").value_or(Status.NonFocusColor);
  SetSkipButton(params.Bool("skipButton").value_or(IsSkipButton()));
  SetExitButton(params.Bool("exitButton").value_or(IsExitButton()));
}
void ScriptEngineADV::CommandSkip(const Args& args) {
  const std::string state = GetArgsValue(args, 1);
  if (state != "on" && state != "off")
    throw ScriptEngineException("スキップのパラメータが正しくありません。");
  SetMode(state == "on" ? ExeMode::SKIP : ExeMode::NORMAL);
}
void ScriptEngineADV::CommandScreen(const Args& args) {
  const std::string what = GetArgsValue(args, 1);
  if (what == "window")
    CommandScreenWindow(ScriptParams(*this, args, 2));
  else if (what == "gc")
    SweepAssets().Forget();
  else
    throw ScriptEngineException(ScriptError::WRONG_PARAMETER);
}
void ScriptEngineADV::CommandScreenWindow(const ScriptParams& params) {
  constexpr Vector2 TO_TOP{0, 780};
  const std::string method = params.Method();
  if (method == "show" || method == "hide") {
    _textController->object()->SetActive(method == "show");
  } else if (method == "move") {
    Vector2& position = _textController->Get<Element>()->position;
    const Vector3 by = params.Vector("pos").value_or(Vector3{});
    if (params.Bool("reset").value_or(false))
      position = _resetBalloonAnchoredPos;
    else if (params.Bool("top").value_or(false))
      position = _resetBalloonAnchoredPos + TO_TOP;
    else
      position = position + Vector2{by.x, by.y};
  } else if (method == "change") {
    _backLogController->LastWindowFrameIndex = Required(params.Int("type"), ScriptError::WRONG_PARAMETER);
    _textController->SetWindowType(_backLogController->LastWindowFrameIndex);
  } else {
    throw ScriptEngineException("screen window のmethodパラメータが正しくありません。(" + method + ")");
  }
}

// ---------------------------------------------------------------- waits
void ScriptEngineADV::CommandWait(const Args& args) {
  const std::string what = GetArgsValue(args, 1, "input");
  if (what == "input") {
    if (_exeMode == ExeMode::SKIP) {
      _resourceManager->PassTime(0);  // now all effects are instant
      return SetDelay(0);
    }
    SetWaitMark(true);
    _exeWaitForCompleteFlags.Set(WAIT_USER_TOUCH);
    OnBeginUserWait();
  } else if (what == "effect") {
    _exeWaitForCompleteFlags.Set(WAIT_STAGE_EFFECT);
  } else if ((what == "button_click" || what == "toggle_click") && _pointer->WasTargetClicked()) {
    return;  // a quick player has tapped the target before the script came to wait for that
  } else if (what == "button_click") {
    if (!_pointer->HasButtonTarget())
      throw ScriptEngineException("クリックを待つボタンが設定されていません。");
    _exeWaitForCompleteFlags.Set(WAIT_UI_CLICK);
  } else if (what == "toggle_click") {
    if (!_pointer->HasToggleTarget())
      throw ScriptEngineException("クリックを待つトグルが設定されていません。");
    _exeWaitForCompleteFlags.Set(WAIT_UI_CLICK);
  } else if (what == "process") {
    const auto process = onWaitGameProcess;  // it may put another in its place
    if (!process) return;
    _exeWaitForCompleteFlags.Set(WAIT_PROCESS);
    process();
  } else {
    throw ScriptEngineException(ScriptError::WRONG_PARAMETER);
  }
}
