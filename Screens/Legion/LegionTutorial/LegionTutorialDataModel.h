// The step of the tour's guided tutorial. While it runs, map and battles are served by its own controller.
#pragma once
#include <optional>

#include "Scripts/Common/MasterData/MstLegionMap.h"

class APIResult;

struct LegionTutorialDataModel {
  using Progress = ConstLegion::Tutorial::Progress;
  std::optional<MstLegionMapStartPosition> TutorialStartPosition;
  Progress TutorialProgress = Progress::END, MaxTutorialProgress = Progress::END;

  bool IsInTutorialProgress() const { return TutorialProgress < Progress::END; }
  void SetResult(const APIResult& reply);
};
