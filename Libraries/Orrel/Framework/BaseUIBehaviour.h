// Base of panels with many controls: instead of wiring each, a panel answers by the name of its object.
#pragma once
#include "Engine/Engine.h"
#include "Engine/Ui/Button.h"
#include "Engine/Ui/InputField.h"

class BaseUIBehaviour : public Engine::Component {
 public:
  HAS_FIELDS
  void Assign();  // wires all controls below the roots
  void Reload() { Assign(); }
  void ChangeToggleValue(std::string name, bool isOn, bool isIgnoreOnToggle = false);
  void ChangeInputFieldValue(std::string name, std::string text, bool isIgnoreOnInputField = false);

 protected:
  void OnCreate() override;
  virtual void OnButton(std::string name) = 0;
  virtual bool OnToggleInit(std::string) { return false; }
  virtual void OnToggle(std::string, [[maybe_unused]] bool isOn, [[maybe_unused]] bool isInit) {}
  virtual std::string OnInputFieldInit(std::string) { return {}; }
  virtual void OnInputField(std::string, std::string, [[maybe_unused]] bool isInit) {}

  Engine::Map<std::string, Engine::Ptr<Engine::Button>> ButtonDic;
  Engine::Map<std::string, Engine::Ptr<Engine::Toggle>> ToggleDic;
  Engine::Map<std::string, Engine::Ptr<Engine::InputField>> InputFieldDic;

 private:
  template <class T, class F>
  void Collect(Engine::Ptr<Engine::SceneObject> root, Engine::Map<std::string, Engine::Ptr<T>>& all, F wire);
  bool _isToggleEvent = false, _isInputFieldEvent = false, _isIncludeInactive = false;
  std::vector<Engine::Ptr<Engine::SceneObject>> _buttonsRootList;  // none: this object
  bool _isIgnoreOnToggle = false, _isIgnoreOnInputField = false;
};
