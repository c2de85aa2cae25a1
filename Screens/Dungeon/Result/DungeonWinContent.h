// A dungeon's panel after a win. The map is told where it was won.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Dungeon/Result/DungeonResultContentBase.h"

class DungeonWinContent : public DungeonResultContentBase {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/Dungeon/BattleResult/DungeonBattletWinContent.template";

 protected:
  void SetupOwnParts() override;
  SceneParameters MapParameters() const override;

 private:
  Engine::Ptr<Engine::Label> _rewardTitleText;
  std::string _rewardItemTitleText = "ライブ報酬";
};
