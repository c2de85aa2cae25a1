// One message in the list of the device's log. A tap shows it in full.
#pragma once
#include "Libraries/Orrel/Utils/LogForDevice.h"

class LogForDeviceLogItem : public Engine::Component {
 public:
  HAS_FIELDS
  static void ShowType(Engine::Label& label, Engine::LogType type);  // its name, in its colour
  void Set(const LogForDevice::LogInfo& info);
  void Clear();
  void OnButton();

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::Label> _timeText, _typeText, _messageText;
  std::optional<LogForDevice::LogInfo> _info;
};
