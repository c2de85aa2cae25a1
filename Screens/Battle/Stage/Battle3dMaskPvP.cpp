/*
 * Swaps the team on show behind a moving curtain. SetPvPMask only notes the new team and restarts
 * the clock; OnUpdate advances it and calls ShowTeam once half the time is over, while Draw places
 * the stripes by the same clock. DisplayTeam therefore names the new team before the stage shows
 * it.
 */
#include "Screens/Battle/Stage/Battle3dMaskPvP.h"

#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Screens/Battle/Stage/StagePictures.h"
#include "Screens/Battle/Stage/Unit/BattleUnitSDGraphicController.h"

using namespace Engine;
COMPONENT(Battle3dMaskPvP)

void Battle3dMaskPvP::Init(Ptr<LiveStageManager> stage) {
  _stage = stage;
  _displayTeam = TeamType::PLAYER;
  // Equal times count as idle, so the first team appears without a curtain.
  _time = _duration = 0;
  ShowTeam();
}
void Battle3dMaskPvP::ShowTeam() {
  _isChanged = true;
  if (!_stage) return;
  const bool isPlayer = _displayTeam != TeamType::ENEMY;
  for (auto& figure : _stage->object()->GetAll<BattleUnitSDGraphicController>(true))
    figure->ApplyMask(isPlayer);
  if (!_stage->PlayerFan() || !_stage->EnemyFan()) return;  // a single crowd cheers for both
  _stage->PlayerFan()->object()->SetActive(isPlayer);
  _stage->EnemyFan()->object()->SetActive(!isPlayer);
}
void Battle3dMaskPvP::SetPvPMask(PvPMaskType type) {
  using enum PvPMaskType;
  const bool isQuick = type == QUICK_PLAYER || type == QUICK_ENEMY;
  const TeamType team = type == TO_ENEMY || type == QUICK_ENEMY ? TeamType::ENEMY : TeamType::PLAYER;
  if (std::exchange(_displayTeam, team) == team) return;
  _duration = isQuick ? .35f : .8f;
  _time = 0;
  _isChanged = false;
}
void Battle3dMaskPvP::OnUpdate() {
  const float dt = World::current->unscaledDelta;
  // A change of .35 s swaps the teams at .175 s. Only the time before the step is compared with
  // the end, so a long frame that jumps past it still makes the swap.
  if (_time < _duration && (_time += dt) >= _duration / 2 && !_isChanged) ShowTeam();  // behind the curtain
}
void Battle3dMaskPvP::Draw(DrawList& list, const Camera&) {
  if (IsIdlePvPMask()) return;
  const float w = float(list.view.width), h = float(list.view.height), t = _time / _duration,
              side = _displayTeam == TeamType::ENEMY ? 1.f : -1.f;
  const Picture& white = StagePicture("white");
  constexpr float LEAN = .24f;
  constexpr Tint COLORS[] = {{1, .27f, .55f, 1}, {1, .85f, .35f, 1}, {1, 1, 1, 1}, {.35f, .2f, .62f, 1}};
  // Stripes, each a little later than the one before; the last is wide enough to hide the change.
  for (int i = 0; i < 4; ++i) {
    // At half time the last stripe's centre is .12 w off the middle and it reaches .75 w to each
    // side, which covers the width.
    const float wide = i == 3 ? w * 1.5f : w * .1f, way = (t * 2 - 1) * w * 1.6f - float(i) * w * .04f;
    list.Flat(white, {w / 2 + side * way, h / 2}, {wide, h}, COLORS[i], Order() + 3 - i, 0, LEAN);
  }
}
