#include "Screens/GiftPack/Card/GiftPackBonus.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(GiftPackBonus)
FIELDS_IN(GiftPackBonus, Component, _giftIcon)

void GiftPackBonus::Init(const GiftData& giftData, float scale) { _giftIcon->Init(giftData, scale); }
