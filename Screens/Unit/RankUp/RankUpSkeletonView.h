// The small figure that waits beside a choice of crystals or of a partner.
#pragma once
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Const/SDMotionConst.h"

class RankUpSkeletonView : public SimpleUiSkeletonView {
 public:
  Engine::Task<> Show(int unitId, bool inverseModel, std::string loopAnimName,
                      std::string oneShotAnimName = "") {
    co_await SimpleUiSkeletonView::Show(unitId, std::move(loopAnimName), std::move(oneShotAnimName));
    SetFlip(!inverseModel);
  }
  void ShowWaiting(int unitId, bool inverseModel) {
    using namespace SDUnitMotionFileNameConst;
    Show(unitId, inverseModel, GetMotionName(LiveMotionMode::WAIT_1)).Forget();
  }
};
