// Plays a story's script without the game around it: one of the server's, or a file on this machine.
#pragma once
#include "Engine/Engine.h"

class DemoADVController : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* PREFS_KEY = "DemoAdvSaveDirectory";

 protected:
  void OnCreate() override;

 private:
  using Source = Engine::Task<std::string> (DemoADVController::*)();
  Engine::Task<> Launch();
  void OnToggleMenu(std::optional<bool> state);
  Engine::Task<> Reload(Source source);
  Engine::Task<std::string> LoadLocalText();
  Engine::Task<std::string> LoadFromDB();

  Engine::Ptr<Engine::Button> _buttonMenu, _buttonReload, _buttonReloadDB;
  Engine::Ptr<Engine::SceneObject> _panelOpen, _panelClose;
  Engine::Ptr<Engine::InputField> _inputScenarioID, _inputFileName;
  Engine::Ptr<Engine::Label> _textDirectory;
  std::string _dummyUserName = "プロデューサー", _lastSaveDirectory;
  bool _isLoading = false, _isInit = false;
};
