// The emblem of the player's rank in the qualifying, which gives way to the new one after a battle.
#pragma once
#include "Engine/Engine.h"

class PvpExtraRankIconView : public Engine::Component {
 public:
  HAS_FIELDS
  // It changes before the player's eyes when `before` is another rank.
  Engine::Task<> Show(int rankId, int before);

 private:
  void PlayRankAnim(bool isUp);

  Engine::Ptr<Engine::Image> _icon, _previous;
  Engine::Ptr<Engine::Label> _arrowUp, _arrowDown;
  Engine::CancelSource _latest;
};
