// The shop's page of event packs. It opens on the category that was asked for, else on its most important
// group.
#pragma once
#include "Screens/GiftPack/Page/GiftPackBanner.h"
#include "Screens/GiftPack/Page/GiftPackGroupPage.h"
#include "Scripts/Const/GiftPackConst.h"

class GiftPackEventManager : public GiftPackGroupPage {
 public:
  void Preselect(int category) override;

 protected:
  GiftPackConst::MenuEnum Menu() const override { return GiftPackConst::MenuEnum::INDEX_EVENT; }
  const GiftPackBanner::GiftPackBannerData& FirstOf(const Groups& groups) const override;

 private:
  int _defaultCategory = 0;
};
