// Takes the place of a timeline editor on the editor's stage: it only plays and stops the song's timeline.
#include "Screens/Battle/Stage/BattleStageDirector.h"
#include "Screens/Debug/StageEventEditSceneManager.h"

using namespace Engine;

class TimelinePreview : public Component {
 public:
  FIELDS(_host)

 protected:
  void OnCreate() override {
    _host->OnRequestOpenEditorMenu = {this, [this] { _playing ? Stop() : Play(); }};
  }
  void OnUpdate() override {
    if (!_host->IsInited) _playing = nullptr;
    if (_playing) _playing->Execute(_host->GetDspClockDeltaTime());
  }

 private:
  void Play() {
    const auto live = _host->StageDirector()->LiveEvent();
    _playing = live->SongEvtl();
    _host->OnEventTimelineRefresh(_playing,
                                  Format("song_{0:D6}_{1:D3}_evtl", live->Song.SongId, _host->SongBpm()));
    _host->OnEventTimelinePlayingModeChanged(true);
    _playing->Start();
  }
  void Stop() {
    std::exchange(_playing, nullptr)->End(true);
    _host->OnEventTimelinePlayingModeChanged(false);
  }

  Ptr<StageEventEditSceneManager> _host;
  std::shared_ptr<EventTimeline> _playing;
};
COMPONENT(TimelinePreview)
