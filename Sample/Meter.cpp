#include "Sample/Meter.h"

#include <malloc.h>
#include <sys/resource.h>

#include <ctime>
#include <sstream>

#include "Engine/Ui/Play.h"

using namespace Engine;

namespace Sample {
namespace {
constexpr double MEGABYTE = 1 << 20;

int Length(const Link& ring) {
  int length = 0;
  for (auto* link = ring.next; link != &ring; link = link->next) ++length;
  return length;
}
int TasksBelow(const SceneObject& object) {
  int tasks = Length(object.frames());
  object.EachComponent([&](Component& component) { tasks += Length(component.frames()); });
  for (auto& child : object.children()) tasks += TasksBelow(*child);
  return tasks;
}
}  // namespace

Census Census::Take() {
  const auto heap = mallinfo2();
  Census census{Object::bodies, Length(Frame::unowned), heap.uordblks + heap.hblkhd};
  for (auto& root : World::current->roots) census.tasks += TasksBelow(*root);
  return census;
}

// "NAME < LIMITS"
struct Meter::Line {
  std::string name;
  std::vector<double> limits;
  explicit Line(const std::string& words) : name(words.substr(0, words.find('<'))) {
    std::istringstream in(words.substr(std::min(words.size(), name.size() + 1)));
    for (double limit; in >> limit;) limits.push_back(limit);
    while (name.ends_with(' ')) name.pop_back();
  }
};
Meter::Meter() {
  playCommands["watch"] = [this](const std::string&) {
    _isWatching = true;
    _frames.clear();
  };
  playCommands["times"] = [this](const std::string& words) { PrintTimes(Line(words)); };
  playCommands["lap"] = [this](const std::string& words) { PrintLap(Line(words)); };
  playCommands["census"] = [this](const std::string& words) { Count(Line(words)); };
}
Meter::FrameCost Meter::Now() {
  auto read = [](clockid_t clock) {
    timespec time;
    clock_gettime(clock, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
  };
  return {read(CLOCK_MONOTONIC), read(CLOCK_THREAD_CPUTIME_ID), read(CLOCK_PROCESS_CPUTIME_ID)};
}
void Meter::Step(World& world, float seconds) {
  const FrameCost before = Now();
  world.Step(seconds);
  if (!_isWatching) return;
  Interface::Draw();
  const FrameCost after = Now();
  _frames.push_back({after.byClock - before.byClock, after.own - before.own, after.all - before.all});
}
void Meter::Judge(const Line& line, std::initializer_list<double> values) {
  bool isOver = false;
  for (size_t i = 0; i < std::min(values.size(), line.limits.size()); ++i)
    isOver |= values.begin()[i] > line.limits[i];
  _hasExceeded |= isOver;
  std::puts(isOver ? "  TOO MUCH" : "");
  std::fflush(stdout);  // who watches a long run reads along
}
void Meter::PrintTimes(const Line& line) {
  const auto frames = std::exchange(_frames, {});
  if (frames.empty()) throw PlayError("no frames were watched for " + line.name);
  auto mean = [&](double FrameCost::* kind) {
    double sum = 0;
    for (auto& frame : frames) sum += frame.*kind;
    return sum / double(frames.size());
  };
  auto longest = [&](double FrameCost::* kind) { return std::ranges::max(frames, {}, kind).*kind; };
  std::printf("%-16s %4zu frames, mean %5.1f ms, longest %5.1f ms; main thread %5.1f and %5.1f, all %5.1f",
              line.name.c_str(), frames.size(), mean(&FrameCost::byClock), longest(&FrameCost::byClock),
              mean(&FrameCost::own), longest(&FrameCost::own), mean(&FrameCost::all));
  Judge(line, {longest(&FrameCost::byClock), mean(&FrameCost::byClock)});
}
void Meter::PrintLap(const Line& line) {
  const double last = std::exchange(_lap, Now().byClock), seconds = (_lap - last) / 1e3;
  std::printf("%-24s %5.2f s", line.name.c_str(), seconds);
  Judge(line, {seconds});
}
void Meter::Count(const Line& line) {
  const Census now = Census::Take();
  rusage usage;
  getrusage(RUSAGE_SELF, &usage);
  const double resident = double(usage.ru_maxrss >> 10);
  std::printf("after %.0f min: %d objects, %d tasks, %.0f MB in use, at most %.0f MB resident",
              World::current->now[int(Clock::UNSCALED)] / 60, now.objects, now.tasks,
              double(now.heapBytes) / MEGABYTE, resident);
  Judge(line, {resident});
  if (!_first) _first = now;
  // Idols talk and blink as they like, and other idols have other pictures.
  auto hasGrown = [](double before, double after) { return after > before * 1.05 + 4; };
  if (line.name == "same" && (hasGrown(_first->objects, now.objects) || hasGrown(_first->tasks, now.tasks) ||
                              hasGrown(double(_first->heapBytes), double(now.heapBytes))))
    throw PlayError("more is held than at the first census");
}
}  // namespace Sample
