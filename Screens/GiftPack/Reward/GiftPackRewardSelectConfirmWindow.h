// Asks once more before the chosen reward of a pass becomes binding.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GiftIcon;
struct MstGiftPackRewardSelect;

class GiftPackRewardSelectConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstGiftPackRewardSelect& choice, bool isOpenPremiumPass, Engine::Action<> onOK);

 private:
  Engine::Ptr<Engine::Label> txtDetail;
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Button> btnOk;
};
