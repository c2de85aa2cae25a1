/*
 * Catches log messages through the log's global hook and shows them in a list on the screen, with
 * a detail pane, counts of problems and switches for the speed of time. HandleLog stores a message
 * and sets _needsRefresh; OnUpdate rebuilds the list from that flag, at most once per update and
 * only while the window is open. Clearing, changing the layout and the trace switch go through the
 * same flag. A tap on a row comes back through ShowDetail.
 */
#include "Libraries/Orrel/Utils/LogForDevice.h"

#include "Libraries/Orrel/Utils/LogForDeviceLogItem.h"

using namespace Engine;

COMPONENT(LogForDevice)
FIELDS_IN(LogForDevice, Component, _window, _row, _panes, _detailPane, _listView, _detailView, _counter,
          _layoutText, _detailTime, _detailType, _detailText, _switchButton, _clearButton, _layoutButton,
          _trace, _fast, _slow, _listSizes, _detailSizes)

static constexpr float FAST = 10, SLOW = 0.1f;
static constexpr float AT_END = 0.01f;  // of the way through the list
// By layout mode. Each names the one that a tap leads to.
static constexpr const char* LAYOUT_TEXTS[] = {"レイアウト\n詳細拡大", "レイアウト\nトップ",
                                               "レイアウト\nリストのみ", "レイアウト\n標準"};

void LogForDevice::OnCreate() {
  // The order matters: a surplus instance leaves before it can touch the hook, and a disabled tool
  // removes its object before anything is wired up.
  if (!CheckInstance()) return;
  if (!Enabled) return object()->Destroy();
  // The hook holds a Ptr and tests it, so a message that arrives after the object is gone is
  // dropped. No stack trace comes this way.
  Log::written = [self = Ptr<LogForDevice>(this)](LogType type, const std::string& text) {
    if (self) self->HandleLog(text, "", type);
  };
  _switchButton->clicked.Add(this, &LogForDevice::OnButtonSwitch);
  _clearButton->clicked.Add(this, &LogForDevice::ClearLog);
  _layoutButton->clicked.Add(this, &LogForDevice::ChangeLayout);
  _trace->Set(true);
  // Switching the trace on has to move the list to its end even if no new message arrives.
  _trace->changed.Add(this, [this](bool) { _needsRefresh = true; });
  ControlSpeed(_fast, FAST);
  ControlSpeed(_slow, SLOW);
  SetUpList();
}
void LogForDevice::OnDestroy() {
  // Only the instance that owns the hook may take it away; otherwise destroying a surplus one
  // would silence the first.
  if (Enabled && Inst() == Ptr<LogForDevice>(this)) Log::written = nullptr;
  SceneSingleton::OnDestroy();
}
void LogForDevice::SetUpList() {
  _listView->content->Get<Flow>()->Destroy();  // the rows are placed one by one
  _listView->content->fitHeight = false;
  _list = _listView->object()->Add<RowList>();
  _list->scrollView = _listView;
  _list->row = _row;
  _list->spacing = {};
  _list->shown.Add(this, [this](int index, Ptr<SceneObject> row) {
    // The list learns its new length only in Refresh, so after a clear it can still ask for a row
    // that has no entry.
    if (index < int(_entries.size())) row->Get<LogForDeviceLogItem>()->Set(_entries[index]);
  });
  _list->hidden.Add(this, [](int, Ptr<SceneObject> row) { row->Get<LogForDeviceLogItem>()->Clear(); });
}
// Switching off goes back to normal speed only if the scale is still this toggle's own. If slow
// has taken over from fast, the scale is 0.1 and not 10, so switching fast off leaves it alone.
void LogForDevice::ControlSpeed(Ptr<Toggle> toggle, float timeScale) {
  toggle->changed.Add(this, [timeScale](bool isOn) {
    if (isOn)
      World::current->timeScale = timeScale;
    else if (World::current->timeScale == timeScale)
      World::current->timeScale = 1;
  });
}

void LogForDevice::HandleLog(const std::string& logText, const std::string& stackTrace, LogType type) {
  _warnings += type == LogType::WARNING;
  _errors += type == LogType::ERROR;
  _exceptions += type == LogType::EXCEPTION;
  // Plain messages change none of the three counts, so the label is left as it is.
  if (type != LogType::LOG)
    _counter->text = Format(
        "<color=yellow>Warning:{0}</color>  <color=red>Error:{1}</color>  "
        "<color=magenta>Exception:{2}</color>",
        _warnings, _errors, _exceptions);
  _entries.push_back({++_lastIndex, DateTime::Now(), logText, stackTrace, type});
  // Trims in blocks: the 6001st entry drops the oldest 1500 and leaves 4501, so the next trim is
  // 1500 messages away. The counts still include dropped messages.
  if (_entries.size() > LOG_POOL_SIZE) _entries.erase(_entries.begin(), _entries.begin() + LOG_POOL_SIZE / 4);
  _needsRefresh = true;
}
void LogForDevice::ClearLog() {
  _entries.clear();
  _warnings = _errors = _exceptions = 0;
  _needsRefresh = true;
}
void LogForDevice::ShowDetail(const LogInfo& info) {
  _detailTime->text = Format("{0:yyyy/MM/dd HH:mm:ss}", info.Time);
  LogForDeviceLogItem::ShowType(*_detailType, info.Type);
  _detailText->text = info.Log + "\n" + info.StackTrace;
  // 1 is the top, so a new text is read from its beginning wherever the last one was scrolled to.
  _detailView->SetVerticalNormalizedPosition(1);
}
void LogForDevice::OnButtonSwitch() {
  _window->SetActive(!_window->active());
  ApplyLayout();
}
void LogForDevice::ChangeLayout() {
  // Wraps from the last mode to the first, (3 + 1) % 4 = 0. The texts must therefore match
  // LayoutMode in number and order.
  _layoutMode = LayoutMode((size_t(_layoutMode) + 1) % std::size(LAYOUT_TEXTS));
  ApplyLayout();
}
void LogForDevice::ApplyLayout() {
  const size_t mode = size_t(_layoutMode);
  // Both size lists need an entry for each mode, or at() throws.
  const LayoutSettings settings{_listSizes.at(mode), _detailSizes.at(mode),
                                _layoutMode != LayoutMode::MIN_LIST};
  _layoutText->text = LAYOUT_TEXTS[mode];
  // Must come before the height of the panes is read, which depends on the layout.
  _window->Get<Element>()->LayOut();
  const float room = _panes->height();
  // In full screen the sizes are shares: 3 and 1 in a room of 400 give 300 and 100. In MIN_LIST
  // they are the heights themselves.
  _listView->Get<Element>()->SetHeight(settings.IsFullScreen ? room * settings.ListRatio()
                                                             : settings.ListSize);
  _detailPane->SetHeight(settings.IsFullScreen ? room * settings.DetailRatio() : settings.DetailSize);
  _detailPane->object()->SetActive(settings.DetailSize != 0);
  _needsRefresh = true;
}

void LogForDevice::OnUpdate() {
  // Releases a toggle once something else has changed the time scale. Comparing floats exactly
  // works, as the same constant was assigned.
  if (_fast->isOn() && World::current->timeScale != FAST) _fast->Set(false);
  if (_slow->isOn() && World::current->timeScale != SLOW) _slow->Set(false);
  // While the window is hidden the flag stays set, so the refresh happens once it is shown.
  if (!_window->active()) return;
  const bool isScrolledBack =
      _listView->content->position.y < _previousPosition && _listView->verticalNormalizedPosition() > AT_END;
  // An update that refreshes skips the scroll test, because Refresh can move the content itself
  // and that would look like the user scrolling back.
  if (std::exchange(_needsRefresh, false))
    Refresh();
  else if (isScrolledBack)
    _trace->Set(false);
  _previousPosition = _listView->content->position.y;
}
void LogForDevice::Refresh() {
  _window->Get<Element>()->LayOut();  // it may have been shown just now
  _list->SetCount(int(_entries.size()), false);
  // 0 is the bottom, where the newest message stands.
  if (_trace->isOn()) _listView->SetVerticalNormalizedPosition(0);
}
