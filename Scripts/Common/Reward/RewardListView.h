// A row of reward icons that is replaced as a whole.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"

class GiftIcon;

class RewardListView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const std::vector<GiftData>& giftDataList, float iconScale);
  void DestroyGiftIcon();

 private:
  Engine::Ptr<Engine::SceneObject> _viewContent;
  std::vector<Engine::Ptr<GiftIcon>> _giftIconList;
};
