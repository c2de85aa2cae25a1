/*
 * Fills a row from a mission, capping the progress at the goal, so that a count of 12 for a goal
 * of 10 reads 10/10.
 */
#include "Screens/EventScenario/Mission/ChronicleMissionView.h"

#include "Scripts/Common/Reward/RewardListView.h"

using namespace Engine;

FIELDS_IN(ChronicleMissionView, Component, _txt_mission, _txt_gauge, _img_gauge, _trfIconRoot)

void ChronicleMissionView::Show(const ChronicleMission& mission) {
  const int64_t goal = mission.master.clear_condition, done = std::min(goal, mission.count);
  object()->name = Format("Mission{0}", mission.master.mission_id);
  _txt_mission->text = mission.master.detail;
  _txt_gauge->text = Format("{0}/{1}", done, goal);
  // A goal of 0 leaves the gauge empty instead of dividing by zero.
  _img_gauge->fillAmount = goal > 0 ? float(done) / float(goal) : 0;
  _trfIconRoot->Init(mission.gifts, IconSize::MARK);
}
