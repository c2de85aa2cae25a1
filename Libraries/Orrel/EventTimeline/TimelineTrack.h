// Events in time, performed by one commander.
#pragma once
#include "Libraries/Orrel/EventTimeline/TrackCommander.h"

struct TimelineEvent {
  std::string Method;
  float Time = 0, Length = 0;  // seconds; a length makes it ranged
  std::string LengthText = "長さ";
  EventParameters _eventParams;
  FIELDS(Method, Time, Length, LengthText, _eventParams)

  std::vector<std::any> Parameters;
  bool IsExec = false;  // has fired; of a ranged one: was called at its end

  using ID = std::array<uint64_t, 2>;
  ID UniqueID() const;  // drawn when it is first asked for
  mutable std::optional<ID> _uniqueID;
};

class TimelineTrack {
 public:
  using Event = TimelineEvent;
  std::string _trackCommanderClassName;
  std::vector<Event> _events;
  FIELDS(_trackCommanderClassName, _events)

  void Init(EventTimeline& timeline);
  void Start(EventTimeline& timeline) {
    for (auto& e : _events) e.IsExec = false;
    _trackCommander->Start(timeline);
  }
  void End(EventTimeline& timeline) { _trackCommander->End(timeline); }
  void Execute(double before, double after);
  bool IsEmpty() const { return _events.empty(); }
  bool Enable() const { return _enable; }
  void SetEnable(bool on);
  TrackCommander* Commander() const { return _trackCommander.get(); }

 private:
  std::shared_ptr<TrackCommander> _trackCommander;
  bool _enable = true;
};
