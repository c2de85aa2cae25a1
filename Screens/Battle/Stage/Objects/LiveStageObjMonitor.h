// A screen of the stage that shows films; its patterns drive the film.
#pragma once
#include "Screens/Battle/Stage/Objects/LiveStageObj.h"

class LiveStageObjMonitor : public LiveStageObj<StageObjType::MONITOR> {
 public:
  void Init() override;
  void SetMovieName(std::string name) { _movieName = std::move(name); }
  void Play() override { Play(PatternTrigger::SHOW, _playTime, _timeScale); }
  void Play(PatternTrigger trigger, float playTime, float timeScale) override;
  bool IsPlaying = false;

 protected:
  void OnUpdate() override;

 private:
  std::string _movieName, _current;
  float _playTime = 0, _timeScale = 1, _time = 0;
};
