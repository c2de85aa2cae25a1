// What the dorm gives: the lessons' bonuses from its missions, and those of owned interiors.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class HotelInteriorBonusContent;
class HotelMissionBonusContent;
class ToggleTab;

class HotelBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<ToggleTab> _typeTabs;
  Engine::Ptr<Engine::SceneObject> _missionBuffView, _interiorBuffView, _rootMissionBuffNothing,
      _rootInteriorBuffNothing;
  Engine::Ptr<HotelMissionBonusContent> _missionRowOrigin;
  Engine::Ptr<HotelInteriorBonusContent> _interiorRowOrigin;
  Engine::Ptr<Engine::Button> _btnClose;
};
