// Base of the pages whose packs come in groups behind banners. The player stays with a group as long as it
// exists.
#pragma once
#include "Screens/GiftPack/Page/GiftPackBanner.h"
#include "Screens/GiftPack/Page/GiftPackCardPage.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Const/GiftPackConst.h"

class Countdown;
class GiftPackBannerTabList;

class GiftPackGroupPage : public GiftPackCardPage {
 public:
  HAS_FIELDS
  void Init() override;

 protected:
  using Groups = std::vector<GiftPackBanner::GiftPackBannerData>;
  virtual GiftPackConst::MenuEnum Menu() const = 0;
  virtual const GiftPackBanner::GiftPackBannerData& FirstOf(const Groups& groups) const {
    return groups.front();
  }

  std::optional<MstGiftPackTab> _shownTab;

 private:
  void OnChangeCategoryTab(const GiftPackBanner::GiftPackBannerData& group);

  Engine::Ptr<GiftPackBannerTabList> bannerList;
  Engine::Ptr<Countdown> _countdown;
};
