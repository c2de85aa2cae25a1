// What the player's rank on the ladder has earned, and the button that receives it.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"

class APIResult;

class PvpGloryAutoRewardView : public Engine::Component {
 public:
  HAS_FIELDS
  static int AmountAt(const UserPvpGloryAutoReward& reward, Engine::DateTime now);
  // Who takes no part has no record.
  void Show(const APIResult& record, int autoRewardMax);

 private:
  void UpdateAutoReward(const APIResult& record);
  Engine::Task<> ReceiveAutoReward();

  Engine::Ptr<Engine::SceneObject> _rootItemIcon;
  Engine::Ptr<Engine::Label> _textUserCoinPerHour, _textUserCoin, _textUserCoinMax;
  Engine::Ptr<Engine::Button> _buttonReceiveAutoReward;
};
