/*
 * Wires the side buttons to their windows and shows or hides their marks, grayouts and icons.
 * Construct binds each button; a tap then asks ContentLock about the content of that side and
 * opens the window only if it is admitted. Marks and counts all pass through Mark, which asks
 * ContentLock too, so a mark is not lit for a locked side. Entries of _buttons are reached by
 * their Side value, so the list must hold one for each side, in that order, before Construct runs.
 */
#include "Screens/Global/GlobalButtonGroupView.h"

#include "Screens/Bag/BagListScreen.h"
#include "Screens/Chat/ChatManager.h"
#include "Screens/Chat/ChatWindow.h"
#include "Screens/DispatchMission/DispatchMissionTopWindow.h"
#include "Screens/Global/ControlMenu/ControlMenuWindow.h"
#include "Screens/Global/GlobalBadgeUtil.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Mail/MailWindow.h"
#include "Screens/Mission/MissionWindow.h"
#include "Screens/Talk/TalkWindowManager.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GlobalButtonGroupView)
FIELDS_IN(GlobalButtonGroupView, Component, _objLeftUIRoot, _objRightUIRoot, _timeSaleIcon, _buttons,
          _eventRewardUpObjDataList)

static constexpr int MAX_COUNT = 99;

// The table follows the order of Side. TALK is 3 and gives CONTENT_ID_TALK; CHAT is 5, past the
// five entries, and gives NONE. A new side with a lock has to go in before CHAT, here and in the
// enum.
int GlobalButtonGroupView::ContentOf(Side side) {
  using namespace AppConstData::ContentRelease::ContentID;
  static constexpr int CONTENTS[] = {CONTENT_ID_MISSION, CONTENT_ID_MAIL, CONTENT_ID_DISPATCH_MISSION,
                                     CONTENT_ID_TALK, CONTENT_ID_GIFT_PACK};
  return side < std::ssize(CONTENTS) ? CONTENTS[side] : ContentLock::NONE;
}
void GlobalButtonGroupView::Construct() {
  Bind(MISSION, [] { ShowWindow<MissionWindow>({}); });
  Bind(MAIL, [] { ShowWindow<MailWindow>(); });
  Bind(DISPATCH_MISSION, [] { ShowWindow<DispatchMissionTopWindow>(); });
  Bind(TALK, [] { TalkWindowManager::Create(); });
  Bind(SHOP, [] { ScreenFlows::Open(ScreenName::GiftPack).Forget(); });
  Bind(CHAT, [] { ShowWindow<ChatWindow>(); });
  // The continuation works the mark out again, since what is done in the window may change what
  // the rule reads.
  Bind(BAG_ITEM,
       [this] { ShowWindow<BagListScreen>().Then(this, &GlobalButtonGroupView::CheckShowBadgeBagItem); });
  Bind(MENU,
       [this] { ShowWindow<ControlMenuWindow>().Then(this, &GlobalButtonGroupView::SetControlMenuBadge); });
  ChatManager::Inst()->PostUpdateEvent().Add(this, &GlobalButtonGroupView::UpdateChatBadge);
  ShowTimeSaleIcon(false);
}
void GlobalButtonGroupView::Bind(Side side, std::function<void()> open) {
  Mark(side, false);
  // The lock is asked at the tap, not at binding, so a content released later opens without a new
  // Bind.
  _buttons[side].button->OnlyOnClick(this, [side, open = std::move(open)] {
    if (ContentLock::Admit(ContentOf(side))) open();
  });
}
Vector2 GlobalButtonGroupView::PositionOf(Side side) const {
  return _buttons[side].button->Get<Element>()->worldPosition();
}

// A mark refused because of the lock is not remembered: once the content is released, the caller
// has to set it again.
void GlobalButtonGroupView::Mark(Side side, bool on) {
  _buttons[side].attention->SetActive(on && ContentLock::IsOpen(ContentOf(side)));
}
// A count of 0 hides the mark, 5 shows "5", and 120 shows "99".
void GlobalButtonGroupView::Count(Side side, int count) {
  Mark(side, count >= 1);
  _buttons[side].count->text = std::to_string(std::min(count, MAX_COUNT));
}
void GlobalButtonGroupView::SetDispatchMissionBadgeActive(bool on) { Mark(DISPATCH_MISSION, on); }
void GlobalButtonGroupView::UpdateChatBadge() { Mark(CHAT, ChatAPI::Inst().IsNewPost()); }
void GlobalButtonGroupView::SetControlMenuBadge() {
  Mark(MENU, GlobalBadgeUtil::ShouldFriendBadge() || GlobalBadgeUtil::ShouldRankingBadge() ||
                 GlobalBadgeUtil::ShouldEventBadge() || UserData::Inst().IsAchievementBadgeActive);
}
void GlobalButtonGroupView::CheckShowBadgeBagItem() { Mark(BAG_ITEM, GlobalBadgeUtil::ShouldBagItemBadge()); }
void GlobalButtonGroupView::SetEventRewardUpIcon(const Table<MstEventRewardUp>& list) {
  for (auto& icon : _eventRewardUpObjDataList) icon.ShowFor(list);
}
void GlobalButtonGroupView::SetEventRewardUpIcon(const std::vector<MstEventRewardUp>& list) {
  SetEventRewardUpIcon(Table<MstEventRewardUp>::Of(list));
}

// Works both ways: it also takes the grayout off a side whose content has been released since the
// last call.
void GlobalButtonGroupView::CloseLockedContent() {
  for (Side side : LOCKABLE)
    _buttons[side].imageGrayout->object()->SetActive(!ContentLock::IsOpen(ContentOf(side)));
}
// Common must already know the menu here, as the images are handed over through it.
void GlobalButtonGroupView::RegisterContentReleaseLockImageSet() {
  for (Side side : LOCKABLE)
    Common::Inst()->GlobalMenu()->RegisterContentReleaseLockImageSet(
        ContentOf(side), _buttons[side].imageGrayout, _buttons[side].imageLock);
}
