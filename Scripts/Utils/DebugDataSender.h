// Sends error logs and tables of data to the server's debug controller. Tools for developers: they keep
// nothing and send nothing unless they are switched on.
#pragma once
#include "Scripts/Common/Network/NetManager.h"

class DebugErrorLogSender : public Engine::Component {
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

class DebugTableDataSender : public Engine::Component {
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
