// The box at the end of a row or a column of panels.
#pragma once
#include "Scripts/Const/EventConst.h"

class RewardBox;

class EventPanelMissionBingoItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(EventTopConst::PanelMisson::Status status, Engine::Action<> onClick);

 private:
  Engine::Ptr<RewardBox> _box;
};
