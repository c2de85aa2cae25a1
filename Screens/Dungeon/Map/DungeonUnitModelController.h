// The small figure of an idol on the map, the player's or one who waits there.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/SDMotionConst.h"

class SimpleUiSkeletonView;

class DungeonUnitModelController : public Engine::Component {
 public:
  HAS_FIELDS
  using Motion = SDUnitMotionFileNameConst::CommonMotionMode;
  static constexpr Motion ANIM_IDLE = Motion::WAIT, ANIM_JOY = Motion::HAPPY, ANIM_DUSH = Motion::RUN,
                          ANIM_TALK = Motion::WAIT;

  Engine::Task<> Init(int unitId);
  void PlayMotion(Motion animID, bool isResetIdleAnim = false);  // with the flag once, else on and on
  void PlayDefaultMotion() { PlayMotion(ANIM_IDLE); }
  void SetFlip(bool isFlipped);
  void Face(int direction);
  void ShowSpeech() { _speech->SetActive(true); }  // she has something to tell

 private:
  Engine::Ptr<SimpleUiSkeletonView> _model;
  Engine::Ptr<Engine::SceneObject> _speech;
  float _modelScale = 1;
};
