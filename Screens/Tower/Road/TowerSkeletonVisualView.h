// The small figure of the player's favourite idol, who walks the road.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/SDMotionConst.h"

class SimpleUiFadeSkeletonView;

class TowerSkeletonVisualView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Init(int unitId);  // she stays unseen
  void ResetPosition();             // out of the list, to her place on the screen
  void PlayWaitMotion(bool isStageAllClear);
  void PlayClearMotion(bool isStageAllClear);
  Engine::Task<> FadeOut(float duration, Engine::Token token);
  void SetEnable(bool active) { _rawCanvasGroup->alpha = active; }
  Engine::Ptr<Engine::Element> SkeletonTransform() const;

 private:
  using LiveMotionMode = SDUnitMotionFileNameConst::LiveMotionMode;
  std::string WaitMotion(bool isStageAllClear) const;

  Engine::Ptr<Engine::CanvasGroup> _rawCanvasGroup;
  Engine::Ptr<Engine::Element> _originalRootRect;
  Engine::Ptr<SimpleUiFadeSkeletonView> _skeletonView;
  LiveMotionMode _waitNormalMotion = LiveMotionMode::WAIT_1, _waitAllClearMotion = LiveMotionMode::WAIT_1;
  SDUnitMotionFileNameConst::CommonMotionMode _clearStageMotion{};
  Engine::Vector3 _skeletonOffSetPos;
  float _skeletonScaleValue = 3;
  int _danceType = 0;
};
