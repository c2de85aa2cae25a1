// Rewards that did not fit and wait in the mail box. `ShowRewards` shows it.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class RewardSendMailBoxWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<GiftData>& sendGiftDataList);

 private:
  Engine::Ptr<Engine::SceneObject> _content;
};
