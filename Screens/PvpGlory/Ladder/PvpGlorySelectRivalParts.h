// A row of the ladder: a rival, or the player.
#pragma once
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Screens/PvpGlory/PvpGloryRecords.h"

class PvpRankPlate;

class PvpGlorySelectRivalParts : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const PvpGloryRival& rival, bool canBattle, Engine::Action<> onStartBattle);

 private:
  Engine::Ptr<Engine::Image> _imageBG;
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<Engine::SceneObject> _rootYourself;
  Engine::Ptr<Engine::Button> _buttonBattle;
};
