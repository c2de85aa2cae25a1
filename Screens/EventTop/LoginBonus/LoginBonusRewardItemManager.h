// One day of a login bonus. A tap receives it when it is due, and else tells what it will bring.
#pragma once
#include "Screens/EventTop/LoginBonus/LoginBonusCalendar.h"
#include "Scripts/Common/GiftData.h"

class LoginBonusRewardItemManager : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(LoginBonusDay day, Engine::Action<int> onClick);
  int Day() const { return _day.record.day; }

 protected:
  void OnUpdate() override;

 private:
  enum class BgType { Reward, Unit, LastReward };
  void SetCommonUI();
  void SetOverrideUI();
  void SetUnitUI(const GiftData& reward);
  void SetRewardUI(const GiftData& reward);
  void SetBg(BgType bgType);
  void OpenDetail() const;

  Engine::Ptr<Engine::Image> _imgBg, _imgGrayout, _imgCanGetEffect, _imgRank, _imgUnit, _imgReward;
  Engine::Ptr<Engine::Label> _txtDay, _txtUnitDressName, _txtCharaName, _txtRewardName, _txtRewardAmount;
  Engine::Ptr<Engine::SceneObject> _objBadge, _rootUnit, _rootReward;
  Engine::Ptr<Engine::Button> _btnSelf;

  LoginBonusDay _day;
  bool _canGetReward = false;
  float _time = 0;
};
