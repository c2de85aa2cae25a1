// Sends error logs to the server's debug controller. It keeps and sends nothing unless it is switched on.
// Offered: nothing here uses it.
#pragma once
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Scripts/Common/Network/NetManager.h"

class DebugErrorLogSender : public SceneSingleton<DebugErrorLogSender> {
 public:
  static constexpr double SEND_INTERVAL = 5;  // seconds
  static inline bool Enabled = false;
  Engine::Ptr<NetManager> Net;
  void Log(std::string log);

 private:
  Engine::Task<> SendErrorLogProc();
  std::vector<std::string> _logBuffer;
  bool _isRunning = false;
};
