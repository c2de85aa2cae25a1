/*
 * Plays motions and facial expressions on the units of each addressed formation. SetMotion selects
 * units by column, by slot or by both, and passes each one with its item to SetMotionForUnit,
 * which resolves the animation names and hands them to the figure's animation and facial controls.
 */
#include "Screens/Battle/Stage/Tracks/UnitMotionTrack.h"

#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"

using namespace Engine;
REGISTER TrackCommander::Kind<UnitMotionTrack>("Brackwell.Orrel.EVTL.UnitMotionTrack");

template <class E>
static const std::string& NameOf(E value) {
  // Shared fallback for values without a name; being static, it can be returned by reference.
  static const std::string none;
  auto* name = NamesOf(value).Find(int64_t(value));
  return name ? *name : none;
}

const TrackCommander::Operations& UnitMotionTrack::GetOperations() const {
  static const Operations all = With(BaseStageTeamTrack::GetOperations(),
                                     {Command("SetMotion", &UnitMotionTrack::SetMotion, {{"param"}})});
  return all;
}
void UnitMotionTrack::SetMotion(SDMotionParam p) {
  EachFormation([&](auto& team) {
    if (p.ByPosition) {
      // Starts at Right2 and rises by one per item, so Center is column 0 and Left2 column 2.
      int column = -2;
      for (auto* item : {&p.Right2, &p.Right1, &p.Center, &p.Left1, &p.Left2}) {
        if (item->Enabled)
          for (auto& unit : team.TeamUnitList)
            if (unit && unit->Position.Layout.x == column) SetMotionForUnit(*unit, *item);
        ++column;
      }
    }
    if (p.ByUnit) {
      // Raised before each lookup, also for disabled items, so Unit1 is slot 1 and Unit5 slot 5.
      int slot = 0;
      for (auto* item : {&p.Unit1, &p.Unit2, &p.Unit3, &p.Unit4, &p.Unit5})
        if (auto unit = team.FindSlot(++slot); unit && item->Enabled) SetMotionForUnit(*unit, *item);
    }
  });
}
void UnitMotionTrack::SetMotionForUnit(BattleUnit2D& unit, const SDMotionParam::SDMotionUnitParam& p) const {
  auto& figure = *unit.Unit2DGraphic;
  // A figure without a model gets neither motion nor expression.
  if (!figure.SDModel()) return;
  if (auto& m = p.Motion; m.Enabled) {
    // The dance name is looked up with the unit's ID, the raw one from the enum value alone.
    const std::string name = m.UseDanceType
                                 ? SDMotionConst::GetMotionString(m.AnimationName, unit.Unit->Status.UnitId)
                                 : NameOf(m.AnimationNameRaw);
    // A late event begins where it would be by now.
    if (m.IsLoop)
      figure.AnimationControl().PlayLoopAnimation(name, false, true, _evDeltaTime);
    else
      figure.AnimationControl().PlayOneTimeAnimation(name, SDAnimationControl::Priority::DEFAULT, false,
                                                     m.IsHoldEndPose, _evDeltaTime, m.TimeScale, m.Delay);
  }
  // Reached even when the motion is disabled, so an expression can change on its own.
  auto& face = figure.FacialControl();
  if (auto& f = p.FacialUp; f.Enabled)
    face.FacialUpTrackControl.Set(NameOf(f.AnimationName), f.MixDuration, 0, f.IsForce);
  if (auto& f = p.FacialLow; f.Enabled)
    face.FacialLowTrackControl.Set(NameOf(f.AnimationName), f.MixDuration, 0, f.IsForce);
}
