#include "Screens/Battle/Stage/Tracks/LiveControlTrack.h"

#include "Screens/Battle/Stage/LiveEventManager.h"

using namespace Engine;
REGISTER TrackCommander::Kind<LiveControlTrack>("Brackwell.Orrel.EVTL.LiveControlTrack");

void LiveControlTrack::Start(EventTimeline& timeline) {
  BaseLiveEventTrack::Start(timeline);
  _isCalledBattleStart = false;  // the song begins anew, and with it the wait for the cue
}
const TrackCommander::Operations& LiveControlTrack::GetOperations() const {
  using T = LiveControlTrack;
  static const Operations all{Command("CallBattleStart", &T::CallBattleStart, {}),
                              Command("PlayExSkillEffect", &T::PlayExSkillEffect, {{"slotId"}}),
                              Command("RecordMovie", &T::RecordMovie,
                                      {{"fileName"}, {"bitRate"}, {"isAudio"}, {"isRecording"}}, true)};
  return all;
}
void LiveControlTrack::CallBattleStart() {
  if (_isCalledBattleStart) return;
  if (auto& request = LiveEvent().OnReceiveBattleStartRequest) request();
  _isCalledBattleStart = true;
}
