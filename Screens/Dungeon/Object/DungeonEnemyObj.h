// Rivals who block a cell until they are beaten, and the catalyst that they leave on it.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonEnemyObj : public DungeonObjectBase {
 public:
  enum class ENEMY_TYPE { NONE, NORMAL, HARD, BOSS, TORCH_NORMAL, TORCH_HARD, TORCH_BOSS };
  static constexpr int CELL_STATE_DROP_CATALIST = 1, CELL_STATE_BATTLE_WIN = 2;

  bool IsStopFront() const override { return true; }
  void OnClick() override;
  void TorchOn();  // shows those who hide in the dark
  void Battle();
  void WinBattle();

 protected:
  void OnInit() override;

 private:
  void PlaceFigure(ENEMY_TYPE type);
  void OpenInfoWindow();
  Engine::Task<> SelectCatalyst();
  Engine::Task<> AcquireCatalyst(int catalystId);

  bool _isHidden = false;
};
