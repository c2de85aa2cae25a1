// Presents the leader of a camp and, after a last question, tells the server that the player cheers for it.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EventCheeringCampConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char *TEXT_DESCRIPTION = "{0}を{1}さんと応援しますか？",
                              *PATH_LEADER_INFO =
                                  "ScreenPrefab/EventTop/EventCheering/Texture/vtuber_info_img{0:D2}.png";
  void Init(int eventId, int campId, const std::string& leaderName,
            Engine::Action<APIResult> onSelectCampEvent);

 private:
  Engine::Task<> SelectCamp(int eventId, int campId, Engine::Action<APIResult> onSelectCampEvent);

  Engine::Ptr<Engine::Image> _imageLeaderInfo;
  Engine::Ptr<Engine::Label> _textDescription;
  Engine::Ptr<Engine::Button> _btnDecision, _btnCancell;
};
