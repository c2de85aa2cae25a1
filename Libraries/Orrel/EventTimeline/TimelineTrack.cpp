/*
 * Turns the stored events of a track into calls on its commander. Init has to run first, since it
 * creates the commander and decodes the arguments that Execute later passes on. Execute then
 * compares each event with a window of time, both ends included.
 */
#include "Libraries/Orrel/EventTimeline/TimelineTrack.h"

#include "Libraries/Orrel/EventTimeline/EventTimeline.h"

using namespace Engine;

void TimelineTrack::Init(EventTimeline& timeline) {
  auto kind = TrackCommander::Kinds().find(_trackCommanderClassName);
  if (kind == TrackCommander::Kinds().end())
    throw std::invalid_argument("no track commander " + _trackCommanderClassName);
  _trackCommander = kind->second();
  for (auto& e : _events) {
    auto* operation = _trackCommander->GetMethod(e.Method);
    // An unknown method passes here without arguments; the commander's ExecMethod throws once the
    // event is due.
    e.Parameters = operation ? operation->Deserialize(e._eventParams) : std::vector<std::any>();
  }
  _trackCommander->SetTimelineAndTrack(timeline, timeline.GetNumberOfSameTrackType(*this));
}
void TimelineTrack::SetEnable(bool on) {
  if (std::exchange(_enable, on) && !on && _trackCommander) _trackCommander->Reset();
}
void TimelineTrack::Execute(double before, double after) {
  if (!_trackCommander->IsForceEnable && !_enable) return;
  const float end = float(after);
  for (size_t i = 0; i < _events.size(); ++i) {
    Event& e = _events[i];
    if (e.Length > 0) {
      bool due = double(e.Time) <= after && double(e.Time + e.Length) >= before;
      float rate = std::clamp((end - e.Time) / e.Length, 0.f, 1.f);
      if (due) _trackCommander->ExecuteEvent(e, end - e.Time, rate, int(i));
      // Set after the call, so that the commander still sees the state of the previous one.
      // IsAfterEnd relies on this.
      e.IsExec = due && rate >= 1;
    } else if (double(e.Time) < before || double(e.Time) > after) {
      e.IsExec = false;
    } else if (!e.IsExec) {
      // An event at 2 lies in both windows 1.9 to 2 and 2 to 2.1; IsExec lets it fire only in the
      // first.
      _trackCommander->ExecuteEvent(e, end - e.Time, 0, int(i));
      e.IsExec = true;
    }
  }
}

TimelineEvent::ID TimelineEvent::UniqueID() const {
  auto& random = Engine::Random::Shared();
  if (!_uniqueID) _uniqueID = {random.Next(), random.Next()};
  return *_uniqueID;
}
