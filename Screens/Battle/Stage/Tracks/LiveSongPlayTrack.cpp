#include "Screens/Battle/Stage/Tracks/LiveSongPlayTrack.h"

#include "Screens/Battle/Stage/LiveEventManager.h"
#include "Screens/Battle/Stage/LiveSongManager.h"

using namespace Engine;
REGISTER TrackCommander::Kind<LiveSongPlayTrack>("Brackwell.Orrel.EVTL.LiveSongPlayTrack");

void LiveSongPlayTrack::Start(EventTimeline& timeline) {
  IsForceEnable = true;
  BaseLiveEventTrack::Start(timeline);
}
const TrackCommander::Operations& LiveSongPlayTrack::GetOperations() const {
  static const Operations all{Command("Play", &LiveSongPlayTrack::Play, {{"playParam"}}, true)};
  return all;
}
void LiveSongPlayTrack::Play(LiveSongPlayParam playParam) {
  auto song = LiveEvent().SongManager();
  if (!song || song->IsPlaying) return;
  auto live = _liveEvent;
  auto follow = [diff = _diffStartDspClock, live](double playTime) {
    if (live) live->Seek(*diff + playTime);
  };
  song->Play(
      _evDeltaTime,
      [diff = _diffStartDspClock, song, live](double) {
        *diff = song->StartDspClock() - live->StartDspClock();
      },
      follow, follow);
  const bool isPart = playParam.LoopCount != 0 || playParam.LoopStartTime != 0 || playParam.LoopEndTime != 0;
  if (isPart)
    song->SetLoop(playParam.LoopStartTime, playParam.LoopEndTime, playParam.LoopCount);
  else
    song->SetLoop(0, song->Length, 0);
}
