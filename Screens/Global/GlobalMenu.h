// The frame over every screen after the title: header, side buttons, footer. No screen owns it; screens slide
// it in or out, and ask it to refresh when the player has changed.
#pragma once
#include "Screens/Global/GlobalButtonGroupView.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalKeepGachaView.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Global/GlobalTimeSaleView.h"
#include "Screens/Global/GlobalUserInfoView.h"
#include "Scripts/Common/Common.h"

class APIResult;
class ContentReleaseLockImageSet;
class GlobalClearMissionMessageFactory;
class HomeGlobalMenu;

class GlobalMenu : public Engine::Component {
 public:
  HAS_FIELDS
  GlobalMenu();
  ~GlobalMenu() override;
  Engine::Ptr<GlobalFooter> globalFooter;
  Engine::Ptr<GlobalPanelTitleView> panelTitleView;
  Engine::Ptr<GlobalResourcesView> ResourcesView;
  Engine::Ptr<GlobalUserInfoView> UserInfoView;
  Engine::Ptr<GlobalButtonGroupView> ButtonGroupView;
  Engine::Ptr<GlobalKeepGachaView> KeepGachaView;
  Engine::Ptr<GlobalTimeSaleView> TimeSaleView;
  Engine::Ptr<::HomeGlobalMenu> HomeGlobalMenu;
  Common::LockImageSets DictionaryContentReleaseLockImageSet;  // by content

  Engine::Task<> InitAsync();
  void UpdateView();  // currencies, player, what is released
  void SlideInUI();
  void SlideOutUI() { SetActiveUI(false); }
  void SlideOutWithFooter();        // for screens that need the whole room
  void SetActiveUI(bool isActive);  // all but title bar and footer, which the screens drive themselves
  // The frame as the boards of contents want it: their tab chosen, room at the left, and their page of help.
  void SlideInOverHub(ScreenName hub, std::string infoName);
  void SetHelpButton(std::function<void()> onClickAction);
  void HideHelpButton();
  void OnReply(const APIResult& result);  // every successful reply of the server
  void SetMailAttentionActive(bool on) { ButtonGroupView->SetMailAttentionActive(on); }

  // The node over the whole frame: dark while released contents are shown, else an unseen cover against
  // touches.
  Engine::Ptr<Engine::SceneObject> RootUnlockStaging() const { return _objUnlockStaging->object(); }
  void TouchGaurd(bool isActive) { RootUnlockStaging()->SetActive(isActive); }
  void UnlockFadeOut();
  void UnlockFadeIn();
  void RegisterContentReleaseLockImageSet();  // those of footer and side buttons
  void RegisterContentReleaseLockImageSet(int contentID, Engine::Ptr<Engine::Image> grayout,
                                          Engine::Ptr<Engine::Image> lock);

 private:
  void Subscribe();
  Engine::Tween Dim(int alpha);

  Engine::Ptr<Engine::Button> _btnHelp;
  Engine::Ptr<Engine::SceneObject> _slideTargetRect;  // comes and goes with the counters
  Engine::Ptr<Engine::Image> _objUnlockStaging;
  Engine::Ptr<GlobalClearMissionMessageFactory> _clearMissionMessageFactory;
  Engine::Ptr<Engine::Element> _userInfoPlace;
  float _titleRoom = 0;  // by so much the player's block gives way to the title bar
  Engine::Tween _dim;
  std::map<int, std::unique_ptr<ContentReleaseLockImageSet>> _lockImageSets;
};
