// Waits for what a motion tells.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/SDCharacter/SDAnimationControl.h"

struct SkeletonAwaiter {
  static Engine::Task<SDTrackEntry> WaitStart(SDTrackEntry trackEntry, Engine::Token cancellation);
  static Engine::Task<SDTrackEntry> WaitEnd(SDTrackEntry trackEntry, Engine::Token cancellation);
  static Engine::Task<SDTrackEntry> WaitComplete(SDTrackEntry trackEntry, Engine::Token cancellation);
  // All events that came with the first one of these names.
  static Engine::Task<std::vector<SDAnimationEvent>> WaitTriggeredEvent(SDTrackEntry trackEntry,
                                                                        std::vector<std::string> eventNames,
                                                                        Engine::Token cancellation);
};
