// Many rewards that are to be had, or have been received; very many scroll.
#pragma once
#include "Scripts/Common/Window/AcquirableRewardWindowS.h"

class AcquirableRewardWindowL : public AcquirableRewardWindowS {
 public:
  HAS_FIELDS
  static constexpr int LIMIT_GIFT_COUNT_DISPLAYED_NOT_SCROLL = 28;

 protected:
  Engine::Ptr<Engine::SceneObject> RootFor(int giftCount) const override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootGiftScroll;
};
