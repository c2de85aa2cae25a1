// The beginner event's next mission in one line, with its reward and the way to the event's page.
#pragma once
#include "Engine/Engine.h"

class APIResult;
class GiftIcon;

class HomeEventBeginnerInfo : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const APIResult& info);  // hides it when there is no event
  static std::string Shortened(const std::string& text);

 private:
  Engine::Task<> SendToEventScene(int eventId, int tabDay);

  Engine::Ptr<Engine::Label> _textInfo;
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Button> _btnMissionInfo, _btnReward;
};
