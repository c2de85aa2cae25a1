// Plays motions and faces on the idols' figures, chosen by column or by slot.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseStageTeamTrack.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"

class BattleUnit2D;

class UnitMotionTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  void SetMotion(SDMotionParam param);

 private:
  void SetMotionForUnit(BattleUnit2D& unit, const SDMotionParam::SDMotionUnitParam& param) const;
};
