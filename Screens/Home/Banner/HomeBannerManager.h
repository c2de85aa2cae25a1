// Keeps the banners that the player may see and rolls them round. It lives as long as the menu, and builds
// its carousel anew only when the banners have changed.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Home/Banner/MstHomeBanner.h"

class APIResult;
class PagerSpaceListView;
class ScrollBannerUI;

class HomeBannerManager : public Engine::Component {
 public:
  HAS_FIELDS
  using Banners = std::vector<MstHomeBanner>;
  static constexpr const char* MST_DATA_KEY = "MstHomeBanner";

  void SetResult(const APIResult& reply);
  Engine::Task<> SetupBannerUI();  // once it is shown; a later call takes over
  bool IsEmpty() const { return _mstHomeBanner.empty(); }
  static bool IsOffered(const MstHomeBanner& banner);
  static bool AreSame(const Banners& before, const Banners& now);  // in any order

 private:
  Engine::Task<std::vector<Engine::Picture>> LoadBannerImages(Banners banners, Engine::Token latest);
  void InitBannerUI(Banners banners, std::vector<Engine::Picture> pictures);

  Engine::Ptr<Engine::Element> _bannerSpace;
  Engine::Ptr<Engine::SceneObject> _scrollBannerUITemplate;
  Engine::Ptr<class HomeBannerItem> _itemTemplate;
  Engine::Ptr<PagerSpaceListView> _pagerView;

  Engine::Ptr<ScrollBannerUI> _scrollBannerUI;
  Banners _mstHomeBanner;  // in the order in which they are shown
  bool _isUpdate = false;
  Engine::CancelSource _setup;
};
