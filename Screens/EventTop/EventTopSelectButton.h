// One tab of the event screen: that of an event, with its banner, or that of the notices.
#pragma once
#include "Scripts/Common/MasterData/MstNotice.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserEvent.h"

class EventTopSelectButton : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* BUTTON_BANNER_FILE_PASS = "Banner/banner_event_top_{0}.png";

  void SetupNoticeButton(const Table<MstNotice>& notices, Engine::Action<> onSelect);
  void SetupEventButton(const UserEventStatus& status, Engine::Action<> onSelect);
  void ReloadItem();  // the badge of an event, from the player's data
  void ReloadNoticeBadge(const Table<MstNotice>& notices);
  void SetBadge(bool on) { _objBadge->SetActive(on); }
  void ShowButtonImage(bool isOn) { _objSelected->SetActive(isOn); }
  int EventID() const { return _eventId; }  // 0 for the notices

 private:
  Engine::Ptr<Engine::Button> _btnSelectContent;
  Engine::Ptr<Engine::SceneObject> _objBadge, _objSelected;
  Engine::Ptr<Engine::Image> _imgBanner;
  int _eventId = 0;
};
