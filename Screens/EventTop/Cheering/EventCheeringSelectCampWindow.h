// Offers the six camps, of which the player is to cheer for one.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EventCheeringSelectCampWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `reply` names the leaders; `onSelectCampEvent` gets the reply to the choice.
  void Init(int eventId, Engine::Action<APIResult> onSelectCampEvent, const APIResult& reply);

 private:
  struct CampButton {
    Engine::Ptr<Engine::Button> button;
    Engine::Ptr<Engine::Image> leader;
    Engine::Ptr<Engine::Label> campName, leaderName;
    FIELDS(button, leader, campName, leaderName)
  };

  std::vector<CampButton> _camps;
};
