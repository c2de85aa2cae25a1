// The side buttons of the frame: the windows of every day, with a mark where something waits.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/ConstPictures.h"

struct MstEventRewardUp;

class GlobalButtonGroupView : public Engine::Component {
 public:
  enum { MISSION, MAIL, DISPATCH_MISSION, TALK, SHOP, CHAT, BAG_ITEM, MENU, BUTTON_COUNT };
  void Construct();
  void ShowGlobalLeftUIButton() { _objLeftUIRoot->SetActive(true); }
  void ShowGlobalRightUIButton() { _objRightUIRoot->SetActive(true); }
  void HideGlobalLeftUIButton() { _objLeftUIRoot->SetActive(false); }
  void HideGlobalRightUIButton() { _objRightUIRoot->SetActive(false); }

  void SetMissionAttentionActive(int receiveCount) { Count(MISSION, receiveCount); }
  void SetTalkAttentionActive(int receiveCount) { Count(TALK, receiveCount); }
  void SetMailAttentionActive(bool on) { Mark(MAIL, on); }
  void SetShopAttentionActive(bool on) { Mark(SHOP, on); }
  void SetDispatchMissionBadgeActive(bool on);
  void SetControlMenuBadge();
  void CloseLockedContent();
  void RegisterContentReleaseLockImageSet();
  void SetEventRewardUpIcon(const std::vector<MstEventRewardUp>& list);
  void ShowTimeSaleIcon(bool isShow) { _timeSaleIcon->SetActive(isShow); }
  Engine::Vector2 MissionUIPosition() const {
    return _buttons[MISSION].button->Get<Engine::Element>()->worldPosition();
  }
  Engine::Ptr<Engine::Element> BagItemPlace() const {
    return _buttons[BAG_ITEM].button->Get<Engine::Element>();
  }

  static Engine::Ptr<GlobalButtonGroupView> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  struct Entry {
    Engine::Ptr<Engine::Button> button;
    Engine::Ptr<Engine::SceneObject> attention;
    Engine::Ptr<Engine::Label> count;
    Engine::Ptr<Engine::Image> imageGrayout, imageLock;
  };
  static bool IsReleased(int button);
  void Open(int button);
  void Mark(int button, bool on) { _buttons[button].attention->SetActive(on && IsReleased(button)); }
  void Count(int button, int count);
  Engine::Ptr<Engine::SceneObject> _objLeftUIRoot, _objRightUIRoot, _timeSaleIcon;
  std::vector<Entry> _buttons;
  std::vector<EventRewardUpConst::EventRewardObjData> _eventRewardUpObjDataList;
};
