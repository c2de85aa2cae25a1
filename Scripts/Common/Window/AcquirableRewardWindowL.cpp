#include "Scripts/Common/Window/AcquirableRewardWindowL.h"

using namespace Engine;

COMPONENT(AcquirableRewardWindowL)
FIELDS_IN(AcquirableRewardWindowL, AcquirableRewardWindowS, _rootGiftScroll)

Ptr<SceneObject> AcquirableRewardWindowL::RootFor(int giftCount) const {
  return giftCount < LIMIT_GIFT_COUNT_DISPLAYED_NOT_SCROLL ? AcquirableRewardWindowS::RootFor(giftCount)
                                                           : _rootGiftScroll;
}
