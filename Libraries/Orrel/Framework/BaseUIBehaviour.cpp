/*
 * Gathers the controls below a set of root objects into dictionaries by object name, and passes
 * their events to virtual handlers together with a name. OnCreate runs Assign, which rebuilds the
 * dictionaries and can be run again later. The two Change methods set a control from code: they
 * mute its listener by a flag and then call the handler themselves unless told not to.
 */
#include "Libraries/Orrel/Framework/BaseUIBehaviour.h"

#include "Libraries/Orrel/Utils/ExtensionMethods.h"

using namespace Engine;

FIELDS_IN(BaseUIBehaviour, Component, _isToggleEvent, _isInputFieldEvent, _isIncludeInactive,
          _buttonsRootList)

void BaseUIBehaviour::OnCreate() {
  if (_buttonsRootList.empty()) _buttonsRootList.push_back(object());
  Assign();
}
template <class T, class F>
void BaseUIBehaviour::Collect(Ptr<SceneObject> root, Map<std::string, Ptr<T>>& all, F wire) {
  for (auto& control : root->GetAll<T>(_isIncludeInactive)) {
    // Wiring comes before the name check, so a control with a name already taken still reports its
    // events; it is logged and left out of the dictionary.
    wire(control);
    auto name = control->object()->name;
    if (!all.TryAdd(name, control))
      Log::Write(LogType::ERROR,
                 ExtensionMethods::GetHierarchyPath(control->object()) + "は既に登録されています");
  }
}
// A toggle may change because another one of its group was chosen: what the player touched is what is
// reported.
static std::string Touched() {
  auto selected = Selectable::selected();
  return selected ? selected->name : "";
}
void BaseUIBehaviour::Assign() {
  ButtonDic = {};
  ToggleDic = {};
  InputFieldDic = {};
  for (auto& root : _buttonsRootList) {
    Collect(root, ButtonDic, [this](Ptr<Button> button) {
      button->OnlyOnClick(this, [this, button] { OnButton(button->object()->name); });
    });
    if (_isToggleEvent)
      Collect(root, ToggleDic, [this](Ptr<Toggle> toggle) {
        toggle->Set(OnToggleInit(toggle->object()->name));
        // Clearing first keeps a repeated Assign from leaving two listeners on one toggle.
        toggle->changed.Clear();
        toggle->changed.Add(this, [this](bool isOn) {
          // With nothing selected Touched gives an empty name, and the change is not reported.
          if (auto name = Touched(); !_isIgnoreOnToggle && !name.empty()) OnToggle(name, isOn, false);
        });
      });
    if (_isInputFieldEvent)
      Collect(root, InputFieldDic, [this](Ptr<InputField> field) {
        field->Set(OnInputFieldInit(field->object()->name));
        field->changed.Clear();
        field->changed.Add(this, [this](std::string text) {
          if (auto name = Touched(); !_isIgnoreOnInputField && !name.empty()) OnInputField(name, text, false);
        });
      });
  }
}
void BaseUIBehaviour::ChangeToggleValue(std::string name, bool isOn, bool isIgnoreOnToggle) {
  // Setting the toggle may fire its listener, which would report the selected object. The flag
  // silences that, and the direct call below reports the given name exactly once.
  _isIgnoreOnToggle = true;
  ToggleDic.At(name)->Set(isOn);
  _isIgnoreOnToggle = false;
  if (!isIgnoreOnToggle) OnToggle(name, isOn, false);
}
void BaseUIBehaviour::ChangeInputFieldValue(std::string name, std::string text, bool isIgnoreOnInputField) {
  _isIgnoreOnInputField = true;
  // The name must be in the dictionary, which is filled only when _isInputFieldEvent is set.
  InputFieldDic.At(name)->Set(text);
  _isIgnoreOnInputField = false;
  if (!isIgnoreOnInputField) OnInputField(name, text, false);
}
