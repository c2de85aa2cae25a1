// A trial idol together with what is open to this player around her.
#pragma once
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MstEventTop.h"

// Joins an idol's master data with flags about this player, all of them read as fields of one
// record. The methods combine those flags into what a screen asks for: whether the idol's time has
// run out by the server's clock, and which badges to light.
struct MstEventSampleUnit_Extension : MstEventSampleUnit {
  enum class UIType { Default, Pascue };

  bool is_open_sample_dungeon = false, is_clear_sample_dungeon = false;
  bool is_open_sample_unit = false, is_rental_sample_unit = false;
  bool is_open_gacha = false;
  bool is_open_reward = false, is_all_reward_received = false, is_reward_receive = false;
  Engine::DateTime user_rental_end_time;
  // Kept as a plain number; UiType() turns everything but the value of Pascue into Default.
  int ui_type = 0;
  FIELDS_OF(MstEventSampleUnit, is_open_sample_dungeon, is_clear_sample_dungeon, is_open_sample_unit,
            is_rental_sample_unit, is_open_gacha, is_open_reward, is_all_reward_received, is_reward_receive,
            user_rental_end_time, ui_type)

  UIType UiType() const { return ui_type == int(UIType::Pascue) ? UIType::Pascue : UIType::Default; }
  bool IsEnded() const { return ServerTimeKeeper::Inst().IsCheckOver(limit_time); }
  // Needs all three flags, so the badge goes out once every reward has been received.
  bool RewardBadgeActive() const { return is_open_reward && !is_all_reward_received && is_reward_receive; }
  bool SampleDungeonBadgeActive() const { return is_open_sample_dungeon && !is_clear_sample_dungeon; }
};
