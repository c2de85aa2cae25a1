// Points from the edge of the screen to the player's camp while that is out of sight.
#pragma once
#include "Engine/Engine.h"

class LegionCampArrowView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetArrow(std::optional<Engine::Vector2> campScreenPos);  // none without a camp
  Engine::Event<>& OnClickArrow() const { return _btnCampArrow->clicked; }

 private:
  Engine::Ptr<Engine::Element> _rootArrow, _pointer;
  Engine::Ptr<Engine::Button> _btnCampArrow;
};
