/*
 * Finds operations by name and calls them with decoded arguments. ExecuteEvent first puts the
 * event's rate and identity into shared members, which the operations read. The routines follow
 * that rate live from frame to frame, so they see whatever the latest event has set.
 */
#include "Libraries/Orrel/EventTimeline/TrackCommander.h"

#include "Libraries/Orrel/EventTimeline/AssetParam.h"
#include "Libraries/Orrel/EventTimeline/TimelineTrack.h"

using namespace Engine;

std::map<std::string, TrackCommander::Factory, std::less<>>& TrackCommander::Kinds() {
  // Created on first use, so commanders can register during static initialisation in any order.
  static std::map<std::string, Factory, std::less<>> all;
  return all;
}
TrackCommander::Operations TrackCommander::With(const Operations& base, Operations own) {
  Operations all = base;
  for (auto& o : own) {
    // An operation of the same name replaces the inherited one; otherwise GetMethod would find the
    // base's first.
    std::erase_if(all, [&](auto& b) { return b.Name == o.Name; });
    all.push_back(std::move(o));
  }
  return all;
}
const TrackCommander::Operations& TrackCommander::GetOperations() const {
  static const Operations all{Command("EmptyCommand", &TrackCommander::EmptyCommand, {})};
  return all;
}
const TrackOperation* TrackCommander::GetMethod(const std::string& name) const {
  for (auto& o : GetOperations())
    if (o.Name == name) return &o;
  return nullptr;
}
void TrackCommander::ExecuteEvent(const TimelineEvent& event, float evDeltaTime, float rate, int eventID) {
  _evDeltaTime = evDeltaTime;
  _executeEvent = &event;
  _executeRate = rate;
  _currentEventID = eventID;
  ExecMethod(event);
}
void TrackCommander::ExecMethod(const TimelineEvent& event) {
  if (event.Method == "EmptyCommand") return;
  auto* operation = GetMethod(event.Method);
  if (!operation) throw std::invalid_argument("the track has no operation " + event.Method);
  operation->Call(*this, event.Parameters);
}
bool TrackCommander::IsAfterEnd() const { return _executeRate >= 1 && _executeEvent->IsExec; }

// Takes its arguments by value because it outlives the call. The rate is tested again after each
// wait, as the commander may be gone by then. The last step bypasses the easing, so the action
// ends on exactly 1.
static Routine FollowRate(Ptr<const float> rate, CurveParam easing, std::function<void(float)> action) {
  while (rate && *rate < 1) {
    action(easing.Evaluate(*rate));
    co_await NextFrame();
  }
  if (rate) action(1);
}
Routine TrackCommander::RateCoroutine(CurveParam easing, Step<float> action) {
  return FollowRate({&_executeRate, life()}, std::move(easing), std::move(action));
}
// Easing beyond 0 to 1 is cut off: from 10 to 20, an eased 1.2 gives 20.
Routine TrackCommander::FloatCoroutine(float from, float to, CurveParam easing, Step<float> action) {
  return RateCoroutine(std::move(easing),
                       [=](float e) { action(std::lerp(from, to, std::clamp(e, 0.f, 1.f))); });
}
Routine TrackCommander::VectorCoroutine(Vector3 from, Vector3 to, CurveParam easing, Step<Vector3> action) {
  return RateCoroutine(std::move(easing),
                       [=](float e) { action(e < 1 ? from + (to - from) * std::max(e, 0.f) : to); });
}
// Unlike the vector version, values below 0 are passed on, so the angles may swing back first.
Routine TrackCommander::AngleCoroutine(Vector3 from, Vector3 to, CurveParam easing, Step<Vector3> action) {
  return RateCoroutine(std::move(easing),
                       [=](float e) { action(e < 1 ? EventUtil::LerpAngles(from, to, e) : to); });
}
