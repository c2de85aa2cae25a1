// Shows the log on the device itself: the messages, one of them in full, and how many went wrong. It is a
// tool for developers: unless it is switched on, it removes its object as soon as it is made.
#pragma once
#include <deque>

#include "Engine/Ui/ScrollView.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"

class LogForDevice : public SceneSingleton<LogForDevice> {
 public:
  HAS_FIELDS
  static constexpr int LOG_POOL_SIZE = 6000;
  static inline bool Enabled = false;
  struct LogInfo {
    int Index = 0;  // from 1
    Engine::DateTime Time;
    std::string Log, StackTrace;
    Engine::LogType Type = Engine::LogType::LOG;
  };
  ENUM_IN_CLASS(LayoutMode, MAIN_LIST, MAIN_DETAIL, MIN_LIST, MAX_LIST)
  struct LayoutSettings {
    float ListSize = 0, DetailSize = 0;
    bool IsFullScreen = false;  // the two share the window; else their sizes are heights
    float ListRatio() const { return ListSize / (ListSize + DetailSize); }
    float DetailRatio() const { return 1 - ListRatio(); }
  };

  void HandleLog(const std::string& logText, const std::string& stackTrace, Engine::LogType type);
  void ClearLog();
  void OnButtonSwitch();  // shows and hides the list
  void ChangeLayout();    // to the next one
  void ShowDetail(const LogInfo& info);
  const std::deque<LogInfo>& Entries() const { return _entries; }
  const std::string& CounterText() const { return _counter->text; }

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void SetUpList();
  void ApplyLayout();
  void ControlSpeed(Engine::Ptr<Engine::Toggle> toggle, float timeScale);
  void Refresh();

  Engine::Ptr<Engine::SceneObject> _window, _row;
  Engine::Ptr<Engine::Element> _panes, _detailPane;
  Engine::Ptr<Engine::ScrollView> _listView, _detailView;
  Engine::Ptr<Engine::Label> _counter, _layoutText, _detailTime, _detailType, _detailText;
  Engine::Ptr<Engine::Button> _switchButton, _clearButton, _layoutButton;
  Engine::Ptr<Engine::Toggle> _trace;  // follows the newest message
  Engine::Ptr<Engine::Toggle> _fast, _slow;
  std::vector<float> _listSizes, _detailSizes;  // by layout mode

  Engine::Ptr<Engine::RowList> _list;
  std::deque<LogInfo> _entries;  // oldest first
  LayoutMode _layoutMode = LayoutMode::MAIN_LIST;
  int _lastIndex = 0, _warnings = 0, _errors = 0, _exceptions = 0;
  float _previousPosition = -1;
  bool _needsRefresh = false;
};
