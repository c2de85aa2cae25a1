// The shop's page of featured packs.
#pragma once
#include "Screens/GiftPack/Page/GiftPackCardPage.h"

class GiftPackPickUpManager : public GiftPackCardPage {
 public:
  void Init() override;
};
