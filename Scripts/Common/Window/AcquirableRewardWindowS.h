// A few rewards that are to be had, or have been received.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class AcquirableRewardWindowS : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<GiftData>& giftDataList, std::string title, bool isReceived);

 protected:
  virtual Engine::Ptr<Engine::SceneObject> RootFor([[maybe_unused]] int giftCount) const { return _rootGift; }

 private:
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::SceneObject> _rootGift;
  Engine::Ptr<Engine::Button> _btnClose;
};
