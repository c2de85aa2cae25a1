// Shows the log on the device itself: the messages, one of them in full, and how many went wrong. It is a
// tool for developers: unless it is switched on, it removes its object as soon as it is made.
#pragma once
#include <deque>

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"

class LogForDevice : public SceneSingleton<LogForDevice> {
 public:
  static constexpr int LOG_POOL_SIZE = 6000;
  static inline bool Enabled = false;
  struct LogInfo {
    int Index = 0;  // from 1
    Engine::DateTime Time;
    std::string Log;
    Engine::LogType Type = Engine::LogType::LOG;
  };

  void HandleLog(const std::string& logText, Engine::LogType type);
  void ClearLog();
  void OnButtonSwitch();  // shows and hides the list
  const std::deque<LogInfo>& Entries() const { return _entries; }
  std::string CounterText() const;

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void Build();
  void ShowRow(int index, Engine::Ptr<Engine::SceneObject> row);
  std::deque<LogInfo> _entries;  // oldest first
  int _lastIndex = 0, _warnings = 0, _errors = 0, _exceptions = 0;
  bool _needsRefresh = false;
  Engine::Ptr<Engine::SceneObject> _window;
  Engine::Ptr<Engine::RowList> _list;
  Engine::Ptr<Engine::Label> _counter, _detail;
  Engine::Ptr<Engine::Toggle> _trace;  // follows the newest message
};

// The frame rate and the memory in use.
class DebugSystemStats : public Engine::Component {
 public:
  ENUM_IN_CLASS(StatsMode, NONE, SIMPLE, FULL)
  StatsMode Mode = StatsMode::SIMPLE;
  void OnButtonSwitch();
  const std::string& Text() const { return _text; }

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  static constexpr float UPDATE_INTERVAL = 0.5f;
  float _left = 0, _min = 1e9f, _max = 0, _sum = 0;
  int _frames = 0;
  std::string _text;
  Engine::Ptr<Engine::Label> _label;
};
