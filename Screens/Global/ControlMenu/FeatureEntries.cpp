// The entries of the control menu that open a window or a screen of the game. Only its template names them.
#include "Screens/Achievement/AchievementWindow.h"
#include "Screens/Bag/BagListScreen.h"
#include "Screens/Friend/FriendWindow.h"
#include "Screens/Global/ControlMenu/BaseControlMenuButton.h"
#include "Screens/Global/ControlMenu/ElderBadgeReceiveWindow.h"
#include "Screens/Global/GlobalBadgeUtil.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/HelpWindow.h"
#include "Screens/Home/HomeGlobalMenu.h"
#include "Screens/News/NewsWindow.h"
#include "Screens/Preregister/Window/PreregisterReceiveRewardWindow.h"
#include "Screens/SystemMenu/SystemMenuWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserMusic.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

class NewsControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { ShowWindow<NewsWindow>(Refresh()); }
  bool HasBadge() const override { return UserData::Inst().IsNewsBadgeActive; }
};
COMPONENT(NewsControlMenuButton)

class EventControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { ScreenFlows::Open(ScreenName::EventTop).Forget(); }
  bool HasBadge() const override { return GlobalBadgeUtil::ShouldEventBadge(); }
};
COMPONENT(EventControlMenuButton)

class AchievementControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { ShowWindow<AchievementWindow>(Refresh()); }
  bool HasBadge() const override { return UserData::Inst().IsAchievementBadgeActive; }
};
COMPONENT(AchievementControlMenuButton)

class FriendControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { ShowWindow<FriendWindow>().Then(Refresh()); }
  bool HasBadge() const override { return GlobalBadgeUtil::ShouldFriendBadge(); }
};
COMPONENT(FriendControlMenuButton)

class RankingControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { ScreenFlows::Open(ScreenName::UserRanking).Forget(); }
  int ContentId() const override { return CONTENT_ID_USER_RANKING; }
  bool HasBadge() const override { return GlobalBadgeUtil::ShouldRankingBadge(); }
};
COMPONENT(RankingControlMenuButton)

class BagListControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { ShowWindow<BagListScreen>().Then(Refresh()); }
  bool HasBadge() const override { return GlobalBadgeUtil::ShouldBagItemBadge(); }
};
COMPONENT(BagListControlMenuButton)

class MusicListMenuButton : public BaseControlMenuButton {
  void OnClick() override { ScreenFlows::Open(ScreenName::MusicList).Forget(); }
  int ContentId() const override { return CONTENT_ID_MUSIC_LIST; }
  bool HasBadge() const override {
    return std::ranges::any_of(UserData::Inst().USER_MUSIC_LIST,
                               [](auto& music) { return music->is_new == 1; });
  }
};
COMPONENT(MusicListMenuButton)

class HomeSettingControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { Common::Inst()->GlobalMenu()->HomeGlobalMenu->ShowHomeEditWindow(); }
};
COMPONENT(HomeSettingControlMenuButton)

class SystemControlMenuButton : public BaseControlMenuButton {
 protected:
  void OnClick() override { ShowWindow<SystemMenuWindow>(); }
};
COMPONENT(SystemControlMenuButton)

class AccountLinkControlMenuButton : public SystemControlMenuButton {
  void OnClick() override {
    Log::Write(LogType::ERROR, "Not release AccountLink. open default tab.");
    SystemControlMenuButton::OnClick();
  }
};
COMPONENT(AccountLinkControlMenuButton)

class HelpControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { ShowWindow<HelpWindow>(); }
};
COMPONENT(HelpControlMenuButton)

class ElderBadgeButton : public BaseControlMenuButton {
  void OnClick() override { ShowWindow<ElderBadgeReceiveWindow>().Then(Refresh()); }
  bool IsShown() const override { return UserData::Inst().EnableReceiveElderBadge; }
};
COMPONENT(ElderBadgeButton)

class PreregisterRewardButton : public BaseControlMenuButton {
  void OnClick() override { ShowWindow<PreregisterReceiveRewardWindow>().Then(Refresh()); }
  int ContentId() const override { return CONTENT_ID_PREREGISTER_RECEIVE_REWARD; }
  bool IsShown() const override { return UserData::Inst().HasPreregisterReward; }
};
COMPONENT(PreregisterRewardButton)
