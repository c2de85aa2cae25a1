#include "Libraries/Orrel/Utils/LogForDevice.h"

#include <malloc.h>
#include <unistd.h>

using namespace Engine;

COMPONENT(LogForDevice)
COMPONENT(DebugSystemStats)

namespace {
struct Look {
  const char* name;
  Color color;
};
Look LookOf(LogType type) {
  switch (type) {
    case LogType::WARNING:
      return {"Warning", {200, 150, 0}};
    case LogType::ERROR:
      return {"Error", {225, 30, 30}};
    case LogType::EXCEPTION:
      return {"Exception", {200, 0, 200}};
    default:
      return {"Log", Palette::INK};
  }
}
}  // namespace

void LogForDevice::OnCreate() {
  if (!CheckInstance()) return;
  if (!Enabled) {
    object()->Destroy();
    return;
  }
  Log::written = [self = Ptr<LogForDevice>(this)](LogType type, const std::string& text) {
    if (self) self->HandleLog(text, type);
  };
  Build();
}
void LogForDevice::OnDestroy() {
  if (Enabled && Inst() == Ptr<LogForDevice>(this)) Log::written = nullptr;
  SceneSingleton::OnDestroy();
}
void LogForDevice::HandleLog(const std::string& logText, LogType type) {
  _warnings += type == LogType::WARNING;
  _errors += type == LogType::ERROR;
  _exceptions += type == LogType::EXCEPTION;
  _entries.push_back({++_lastIndex, DateTime::Now(), logText, type});
  if (_entries.size() > LOG_POOL_SIZE) _entries.erase(_entries.begin(), _entries.begin() + LOG_POOL_SIZE / 4);
  _needsRefresh = true;
}
void LogForDevice::ClearLog() {
  _entries.clear();
  _warnings = _errors = _exceptions = 0;
  _needsRefresh = true;
}
std::string LogForDevice::CounterText() const {
  return Format(
      "<color=yellow>Warning:{0}</color>  <color=red>Error:{1}</color>  <color=magenta>Exception:{2}</color>",
      _warnings, _errors, _exceptions);
}

void LogForDevice::Build() {
  auto canvas = object()->GetOrAdd<Canvas>();
  canvas->sortingOrder = 32000;
  object()->GetOrAdd<Element>()->Fill();
  auto open = Make::Button("LogSwitch", object(), "LOG", Make::Face::WHITE);
  auto corner = open->Get<Element>();
  corner->SetAnchors(0, 1, 0, 1);
  corner->pivot = {0, 1};
  corner->position = {16, -16};
  open->clicked.Add(this, &LogForDevice::OnButtonSwitch);

  auto column = Make::Line("LogWindow", object(), Direction::COLUMN, 12, Sides::All(24));
  _window = column->object();
  _window->Add<Image>()->look = BoxStyle::Flat({250, 250, 252, 240}, 20);
  _window->Get<Element>()->Fill(20, 20, 20, 124);
  auto head = Make::Line("Head", _window, Direction::ROW, 20)->object();
  _counter = Make::Text("Counter", head, CounterText(), {.size = 26});
  _trace = Make::CheckBox("Trace", head, "最新を表示");
  _trace->Set(true);
  Make::Button("Clear", head, "消去", Make::Face::WHITE)->clicked.Add(this, &LogForDevice::ClearLog);
  auto view = Make::Scroll("List", _window, Direction::COLUMN, 0);
  view->Get<Element>()->grow = 2;
  view->content->Get<Flow>()->Destroy();  // the rows are placed one by one
  view->content->fitHeight = false;
  auto row = Make::Text("Row", view->content->object(), "", {.size = 24});
  row->object()->Add<Button>();
  row->raycastTarget = true;
  row->overflow = Overflow::DOTS;
  row->element()->size = {0, 40};
  row->object()->SetActive(false);
  _list = view->object()->Add<RowList>();
  _list->scrollView = view;
  _list->row = row->object();
  _list->spacing = {};
  _list->shown.Add(this, &LogForDevice::ShowRow);
  _detail = Make::Text("Detail", _window, "", {.size = 24, .wrap = true});
  _detail->element()->grow = 1;
  _detail->vertical = VerticalAlign::TOP;
  _window->SetActive(false);
}
void LogForDevice::ShowRow(int index, Ptr<SceneObject> row) {
  auto& entry = _entries[index];
  auto [name, color] = LookOf(entry.Type);
  auto label = row->Get<Label>();
  label->text = Format("{0:HH:mm:ss}  {1}  {2}", entry.Time, name, Replace(entry.Log, "\n", " "));
  label->color = color;
  row->Get<Button>()->OnlyOnClick(this, [this, text = Format("{0:yyyy/MM/dd HH:mm:ss}  {1}\n{2}", entry.Time,
                                                             name, entry.Log)] { _detail->text = text; });
}
void LogForDevice::OnButtonSwitch() {
  _window->SetActive(!_window->active());
  _needsRefresh = true;
}
void LogForDevice::OnUpdate() {
  if (!_window || !_window->active() || !std::exchange(_needsRefresh, false)) return;
  _counter->text = CounterText();
  _window->Get<Element>()->LayOut();  // it may have been shown just now
  _list->SetCount(int(_entries.size()), false);
  if (_trace->isOn() && !_entries.empty()) _list->ScrollTo(int(_entries.size()) - 1, 0);
}

void DebugSystemStats::OnCreate() {
  if (!LogForDevice::Enabled) {
    object()->Destroy();
    return;
  }
  object()->GetOrAdd<Canvas>()->sortingOrder = 32001;
  object()->GetOrAdd<Element>()->Fill();
  _label = Make::Text("Stats", object(), "", {.size = 24, .color = Palette::WHITE, .outline = 3});
  auto corner = _label->element();
  corner->SetAnchors(1, 0, 1, 0);
  corner->pivot = {1, 0};
  corner->position = {-20, 20};
  corner->fitWidth = corner->fitHeight = true;
}
void DebugSystemStats::OnButtonSwitch() {
  Mode = StatsMode((int(Mode) + 1) % 3);
  _label->object()->SetActive(Mode != StatsMode::NONE);
  _left = 0;
}
void DebugSystemStats::OnUpdate() {
  float dt = World::current->unscaledDelta;
  if (dt <= 0 || !_label) return;
  float rate = 1 / dt;
  _min = std::min(_min, rate);
  _max = std::max(_max, rate);
  _sum += rate;
  ++_frames;
  if ((_left -= dt) > 0) return;
  _left = UPDATE_INTERVAL;
  float mean = _sum / float(_frames),
        target = World::current->targetFrameRate < 1 ? 30 : float(World::current->targetFrameRate);
  _text = Format("<color=#{0}>{1:F2} fps ({2:F2}-{3:F2})</color>\n",
                 mean > 0.9f * target   ? "00FF00"
                 : mean > 0.5f * target ? "FFFF00"
                                        : "FF0000",
                 mean, _min, _max);
  auto heap = mallinfo2();
  if (Mode == StatsMode::FULL)
    _text += Format("System Memory : Used {0} MByte / Total {1} MByte", heap.uordblks >> 20,
                    (heap.arena + heap.hblkhd) >> 20);
  else
    _text += Format("{0} / {1} MByte", heap.uordblks >> 20, (heap.arena + heap.hblkhd) >> 20);
  _label->text = _text;
  _sum = _max = 0;
  _min = 1e9f;
  _frames = 0;
}
