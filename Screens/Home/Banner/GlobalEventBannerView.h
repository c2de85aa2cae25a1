// The corner of the menu in which the home screen's banners roll. The player can fold it away.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

class HomeBannerManager;

class GlobalEventBannerView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> SetBannerUI(APIResult reply);
  void ShowEventBanner(bool isShow) { _rootEventBanner->SetActive(isShow); }

 protected:
  void OnCreate() override;

 private:
  void Fold(bool isFolded);
  void ShowGroups();

  Engine::Ptr<Engine::SceneObject> _rootEventBanner;
  Engine::Ptr<Engine::Button> _openEventMenuButton, _closeEventMenuButton;
  Engine::Ptr<Engine::CanvasGroup> _onEventBannerCanvasView, _offEventBannerCanvasView;
  Engine::Ptr<HomeBannerManager> _homeBannerManager;
  bool _isFolded = false;
};
