// The ordinary page: its featured idols take turns, and every draw fills the bonus gauge.
#pragma once
#include "Screens/Gacha/Page/GachaPageBase.h"

class GachaTransitionController;

class GachaPageNormal : public GachaPageBase {
 public:
  HAS_FIELDS
  Engine::Task<> Init(Engine::Ptr<GachaSceneManager> gachaSceneManager, int pageID) override;

 private:
  Engine::Ptr<GachaTransitionController> _transitionController;
};

class GachaPageFriendPoint : public GachaPageNormal {};  // the same without a gauge
