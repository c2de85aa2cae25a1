// The shop's page of time sales.
#pragma once
#include "Screens/GiftPack/GiftPackPage.h"

class GiftPackTimeSalePager;

class GiftPackTimeSaleManager : public GiftPackPage {
 public:
  HAS_FIELDS
  void Init() override;

 private:
  Engine::Ptr<GiftPackTimeSalePager> _pager;
};
