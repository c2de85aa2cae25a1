// Points spot lights at idols.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseLiveStageBasicTrack.h"

class LiveStageSpotLightTrack : public LiveStageTrack<StageObjType::SPOT_LIGHT> {
 public:
  const Operations& GetOperations() const override;
  void SetForcus(LiveStageParam::SpotLightFocusParam param);
  void SetAllInOneSpotLight(LiveStageParam::AllInOneSpotLightParam param);

 private:
  // Defined in the .cpp, so only code there can instantiate it; f receives the stage, the
  // formation and one enabled item.
  template <class Param, class F>
  void EachSide(const Param& param, F f) const;
  // Needs no track state: the caller has already chosen the side.
  static void SetFocus(LiveStageController& liveStage, const BattleTeamFormation& formation,
                       ObjGroupID groupID, SpotLightFocusType focusType);
};
