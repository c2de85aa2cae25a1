// One of the rewards that a pass lets the player choose.
#pragma once
#include "Engine/Engine.h"

struct GiftData;
class GiftIcon;

class GiftPackRewardSelectItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GiftData& giftData, Engine::Action<> onClickSelect);
  void SetSelect(bool isSelected) { objCheck->SetActive(isSelected); }

 private:
  Engine::Ptr<GiftIcon> giftIcon;
  Engine::Ptr<Engine::Button> buttonCheck;
  Engine::Ptr<Engine::SceneObject> objCheck;
};
