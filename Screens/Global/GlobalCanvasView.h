// What lies over every screen of the main scene: the title bar and the footer with the ways to the main pages.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Engine/Engine.h"

class GlobalPanelTitleView : public Engine::Component {
 public:
  FIELDS(_textTitle, _band)
  ENUM_IN_CLASS(HeaderColorMode, HOME, UNIT, FIELD, TERRITORY, GACHA, BATTLE)
  struct ViewData {
    std::string TitleText;
    GlobalPanelTitleView::HeaderColorMode HeaderColorMode{};
  };
  void Show(ViewData viewData, bool playAnim, bool canHandleTouchGuard);
  void Hide() { object()->SetActive(false); }

 private:
  friend class GlobalCanvasView;
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::Image> _band;
};

class GlobalFooter : public Engine::Component {
 public:
  void SlideOutUI() { object()->SetActive(false); }
};

class GlobalMenu : public Engine::Component {
 public:
  FIELDS(globalFooter, panelTitleView, _objUnlockStaging)
  Engine::Ptr<GlobalFooter> globalFooter;
  Engine::Ptr<GlobalPanelTitleView> panelTitleView;
  void SlideOutUI() { panelTitleView->Hide(); }
  // The dark ground on which released contents are shown.
  Engine::Ptr<Engine::SceneObject> RootUnlockStaging() const { return _objUnlockStaging->object(); }
  void UnlockFadeOut(), UnlockFadeIn();
  void OnReply(const APIResult&) {}  // every successful reply of the server
  void UpdateView() {}               // currencies, player, what is released
  void SetMailAttentionActive(bool) {}

 private:
  friend class GlobalCanvasView;
  Engine::Ptr<Engine::Image> _objUnlockStaging;
};

class GlobalCanvasView : public Engine::Component {
 public:
  FIELDS(_menu)
  Engine::Ptr<GlobalMenu> Menu() const { return _menu; }
  Engine::Ptr<Engine::Canvas> Canvas() const { return Get<Engine::Canvas>(); }
  Engine::Task<> InitAsync() { co_return; }
  static void Build(Engine::Ptr<Engine::SceneObject> root);

 private:
  Engine::Ptr<GlobalMenu> _menu;
};

class GlobalReceiveAnimationCanvas : public Engine::Component {
 public:
  void MoveRewardEndPoint(int) {}  // a currency flies into the header
};
