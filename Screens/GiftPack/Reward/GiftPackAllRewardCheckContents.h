// The gifts of one track in the window that claims them all.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"

class GiftPackAllRewardCheckContents : public Engine::Component {
 public:
  HAS_FIELDS
  // With nothing left to claim it shows what has been received. A track that is not open is grey.
  void Init(const std::vector<GiftData>& activeGifts, const std::vector<GiftData>& inReceiveGifts,
            bool isPremium, bool isPremiumGift);

 private:
  Engine::Ptr<Engine::SceneObject> objRoot;
};
