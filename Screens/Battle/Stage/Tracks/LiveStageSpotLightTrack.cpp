/*
 * Aims spot lights at members of a formation, by slot or by column, or releases them again. Both
 * commands go through EachSide, which pairs each addressed half of the stage with its formation
 * and hands over the enabled items; SetFocus then looks up the unit and updates every light in the
 * item's group. Start must have found a live event manager before a command runs, because
 * LiveEvent throws without one.
 */
#include "Screens/Battle/Stage/Tracks/LiveStageSpotLightTrack.h"

#include "Screens/Battle/Stage/LiveEventManager.h"
#include "Screens/Battle/Stage/Objects/LiveStageObjSpotLight.h"
#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"

using namespace Engine;
REGISTER TrackCommander::Kind<LiveStageSpotLightTrack>("Brackwell.Orrel.EVTL.LiveStageSpotLightTrack");

const TrackCommander::Operations& LiveStageSpotLightTrack::GetOperations() const {
  using T = LiveStageSpotLightTrack;
  static const Operations all =
      With(BaseLiveStageBasicTrack::GetOperations(),
           {Command("SetForcus", &T::SetForcus, {{"param"}}),
            Command("SetAllInOneSpotLight", &T::SetAllInOneSpotLight, {{"param"}})});
  return all;
}
template <class Param, class F>
void LiveStageSpotLightTrack::EachSide(const Param& param, F f) const {
  auto& live = LiveEvent();
  auto side = [&](TeamType team, LiveStageController& stage, const Ptr<BattleTeamFormation>& formation) {
    // A side without a formation is skipped whole, so its items do not change colour or play a
    // trigger either.
    if (Addresses(team) && formation) param.EachEnabled([&](auto& item) { f(stage, *formation, item); });
  };
  side(TeamType::PLAYER, live.LiveStage->PlayerStage, live.PlayerFormation);
  side(TeamType::ENEMY, live.LiveStage->EnemyStage, live.EnemyFormation);
}
void LiveStageSpotLightTrack::SetFocus(LiveStageController& liveStage, const BattleTeamFormation& formation,
                                       ObjGroupID groupID, SpotLightFocusType focusType) {
  constexpr float DURATION = 1;
  const int focus = int(focusType);
  const bool isUnit = focus >= 1 && focus <= 5, isColumn = focus >= 10 && focus <= 14;
  Ptr<BattleUnit2D> unit = isUnit     ? formation.FindSlot(focus)
                           : isColumn ? formation.FindColumn(focus - int(SpotLightFocusType::CENTER))
                                      : Ptr<BattleUnit2D>();
  // An empty slot or column leaves the lights on their present focus; only a value outside both
  // ranges, such as 0, clears it.
  if ((isUnit || isColumn) && !unit) return;
  for (auto& light : liveStage.GetLiveStageObjList<LiveStageObjSpotLight>(StageObjType::SPOT_LIGHT, groupID))
    unit ? light->SetFocusObject(unit->object(), DURATION) : light->ClearFocusObject(DURATION);
}
void LiveStageSpotLightTrack::SetForcus(LiveStageParam::SpotLightFocusParam param) {
  EachSide(param,
           [](auto& stage, auto& team, auto& item) { SetFocus(stage, team, item.GroupID, item.FocusType); });
}
void LiveStageSpotLightTrack::SetAllInOneSpotLight(LiveStageParam::AllInOneSpotLightParam param) {
  EachSide(param, [this](auto& stage, auto& team, auto& item) {
    // When no unit is found only SetFocus returns early; the item's trigger, colour and intensity
    // still follow.
    if (item.EnabledFocus) SetFocus(stage, team, item.GroupID, item.FocusType);
    SetAllInOneItem(stage, item);
  });
}
