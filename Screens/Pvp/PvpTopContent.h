// The part of a panel of the arena's hub that says whether its mode is released, and how long its season
// lasts.
#pragma once
#include "Engine/Engine.h"

class PvpTopContent : public Engine::Component {
 public:
  HAS_FIELDS
  // `closeTimeStr` is the season's end, or the words for there being none.
  void Init(bool isReleased, bool isOpened, std::string unlockedStage, std::string closeTimeStr);
  bool IsOpened() const { return _isOpened; }
  static std::string GetCountUpStr(Engine::TimeSpan remaining);

 private:
  Engine::Ptr<Engine::SceneObject> _releasedIndicator;  // shown while it is not released
  Engine::Ptr<Engine::Label> _txtUnlockedStageProgress, _txtCloseTime;
  bool _isOpened = false;
};
