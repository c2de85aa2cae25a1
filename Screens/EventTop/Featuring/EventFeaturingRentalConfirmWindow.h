// Starts the trial of a featured idol, and shows her as the player now has her.
#pragma once
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GiftIcon;

class EventFeaturingRentalConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `resultAction` gets the reply; `onClick` follows when the player has seen the idol.
  void Init(const MstEventSampleUnit& record, Engine::Action<> onClick,
            Engine::Action<APIResult> resultAction);

 private:
  Engine::Task<> ActivateSampleUnit(MstEventSampleUnit record, Engine::Action<> onClick,
                                    Engine::Action<APIResult> resultAction);

  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Button> _btnClose, _btnExecute;
  bool _isSent = false;
};
