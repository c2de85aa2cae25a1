#include "Screens/Battle/Stage/Tracks/BaseStageTeamTrack.h"

#include "Screens/Battle/Stage/LiveEventManager.h"
#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"

using namespace Engine;

const TrackCommander::Operations& BaseStageTeamTrack::GetOperations() const {
  static const Operations all{Command("SetTeam", &BaseStageTeamTrack::SetTeam, {{"team"}})};
  return all;
}
void BaseStageTeamTrack::EachStage(const std::function<void(LiveStageController&)>& f) const {
  auto& stage = *LiveEvent().LiveStage;
  if (Addresses(TeamType::PLAYER)) f(stage.PlayerStage);
  if (Addresses(TeamType::ENEMY)) f(stage.EnemyStage);
}
void BaseStageTeamTrack::EachFormation(const std::function<void(BattleTeamFormation&)>& f) const {
  if (auto& team = LiveEvent().PlayerFormation; Addresses(TeamType::PLAYER) && team) f(*team);
  if (auto& team = LiveEvent().EnemyFormation; Addresses(TeamType::ENEMY) && team) f(*team);
}
void BaseStageTeamTrack::EachFan(const std::function<void(LiveFanManager&)>& f) const {
  auto& stage = *LiveEvent().LiveStage;
  if (auto fan = stage.PlayerFan(); Addresses(TeamType::PLAYER) && fan) f(*fan);
  if (auto fan = stage.EnemyFan(); Addresses(TeamType::ENEMY) && fan) f(*fan);
}
