/*
 * Keeps up to five small views per cell, and creates or destroys them as the cell's state changes.
 * Init must come first, for it fixes the pixel scale at which Place lays views out; from then on
 * Follow moves and scales this component's own element instead of the single views. Refresh walks
 * the store's cells and Show brings each kind of view in line, with _cellOverlayObjectDict
 * remembering what exists. The ground effect is not remembered there, while the energy animation
 * reads the remembered badges.
 */
#include "Screens/Legion/LegionMap/LegionCellOverlays.h"

#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionBattle/LegionEnemies.h"
#include "Screens/Legion/LegionMap/LegionCameraController.h"
#include "Screens/Legion/LegionMap/LegionGrid.h"
#include "Screens/Legion/LegionMap/LegionTileMapManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/Countdown.h"

using namespace Engine;

FIELDS_IN(CellOverlayLegionBossHealTime, Component, _txtHealTime)
FIELDS_IN(CellOverlayLegionBossHpGauge, Component, icon, _objRootIconGrayout, _objRootBossInfo,
          _objRootImgSuccess, _imgBossScoreGauge, _txtGuardEnemyCount, _txtBossLevel)
FIELDS_IN(LegionCellOverlays, Component, _cellOverlayTemplate, _objOccupancyGroundEffectTemplate)
COMPONENT(CellOverlayLegionBossHealTime)
COMPONENT(CellOverlayLegionBossHpGauge)

void CellOverlayLegionBossHealTime::Set(const LegionCell& cell) {
  CountDown(_txtHealTime, LegionEnemies::HealTimeAt(cell).value_or(DateTime()));
}

void CellOverlayLegionBossHpGauge::Set(const LegionBossMapViewData& boss, bool isDefeat) {
  icon->Set(boss.boss_id, boss.rank, boss.level);
  icon->SetRankStageFrame(boss.rank);
  icon->TxtUnitLevel()->object()->SetActive(false);
  // A score of 30 out of 120 fills 0.25; a full score of 0 leaves the gauge empty instead of
  // dividing by it.
  _imgBossScoreGauge->fillAmount =
      boss.full_score > 0 ? float(double(boss.score) / double(boss.full_score)) : 0;
  _txtGuardEnemyCount->text = std::to_string(boss.GetRemainGuardEnemyCount());
  _txtBossLevel->text = std::to_string(boss.level);
  _objRootBossInfo->SetActive(!isDefeat);
  _objRootImgSuccess->SetActive(isDefeat);
  _objRootIconGrayout->SetActive(boss.score >= boss.full_score);
}

// ---------------------------------------------------------------- all of them
void LegionCellOverlays::Init(Ptr<LegionCameraController> camera) {
  _camera = camera;
  // Taking the zoom out again gives the scale at ratio 1: 45 pixels per unit at ratio 1.5 make 30.
  // Before this is set it is 0, and Place would put views at the origin.
  _pixelsPerUnit = camera->PixelsPerUnit() / camera->OrthographicRatio.value();
  camera->OnCameraMove.Add(this, &LegionCellOverlays::Follow);
  camera->OrthographicRatio.Watch(this, [this](float) { Follow(); });
}
void LegionCellOverlays::Follow() {
  const float ratio = _camera->OrthographicRatio.value();
  // The layer shifts against the camera. A cell at c lands at (c - position) * PixelsPerUnit,
  // because its stored place grows by the ratio.
  const Vector2 shift = _camera->Position() * -_camera->PixelsPerUnit();
  Get<Element>()->position = {std::round(shift.x), std::round(shift.y)};
  Get<Element>()->scale = {ratio, ratio};
}
LegionCellOverlays::View LegionCellOverlays::Place(View pattern, LegionCellPos position) const {
  const Vector2 place = LegionGrid::CellCenter(position.x, position.y) * _pixelsPerUnit;
  View view = pattern->Clone(pattern->parent());
  view->Get<Element>()->position = {std::round(place.x), std::round(place.y)};
  view->SetActive(true);
  return view;
}
LegionCellOverlays::View LegionCellOverlays::Show(View CellOverlayContainer::* kind, const LegionCell& cell,
                                                  bool isShown) {
  View& view = _cellOverlayObjectDict[cell.GetHashCode()].*kind;
  if (isShown && !view) view = Place(_cellOverlayTemplate.*kind, {cell.x, cell.y});
  // The entry is not cleared by hand: a Ptr to a destroyed object has to test as empty, both for
  // the callers and for a later Show.
  if (!isShown && view) view->Destroy();
  return view;
}
// A status is never taken from a cell, so a cell without one has no views unless it is a boss's.
void LegionCellOverlays::Refresh() {
  for (auto& [key, cell] : LegionAPI::Inst()->LegionCellDict)
    if (cell.legionMapStatus || cell.isBoss) UpdateCellOverlayContainer(cell);
}
void LegionCellOverlays::UpdateCellOverlayContainer(const LegionCell& cell) {
  using Container = CellOverlayContainer;
  const auto store = LegionAPI::Inst();
  Show(&Container::battleIcon, cell, cell.isLocked());

  auto* object = store->FindObject(cell);
  // A defeated boss that can return shows the countdown in place of the gauge; one that cannot
  // keeps the gauge, with its success mark.
  const bool isReviving = cell.isBoss && cell.isBossDefeat() && object && object->IsRevivable();
  if (auto view = Show(&Container::bossHealTime, cell, isReviving))
    view->Get<CellOverlayLegionBossHealTime>()->Set(cell);

  auto& bosses = store->LegionBossMapViewDataList;
  auto boss = std::ranges::find_if(bosses, [&](auto& each) { return each.x == cell.x && each.y == cell.y; });
  if (auto view = Show(&Container::bossHpGauge, cell, cell.isBoss && boss != bosses.end() && !isReviving))
    view->Get<CellOverlayLegionBossHpGauge>()->Set(*boss, cell.isBossDefeat());

  // Full alpha is set again because PlayCollectEnergyAnimation fades the badge out without
  // removing it.
  if (auto view =
          Show(&Container::energy, cell, cell.legionMapStatus && cell.legionMapStatus->CanCollectEnergy()))
    view->Get<CanvasGroup>()->alpha = 1;

  // A camp whose owner is not among the members gets no name.
  auto* member = cell.isCamp() ? store->LegionMemberDict.Find(cell.userID()) : nullptr;
  if (auto view = Show(&Container::campName, cell, member)) view->GetInChildren<Label>()->text = member->name;
}

// ---------------------------------------------------------------- effects
void LegionCellOverlays::PlayOccupancyEffect(LegionCellPos position) {
  constexpr float LIFE_TIME = 2;
  Place(_objOccupancyGroundEffectTemplate, position)->Destroy(LIFE_TIME);
}
Task<> LegionCellOverlays::PlayCollectEnergyAnimation(Vector2 buttonPos) {
  constexpr float FADE_TIME = .5f;
  std::vector<Task<>> flights;
  for (auto& [key, views] : _cellOverlayObjectDict) {
    if (!views.energy) continue;
    const auto badge = views.energy->Get<CanvasGroup>();
    // The fade is not awaited; the task waits for the flights, which last longer (1.2 against
    // 0.5).
    Animate(badge.get(), 1.f, 0.f, FADE_TIME, [badge](float alpha) {
      badge->alpha = alpha;
    }).SetEase(Ease::IN_QUAD);
    flights.push_back(Ended(CreateTrailEffect(views.energy->Get<Element>()->worldPosition(), buttonPos)));
  }
  return WhenAll(std::move(flights), token());
}
Tween LegionCellOverlays::CreateTrailEffect(Vector2 startPos, Vector2 endPos) {
  constexpr float FLIGHT_TIME = 1.2f, BEND_AT = .667f, MOST_BEND = 162;  // pixels
  constexpr float MOST_SHRUNK = .2f;  // many end at one place, and would hide it
  constexpr int SORTING_ORDER = 2001;
  const auto trail =
      Common::Inst()->GlobalReceiveAnimationCanvas->CreateTrailEffect(startPos, 0, SORTING_ORDER);
  const auto element = trail->Get<Element>();
  Animate(trail.get(), element->scale, element->scale * MOST_SHRUNK, FLIGHT_TIME,
          [element](Vector2 scale) { element->scale = scale; });
  const Vector2 way = endPos - startPos;
  // Unit vector across the path: (300, 400) has length 500 and gives (-0.8, 0.6). The lower limit
  // of 1 keeps a path of no length from dividing by 0.
  const Vector2 aside = Vector2{-way.y, way.x} * (1 / std::max(Length(way), 1.f));
  // The path bends two thirds of the way along, by a random sideways offset of up to 162 pixels,
  // so that trails spread out.
  const Vector2 bend = startPos + way * BEND_AT + aside * Random::Shared().Range(-MOST_BEND, MOST_BEND);
  return AnimatePath(trail.get(), {{startPos.x, startPos.y}, {bend.x, bend.y}, {endPos.x, endPos.y}},
                     FLIGHT_TIME, [element](Vector3 at) { element->SetWorldPosition({at.x, at.y}); })
      .SetEase(Ease::OUT_CUBIC)
      .OnComplete([trail] { trail->Destroy(); });
}
