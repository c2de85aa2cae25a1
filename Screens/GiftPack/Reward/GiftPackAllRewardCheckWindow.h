// Shows all that a reward pass has ready, before it is claimed at once.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackAllRewardCheckContents;
class MstGiftPack;

class GiftPackAllRewardCheckWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnGet = Engine::Action<Engine::Action<>>;  // gets what closes the window, which stays until then
  void Init(const MstGiftPack& pass, std::string message, OnGet onGetAction);

 private:
  Engine::Ptr<Engine::Label> textMessage;
  Engine::Ptr<GiftPackAllRewardCheckContents> normalContent, premiumContent;
  Engine::Ptr<Engine::Button> buttonGet;
};
