// Sends tables of data to the server's debug controller. It keeps and sends nothing unless it is switched on.
// Offered: nothing here uses it.
#pragma once
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Scripts/Common/Network/NetManager.h"

class DebugTableDataSender : public SceneSingleton<DebugTableDataSender> {
 public:
  static constexpr double SEND_INTERVAL = 5;
  static inline bool Enabled = false;
  static inline std::string RuntimeDateTime;  // tells the runs of the program apart
  static void OnRuntime();
  Engine::Ptr<NetManager> Net;
  void Add(std::string name, std::vector<std::string> row);
  void Send();

 private:
  Engine::Task<> SendTableDataProc();
  Engine::Map<std::string, Engine::Value::List> _dataBuffer;
  bool _isRunning = false;
};
