// Addresses the player's half of the stage, the enemy's, or both.
#pragma once
#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Screens/Battle/Stage/Tracks/BaseLiveEventTrack.h"

class BattleTeamFormation;

class BaseStageTeamTrack : public BaseLiveEventTrack {
 public:
  ENUM_IN_CLASS(TeamType, PLAYER, ENEMY, BOTH)
  const Operations& GetOperations() const override;
  void SetTeam(TeamType team) { _team = team; }

 protected:
  void EachStage(const std::function<void(LiveStageController&)>& f) const;
  void EachFormation(const std::function<void(BattleTeamFormation&)>& f) const;
  void EachFan(const std::function<void(LiveFanManager&)>& f) const;
  bool Addresses(TeamType team) const { return _team == team || _team == TeamType::BOTH; }
  TeamType _team = TeamType::BOTH;
};
