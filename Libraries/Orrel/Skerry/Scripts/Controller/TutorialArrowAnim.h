// The arrow with which a tutorial points at its parent.
#pragma once
#include "Engine/Engine.h"

class TutorialArrowAnim : public Engine::Component {
 public:
  HAS_FIELDS
  // It stands `offsetX` away from the middle of its parent, in the direction of the angle: 90 is above it.
  void SetPosAndAngle(float offsetX, float angle);

 protected:
  void OnStart() override;

 private:
  Engine::Ptr<Engine::Element> _rtOffset, _rtArrow;
};
