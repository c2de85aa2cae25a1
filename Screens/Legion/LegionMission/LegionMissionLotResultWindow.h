// Prizes that have been drawn for the trade shop's lottery.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstLegionMissionRewardLot;

class LegionMissionLotResultWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<MstLegionMissionRewardLot>& sendLotData);

 private:
  Engine::Ptr<Engine::SceneObject> _content;
};
