/*
 * Lays out one stand for each step of a unit's potential at the step's own coordinates and joins
 * neighbours with roads; it can then scroll to a level, mark the next one, play its effect or show
 * its tooltip. SetupField comes first, since it fills the steps and stands that the other methods
 * look up. Levels count from 1 and indexes from 0.
 */
#include "Screens/UnitPotential/UnitPotentialField.h"

#include "Screens/UnitPotential/UnitPotentialDetailPartsOnlyText.h"
#include "Screens/UnitPotential/UnitPotentialStand.h"
#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

FIELDS_IN(UnitPotentialField, Component, _scrollView, _way, _roadTemplate, _standTemplate, _tooltip)

static constexpr float MOVE_SECONDS = .25f;

static Vector2 PlaceOf(const MstUnitPotential& step) { return {float(step.x), float(step.y)}; }

void UnitPotentialField::SetupField(const UserUnit& unit) {
  _unitId = unit.unit_id;
  _steps = UnitPotentialUtil::StepsOf(int(unit.JobId()));
  for (size_t i = 0; i < _steps.size(); ++i) {
    auto& step = _steps[i];
    _standYMax = std::max(_standYMax, float(step.y));
    auto stand = _standList.emplace_back(CopyView(_standTemplate));
    stand->Get<Element>()->position = PlaceOf(step);
    stand->Init(_unitId, step, unit.potential_level() >= step.potential_level,
                {this, [this, level = step.potential_level] { ToggleToolChip(level); }});
    if (i > 0) AddRoad(PlaceOf(_steps[i - 1]), PlaceOf(step));
  }
  _way->wish.y = _standYMax;
  _scrollView->Get<Element>()->LayOut();
}
void UnitPotentialField::AddRoad(Vector2 from, Vector2 to) {
  const Vector2 way = to - from;
  auto road = CopyView(_roadTemplate);
  // Centre, angle and length of the line between the two stands: from (0, 0) to (30, 40) the road
  // sits at (15, 20), is turned by about 53 degrees and is 50 long.
  road->position = (from + to) * .5f;
  road->rotation = std::atan2(way.y, way.x) / DEGREE;
  road->size.x = std::hypot(way.x, way.y);
}
size_t UnitPotentialField::IndexOf(int level) const {
  // With 10 steps, level 0 gives index 0 and level 11 gives 9, so asking for the level after the
  // last lands on the last stand. There must be at least one step, or the upper bound falls below
  // the lower.
  return size_t(std::clamp(level, 1, int(_steps.size())) - 1);
}

Task<> UnitPotentialField::MoveFieldToCurrentLevel(int targetLevel) {
  if (_standYMax <= 0) co_return;
  _scrollView->StopMovement();
  _move.Kill();
  _move = Animate(this, _scrollView->verticalNormalizedPosition(),
                  float(_steps[IndexOf(targetLevel)].y) / _standYMax, MOVE_SECONDS,
                  [this](float place) { _scrollView->SetVerticalNormalizedPosition(place); });
  co_await _move.SetEase(Ease::IN_OUT_CUBIC).With(token());
}
void UnitPotentialField::UpdateStandNext(int potentialLevel) {
  // The stand at index n is level n + 1, so the unit's current level is itself the index of the
  // next stand; past the last stand none matches.
  for (int i = 0; auto& stand : _standList) stand->SetNextActive(i++ == potentialLevel);
}
Task<> UnitPotentialField::PlayLevelUpEffect(int potentialLevel) {
  if (!_standList.empty()) co_await _standList[IndexOf(potentialLevel)]->PlayLevelUpEffect();
}

void UnitPotentialField::ShowToolChip(int potentialLevel) {
  if (_steps.empty()) return;
  auto& step = _steps[IndexOf(potentialLevel)];
  _currentTooltipLevel = step.potential_level;
  const int aside = step.x < ToolTipLeftParam ? ToolTipXGap : -ToolTipXGap;
  _tooltip->Get<Element>()->position = PlaceOf(step) + Vector2{float(aside), 0};
  _tooltip->SetUI(_unitId, step);
  _tooltip->object()->SetActive(true);
}
void UnitPotentialField::ToggleToolChip(int potentialLevel) {
  if (potentialLevel != _currentTooltipLevel) return ShowToolChip(potentialLevel);
  // 0 means that no tooltip is open, so the next tap on the same stand shows it again.
  _currentTooltipLevel = 0;
  _tooltip->object()->SetActive(false);
}
