// What a lap of the own map has brought.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuRewardAroundWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> Create(std::vector<GiftData> giftList, Engine::Token flow);  // until it closes
  void Init(std::vector<GiftData> giftList);

 private:
  Engine::Ptr<Engine::SceneObject> _rootItemIcon;
};
