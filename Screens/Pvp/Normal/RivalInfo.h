// The card of a rival of the normal league, with what a win brings and what the challenge costs.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"

class RivalInfo : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const Rival& rival, std::string getPointText, int challengeCount,
            Engine::Action<> moveBattleEvent);

 private:
  Engine::Ptr<Engine::Button> _btnBattle;
  Engine::Ptr<Engine::Label> _txtGetPoint, _txtNum;
  Engine::Ptr<Engine::SceneObject> _imgChallengeTicket;
};
