// Colours, dims and sets in motion the stage objects of one kind.
#pragma once
#include "Screens/Battle/Stage/Tracks/BaseStageTeamTrack.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"

class BaseLiveStageBasicTrack : public BaseStageTeamTrack {
 public:
  using ObjGroupID = BaseLiveStageObj::ObjGroupID;
  using PatternTrigger = BaseLiveStageObj::PatternTrigger;
  virtual StageObjType Type() const = 0;
  void SetAllInOneItem(LiveStageController& liveStage, const LiveStageParam::AllInOneItemParam& param) const;
  const Operations& GetOperations() const override;
  void SetColor(ObjGroupID groupID, ColorValueParam color, float fadeTime);
  void SetPatternTrigger(ObjGroupID groupID, PatternTrigger trigger, float normalizedTime, float timeScale);
  void SetAnimatorTrigger(ObjGroupID groupID, PatternTrigger trigger, float timeScale);
  void SetLightIntensity(ObjGroupID groupID, float value, float fadeTime);
  void SetAllInOne(LiveStageParam::AllInOneParam param);
};

template <StageObjType type>
class LiveStageTrack : public BaseLiveStageBasicTrack {
 public:
  StageObjType Type() const override { return type; }
};
