// The band across the map that counts a day down, or announces the day of a live.
#pragma once
#include "Engine/Engine.h"

class GalgeProgressAnim : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char *SHOW_CHANGE_TURN_ANIM_KEY = "IsChangedTurn",
                              *SHOW_CHANGE_REWARD_BATTLE_ANIM_KEY = "ShowRewardChangeBattle",
                              *SHOW_CURRENT_TURN_ANIM_KEY = "IsShowTurn",
                              *SHOW_CURRENT_REWARD_BATTLE_ANIM_KEY = "ShowRewardCurrentBattle";
  struct GalgeProgressAnimData {
    std::string TitleName;
    int BeforeValue = 0, AfterValue = 0;
    std::string RewardBattleTitleName;
  };
  void SetViewData(const GalgeProgressAnimData& data);
  Engine::Task<> PlayProgressAnim(std::string trigger);

 private:
  Engine::Ptr<Engine::Animator> _progressAnim;
  Engine::Ptr<Engine::Label> _titleName, _rewardBattleName, _beforeLimitValueText, _afterLimitValueText;
};
