// Colours and dims the idols' figures.
#pragma once
#include "Screens/Battle/Stage/Objects/LiveStageObj.h"

class LiveStageObjSkeleton : public LiveStageObj<StageObjType::SKELETON> {
 public:
  void Init() override {}
  void OnInitLiveStage() override;
};
