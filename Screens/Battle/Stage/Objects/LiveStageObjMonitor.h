// A screen of the stage that shows films; its patterns drive the film. It is two screens in one place, so
// that the old film stays on show while the next is being prepared.
#pragma once
#include "Screens/Battle/Stage/Objects/LiveStageObj.h"

namespace Engine {
class VideoPlayer;
}
class StageScreenRenderer;

class LiveStageObjMonitor : public LiveStageObj<StageObjType::MONITOR> {
 public:
  void Init() override;  // its screens are its first two renderers, each with a video player beside it
  void SetMovieName(std::string name) { _movieName = std::move(name); }
  void Play() override { Play(PatternTrigger::SHOW, _playTime, _timeScale); }
  void Play(PatternTrigger trigger, float playTime, float timeScale) override;
  bool IsPlaying = false;

 protected:
  void OnUpdate() override;

 private:
  struct MonitorInfo {
    Engine::Ptr<Engine::VideoPlayer> VideoPlayer;
    Engine::Ptr<StageScreenRenderer> Screen;
    void Prepare(const std::string& movieName, float playTime);
    void SetOn(bool isOn);
    void Advance(float seconds);
  };
  void OnPrepared();

  MonitorInfo _standbyMonitor, _currentMonitor;
  std::string _movieName;
  float _playTime = 0, _timeScale = 1;
};
