#include "Sample/Meter.h"

#include <malloc.h>
#include <sys/resource.h>

#include <chrono>
#include <numeric>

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

Meter::Meter() {
  playCommands["watch"] = [this](const std::string&) {
    _isWatching = true;
    _milliseconds.clear();
  };
  playCommands["times"] = [this](const std::string& name) { PrintTimes(name); };
  playCommands["lap"] = [this](const std::string& name) {  // by the clock, since the last one
    const auto last = std::exchange(_lap, std::chrono::steady_clock::now());
    std::printf("%-24s %5.2f s\n", name.c_str(), std::chrono::duration<double>(_lap - last).count());
  };
  playCommands["census"] = [this](const std::string& how) { Count(how == "same"); };
}
void Meter::Step(World& world, float seconds) {
  using Watch = std::chrono::steady_clock;
  const auto begun = Watch::now();
  world.Step(seconds);
  if (!_isWatching) return;
  Interface::Draw();
  _milliseconds.push_back(std::chrono::duration<double, std::milli>(Watch::now() - begun).count());
}
void Meter::PrintTimes(const std::string& name) {
  auto times = std::exchange(_milliseconds, {});
  if (times.empty()) throw PlayError("no frames were watched for " + name);
  std::ranges::sort(times);
  std::printf("%-24s %5zu frames, mean %5.1f ms, median %5.1f ms, longest %5.1f ms\n", name.c_str(),
              times.size(), std::reduce(times.begin(), times.end()) / double(times.size()),
              times[times.size() / 2], times.back());
}
void Meter::Count(bool mustBeSame) {
  const Census now = Census::Take();
  rusage usage;
  getrusage(RUSAGE_SELF, &usage);
  std::printf("after %.0f min: %d objects, %d tasks, %.0f MB in use, at most %ld MB resident\n",
              World::current->now[int(Clock::UNSCALED)] / 60, now.objects, now.tasks,
              double(now.heapBytes) / MEGABYTE, usage.ru_maxrss >> 10);
  if (!_first) _first = now;
  // Idols talk and blink as they like, and other idols have other pictures.
  auto hasGrown = [](double before, double after) { return after > before * 1.05 + 4; };
  if (mustBeSame && (hasGrown(_first->objects, now.objects) || hasGrown(_first->tasks, now.tasks) ||
                     hasGrown(double(_first->heapBytes), double(now.heapBytes))))
    throw PlayError("more is held than at the first census");
}
}  // namespace Sample
