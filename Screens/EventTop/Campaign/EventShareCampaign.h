// The campaign that leads to the game's page on social media.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"

class EventShareCampaign : public EventContentsBase {
 public:
  HAS_FIELDS
  void Init() override;
  void SetEventLimitTime() { ShowTimeUntilClose("期限"); }  // the page does not show it by itself

 private:
  Engine::Ptr<Engine::Image> _imageBG;
  Engine::Ptr<Engine::Button> _buttonTwitter;
};
