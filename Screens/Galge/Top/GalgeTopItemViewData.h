// One card of the list of stories.
#pragma once
#include <string>

#include "Scripts/Const/GalgeConst.h"

struct GalgeTopItemViewData {
  struct GalgeTopItemLockData {
    std::string LockMesssageStage, LockMesssagePrevGalge;  // the first story has none before it
    bool IsClearStage = false, IsClearPrevGalge = false;
    bool CanPlay() const { return IsClearStage && IsClearPrevGalge; }
  };
  int GalgeId = 0;
  std::string TitleName;
  bool IsPlaying = false;
  GalgeConst::ReceivedStatus ReceivedStatus{};
  int PickUpUnitId = 0;
  std::string Summary;
  GalgeTopItemLockData LockData;
};
