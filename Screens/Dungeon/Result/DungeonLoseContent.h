// A dungeon's panel after a loss: back to the map, or to the screens where the player can grow stronger.
#pragma once
#include "Screens/Dungeon/Result/DungeonResultContentBase.h"

class DungeonLoseContent : public DungeonResultContentBase {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/Dungeon/BattleResult/DungeonBattletLoseContent.template";

 protected:
  void SetupOwnParts() override;

 private:
  Engine::Ptr<Engine::Button> _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop;
};
