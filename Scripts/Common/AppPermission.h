// Asks the player for a permission of the device until it is granted.
#pragma once
#include "Engine/Engine.h"

class AppPermission : public Engine::Component {
 public:
  static constexpr const char* PERMISSION_POST_NOTIFICATIONS = "android.permission.POST_NOTIFICATIONS";
  static constexpr int VERSION_CODE_TIRAMISU = 33;
  int AndroidApiLevel = VERSION_CODE_TIRAMISU;

  Engine::Task<> Init() { co_return; }
  Engine::Task<> RequestPermisionForAndroid(std::string permission, std::string label, bool onlyRequest);

  // The device's side; a desktop grants everything.
  std::function<bool(const std::string&)> HasPermission = [](const std::string&) { return true; };
  std::function<void(const std::string&)> RequestPermission = [](const std::string&) {};

 protected:
  void OnCreate() override;

 private:
  Engine::Task<> EndBackground();
  bool _isBackground = false;  // the device's own dialog is open
};
