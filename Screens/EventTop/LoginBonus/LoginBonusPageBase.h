// Base of the pages that show a login bonus as a row of days.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/LoginBonus/LoginBonusCalendar.h"

class LoginBonusRewardItemManager;

class LoginBonusPageBase : public EventContentsBase {
 public:
  HAS_FIELDS
  static constexpr const char* IMAGE_FILE_PASS = "EventScreen/loginbonus/event_top_img_{0}.png";

 protected:
  virtual void SetUI();
  virtual Engine::Task<> ReceiveLoginBonus(int day);

  void ReadCalendar();  // from the screen's reply and the player's data
  // Panels are made once for each day and filled again in place.
  void ShowDays(Engine::Ptr<Engine::SceneObject> container, const LoginBonusCalendar& calendar);

  Engine::Ptr<LoginBonusRewardItemManager> _preLoginBonusItem;
  Engine::Ptr<Engine::Label> _txtDescription;
  Engine::Ptr<Engine::Image> _imgEventTopBanner;
  Engine::Ptr<Engine::SceneObject> _trfContent;
  LoginBonusCalendar _calendar;

 private:
  Engine::Ptr<LoginBonusRewardItemManager> InstantiateItem(int day,
                                                           Engine::Ptr<Engine::SceneObject> container);
  Engine::Task<> OnClickDay(int day);
};
