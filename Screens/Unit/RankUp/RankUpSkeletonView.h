// The small figure that waits beside a choice of crystals or of a partner.
#pragma once
#include "Engine/Ui/Make.h"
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

 protected:
  Engine::Task<> SetUp(SkeletonDataAsset skeleton, int danceType) override {
    auto shadow = Engine::Make::Node("Shadow", _sdController->object(), {150, 46});
    shadow->object()->Add<Engine::Image>()->address = "Screen/Sugoroku/Texture/fanmeet_shadow.png";
    return SimpleUiSkeletonView::SetUp(std::move(skeleton), danceType);
  }
};
