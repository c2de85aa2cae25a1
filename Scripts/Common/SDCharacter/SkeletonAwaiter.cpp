/*
 * Turns the notices and cues of a track entry into tasks. WaitFor adds a callback that raises a
 * shared flag and waits for that flag; the start, end and complete waits differ only in the list
 * they pass. WaitTriggeredEvent gathers cues until a batch holds a wanted name.
 */
#include "Scripts/Common/SDCharacter/SkeletonAwaiter.h"

using namespace Engine;

static Task<SDTrackEntry> WaitFor(SDTrackEntry entry, std::vector<FigureEntry::Notice> FigureEntry::* notices,
                                  Token token) {
  auto told = std::make_shared<bool>(false);  // the notice may outlive the wait
  (entry.get()->*notices).push_back([told](FigureEntry&) { *told = true; });
  co_await Until([told] { return *told; }, std::move(token));
  co_return entry;
}

Task<SDTrackEntry> SkeletonAwaiter::WaitStart(SDTrackEntry entry, Token token) {
  return WaitFor(entry, &FigureEntry::started, token);
}
Task<SDTrackEntry> SkeletonAwaiter::WaitEnd(SDTrackEntry entry, Token token) {
  return WaitFor(entry, &FigureEntry::ended, token);
}
Task<SDTrackEntry> SkeletonAwaiter::WaitComplete(SDTrackEntry entry, Token token) {
  return WaitFor(entry, &FigureEntry::completed, token);
}
Task<std::vector<SDAnimationEvent>> SkeletonAwaiter::WaitTriggeredEvent(SDTrackEntry entry,
                                                                        std::vector<std::string> eventNames,
                                                                        Token token) {
  struct Heard {
    std::vector<SDAnimationEvent> events;
    bool on = true;
  };
  auto heard = std::make_shared<Heard>();
  // The cue callback stays on the entry, so on leaving, also by an exception, it is switched off
  // and its events are dropped.
  Finally stop([heard] { *heard = {{}, false}; });
  entry->cue.push_back([heard](FigureEntry&, const SDAnimationEvent& e) {
    if (heard->on) heard->events.push_back(e);
  });
  for (;;) {
    co_await Until([heard] { return !heard->events.empty(); }, token);
    // The batch is taken out whole, so none is judged twice: when waiting for b, [a] is dropped
    // and a later [a, b] is returned entire.
    auto events = std::exchange(heard->events, {});
    for (auto& e : events)
      if (std::ranges::find(eventNames, e.name) != eventNames.end()) co_return events;
  }
}
