// A strip of banners, of which one is marked.
#pragma once
#include "Engine/Engine.h"

class GiftPackBanner;
struct MstGiftPackTab;

class GiftPackBannerTabList : public Engine::Component {
 public:
  HAS_FIELDS
  void CleanBanner();
  void CreateBanner(const MstGiftPackTab& tab, Engine::Action<> onSelect);
  void SetSelectMarker(int groupId);

 private:
  Engine::Ptr<GiftPackBanner> _bannerTemplate;

  Engine::Map<int, Engine::Ptr<GiftPackBanner>> _banners;  // by group
};
