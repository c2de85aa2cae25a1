// The name card of an opponent, in one of five looks.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/LabyrinthConst.h"

class LabyrinthEnemyDetailsWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(LabyrinthConst::EnemyInfoType infoType, const std::string& charName, int level,
            const std::string& camp, const std::string& mainRole);

 private:
  std::vector<Engine::Ptr<Engine::Label>> _labyrinthEnemyDetails;
};
