// The shop's page of passes: monthly ones with a daily gift, and continuous ones with effects.
#pragma once
#include "Screens/GiftPack/GiftPackPage.h"

class GiftPackLicenseContinuous;
class GiftPackLicenseMonthly;
class GiftPackSubTabs;

class GiftPackLicenseManager : public GiftPackPage {
 public:
  HAS_FIELDS
  enum GiftPackLicensePage { MONTHLY, CONTINUOUS };

  void Preselect(int page) override { _page = page == CONTINUOUS ? CONTINUOUS : MONTHLY; }
  void Init() override;

 private:
  Engine::Ptr<GiftPackSubTabs> _subTabs;
  Engine::Ptr<GiftPackLicenseMonthly> _monthly;
  Engine::Ptr<GiftPackLicenseContinuous> _continuous;

  GiftPackLicensePage _page = MONTHLY;
};
