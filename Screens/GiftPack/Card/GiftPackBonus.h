// Holds the icon of a bonus gift.
#pragma once
#include "Engine/Engine.h"

struct GiftData;
class GiftIcon;

class GiftPackBonus : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GiftData& giftData, float scale);

 private:
  Engine::Ptr<GiftIcon> _giftIcon;
};
