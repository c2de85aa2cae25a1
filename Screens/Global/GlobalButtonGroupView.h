// The side buttons of the frame: the windows of every day, with a mark where something waits.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/ConstPictures.h"

// Other code tells this view what waits, by count or by flag, and the view decides whether the
// mark may show. For chat, menu and bag it looks up the state itself when asked to update.
class GlobalButtonGroupView : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct();
  // The left and right groups are switched as a whole; marks set while a group is hidden keep
  // their state and are right when it returns.
  void ShowGlobalLeftUIButton() { _objLeftUIRoot->SetActive(true); }
  void ShowGlobalRightUIButton() { _objRightUIRoot->SetActive(true); }
  void HideGlobalLeftUIButton() { _objLeftUIRoot->SetActive(false); }
  void HideGlobalRightUIButton() { _objRightUIRoot->SetActive(false); }

  // Missions and talks show a number, so their entries need a count label; the sides that only use
  // Mark can do without one.
  void SetMissionAttentionActive(int receiveCount) { Count(MISSION, receiveCount); }
  void SetTalkAttentionActive(int receiveCount) { Count(TALK, receiveCount); }
  void SetMailAttentionActive(bool on) { Mark(MAIL, on); }
  void SetShopAttentionActive(bool on) { Mark(SHOP, on); }
  void SetDispatchMissionBadgeActive(bool on);
  void UpdateChatBadge();
  void SetControlMenuBadge();
  void CheckShowBadgeBagItem();
  void SetEventRewardUpIcon(const Table<MstEventRewardUp>& list);
  void SetEventRewardUpIcon(const std::vector<MstEventRewardUp>& list);
  void ShowTimeSaleIcon(bool isShow) { _timeSaleIcon->SetActive(isShow); }

  void CloseLockedContent();
  void RegisterContentReleaseLockImageSet();
  Engine::Vector2 MissionUIPosition() const { return PositionOf(MISSION); }
  Engine::Vector2 BagItemUIPosition() const { return PositionOf(BAG_ITEM); }

 private:
  // The values index _buttons and the content table of ContentOf, so a change of order must be
  // made in all three.
  enum Side { MISSION, MAIL, DISPATCH_MISSION, TALK, SHOP, CHAT, BAG_ITEM, MENU };
  struct Entry {
    Engine::Ptr<Engine::Button> button;
    Engine::Ptr<Engine::SceneObject> attention;
    Engine::Ptr<Engine::Label> count;
    Engine::Ptr<Engine::Image> imageGrayout, imageLock;  // none where it is never locked
    FIELDS(button, attention, count, imageGrayout, imageLock)
  };
  // The sides whose entries must have both imageGrayout and imageLock, because the lock methods
  // use them without a check.
  static constexpr Side LOCKABLE[] = {DISPATCH_MISSION, TALK, MISSION, MAIL, SHOP};
  static int ContentOf(Side side);
  void Bind(Side side, std::function<void()> open);
  void Mark(Side side, bool on);
  void Count(Side side, int count);
  Engine::Vector2 PositionOf(Side side) const;

  Engine::Ptr<Engine::SceneObject> _objLeftUIRoot, _objRightUIRoot, _timeSaleIcon;
  std::vector<Entry> _buttons;  // by side
  std::vector<EventRewardUpConst::EventRewardObjData> _eventRewardUpObjDataList;
};
