// The frame over every screen after the title: header, side buttons, footer. No screen owns it; screens slide
// it in or out, and ask it to refresh when the player has changed.
#pragma once
#include "Screens/Global/GlobalButtonGroupView.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Global/GlobalTimeSaleView.h"
#include "Screens/Global/GlobalUserInfoView.h"
#include "Scripts/Common/Common.h"

class APIResult;
class ContentReleaseLockImageSet;
class HomeGlobalMenu;

class GlobalMenu : public Engine::Component {
 public:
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
  void SetActiveUI(bool isActive);
  void SetHelpButton(std::function<void()> onClickAction);
  void HideHelpButton();
  void OnReply(const APIResult& result);  // every successful reply of the server
  void SetMailAttentionActive(bool on) { ButtonGroupView->SetMailAttentionActive(on); }

  // The node over the whole frame: dark while released contents are shown, else an unseen cover against
  // touches.
  Engine::Ptr<Engine::SceneObject> RootUnlockStaging() const { return _objUnlockStaging->object(); }
  void TouchGaurd(bool isActive) { RootUnlockStaging()->SetActive(isActive); }
  void UnlockFadeOut(), UnlockFadeIn();
  void RegisterContentReleaseLockImageSet(int contentID, Engine::Ptr<Engine::Image> grayout,
                                          Engine::Ptr<Engine::Image> lock);

  static Engine::Ptr<GlobalMenu> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  Engine::Tween Dim(int alpha);
  void PlaceUnderTitle(bool isTitleShown);
  Engine::Ptr<Engine::Button> _btnHelp;
  Engine::Ptr<Engine::Image> _objUnlockStaging;
  Engine::Tween _dim;
  std::vector<std::unique_ptr<ContentReleaseLockImageSet>> _lockImageSets;
};
