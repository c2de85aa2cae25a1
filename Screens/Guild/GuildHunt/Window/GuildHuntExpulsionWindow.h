// The quick battle: it spends a challenge and repeats the damage of the player's last battle.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GuildHuntExpulsionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int stageId, Engine::Action<> onEnd);

 private:
  Engine::Task<> OnClickExpulsion(int stageId, int64_t damage, Engine::Action<> onEnd);

  Engine::Ptr<Engine::Label> _txt_damage, _txt_bonusAmount;
  Engine::Ptr<Engine::Button> _btn_expulsion;
};
