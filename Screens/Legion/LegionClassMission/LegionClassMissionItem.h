// A mission of the player's class, with its progress.
#pragma once
#include "Engine/Engine.h"

struct UserLegionClassMission;

class LegionClassMissionItem : public Engine::Component {
 public:
  HAS_FIELDS
  // `onComplete` gets the mission's type and the place of the button.
  void Set(const UserLegionClassMission& mission, Engine::Action<int, Engine::Vector2> onComplete);

 private:
  Engine::Ptr<Engine::Label> _txtMissionDescription, _txtCurrentMissionCount, _txtUpperLimitMissionCount;
  Engine::Ptr<Engine::Image> _imgGauge;
  Engine::Ptr<Engine::SceneObject> _objGrayout;
  Engine::Ptr<Engine::Button> _btnComplete;
};
