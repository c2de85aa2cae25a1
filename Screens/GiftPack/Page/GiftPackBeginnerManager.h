// The shop's page of packs for a new account, whose offer ends some time after the account was made.
#pragma once
#include "Screens/GiftPack/Page/GiftPackCardPage.h"

class Countdown;

class GiftPackBeginnerManager : public GiftPackCardPage {
 public:
  HAS_FIELDS
  void Init() override;

 private:
  Engine::Ptr<Countdown> _countdown;
};
