// The commands with which a tutorial points at the game's interface and uses it.
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineADV.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptParams.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptTutorialPointer.h"

using namespace Engine;

namespace {
constexpr const char* WRONG_TARGET = "eventの対象が指定されていないか無効です。";

// A command cannot hold a blank in a name, so it writes "\s".
Ptr<SceneObject> FindObjectInScene(const std::string& name) {
  return World::current->Find(Replace(name, "\\s", " "));
}
template <class T>
Ptr<T> FindInScene(const std::string& name, const char* whenMissing) {
  auto object = FindObjectInScene(name);
  auto component = object ? object->Get<T>() : nullptr;
  if (!component) throw ScriptEngineException(whenMissing + name);
  return component;
}

void UiEventText(const std::string& name, const ScriptParams& params) {
  auto label = FindInScene<Label>(name, "指定された名前のテキストが見つかりません。name=");
  if (params.Method() == "set")
    label->text = params.Name("message").value_or(label->text);
  else if (params.Method() == "empty")
    label->text.clear();
  else
    throw ScriptEngineException(WRONG_TARGET);
}
}  // namespace

// The script stands still until the object exists.
Task<> ScriptEngineADV::FindObject(std::string name, KeyValues values, OnFind onFind) {
  _exeWaitForCompleteFlags.Set(FIND_OBJECT);
  _isFindingObject = true;
  Finally ended([this] { _isFindingObject = false; });
  Object target;
  auto isFound = [&] {
    if (GetReferenceObject) target = GetReferenceObject(values);
    if (!target) target = FindObjectInScene(name);
    return bool(target);
  };
  co_await Until(isFound, token());
  onFind(target);
}

void ScriptEngineADV::CommandHighlight(const Args& args) {
  const ScriptParams params(*this, args, 1);
  const std::string method = Required(params.Text("method"), ScriptError::NO_OR_WRONG_METHOD);
  _pointer->UnblockClicks();
  if (method == "hide") return _pointer->HideHighlight();
  if (method != "show") throw ScriptEngineException(ScriptError::WRONG_METHOD);
  auto highlight = [this, params](Object target) { AddArrow(_pointer->HighlightTarget(target), params); };
  if (auto name = params.Text("object")) FindObject(*name, params.Values, highlight).Forget();
}
void ScriptEngineADV::AddArrow(Object copy, const ScriptParams& params) {
  const auto offset = params.Float("arrow_offset"), angle = params.Float("arrow_angle");
  if (offset && angle) _pointer->CreateTutorialArrow(copy, *offset, *angle);
}

void ScriptEngineADV::CommandTapGuard(const Args& args) {
  const std::string method = ScriptParams(*this, args, 1).Method();
  if (method == "on")
    _pointer->BlockClicks();
  else if (method == "off")
    _pointer->UnblockClicks();
  else
    throw ScriptEngineException(ScriptError::NO_OR_WRONG_METHOD);
}

void ScriptEngineADV::CommandUiEvent(const Args& args) {
  const ScriptParams params(*this, args, 1);
  const std::string method = params.Method();
  if (auto button = params.Text("button")) {
    auto use = [=, this](Object target) {
      if (method == "select") SelectButton(target, *button, params);
      if (auto found = target->GetInChildren<Button>(); found && method == "click") found->Press();
    };
    FindObject(*button, params.Values, use).Forget();
  } else if (auto toggle = params.Text("toggle")) {
    UiEventToggle(*toggle, params);
  } else if (auto text = params.Text("text")) {
    UiEventText(*text, params);
  } else {
    auto show = [method](Object target) {
      if (method == "show" || method == "hide") target->SetActive(method == "show");
    };
    FindObject(Required(params.Text("object"), WRONG_TARGET), params.Values, show).Forget();
  }
}

// ---------------------------------------------------------------- what the player is to press
void ScriptEngineADV::BeginSelection(Object target, const ScriptParams& params) {
  _buttonTouch->object()->SetActive(false);
  _pointer->ResetWaitTarget();
  OnFocusBegin(target, params.Values);
}
void ScriptEngineADV::SelectButton(Object target, const std::string& name, const ScriptParams& params) {
  const int clickCount = params.Int("click_count").value_or(1);
  BeginSelection(target, params);
  const Object copy = _pointer->HighlightTarget(target);
  const auto childName = params.Text("object");
  const Object holder = childName ? copy->Find(*childName) : copy;
  const auto button = holder ? holder->GetInChildren<Button>() : nullptr;
  if (!button) {
    _pointer->HideHighlight();
    _buttonTouch->object()->SetActive(true);
    throw ScriptEngineException("Buttonが見つかりません。name=" + name +
                                (childName ? " button=" + *childName : ""));
  }
  AddArrow(copy, params);
  _pointer->WaitForButton(button, clickCount);
}
void ScriptEngineADV::UiEventToggle(const std::string& name, const ScriptParams& params) {
  auto toggle = FindInScene<Toggle>(name, "指定された名前のトグルが見つかりません。name=");
  if (params.Method() == "select") {
    BeginSelection(toggle->object(), params);
    _pointer->WaitForToggle(toggle);
  } else if (params.Method() == "click") {
    toggle->changed(true);
  } else {
    throw ScriptEngineException(WRONG_TARGET);
  }
}
void ScriptEngineADV::OnTargetClicked() {
  _exeWaitForCompleteFlags.Clear(WAIT_UI_CLICK);
  _buttonTouch->object()->SetActive(true);
  OnFocusEnd();
}
