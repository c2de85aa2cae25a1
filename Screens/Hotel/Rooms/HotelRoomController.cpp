/*
 * Steers the units through coroutines that depend on the token of the latest Stop: a reaction
 * stops the unit, plays its motion, relaxes her and hands the same token on to a walking task.
 * OnUpdate looks for reactions on a fixed beat, meetings before interiors, while clicks and
 * finished edits come in from outside. The floor's grid tells where furniture lies, and the units'
 * own positions tell who stands where. Construct has to come first, as walks and searches read
 * that grid.
 */
#include "Screens/Hotel/Rooms/HotelRoomController.h"

#include "Engine/Data/Random.h"
#include "Screens/Hotel/Interiors/HotelInteriorObject.h"
#include "Screens/Hotel/Unit/HotelUnitGiftCanvas.h"
#include "Scripts/Common/NumberList.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using enum HotelUnitSDModel::Attention;
using Motion = SDUnitMotionFileNameConst::CommonMotionMode;

namespace {
struct Pause {  // real seconds
  float shortest, longest;
};
constexpr Pause WAIT_ON_BEFORE_TALK{1, 1}, WAIT_RANGE_ON_WALK{3, 10},
    WAIT_RANGE_ON_START_INTERIOR_MOTION{1, 2}, WAIT_RANGE_ON_AFTER_TALK{3, 6},
    WAIT_RANGE_ON_RESTART_MOVE{2, 5}, WAIT_FOR_MOVE{.05f, .1f}, WAIT_RANGE_ON_FANSA{.5f, .75f},
    WAIT_RANGE_ON_JOY_MOTION{1, 1.5f};
// About six rounds of decisions a second, whatever the frame rate.
constexpr double DURATION_ROOM_UPDATE = .166;
constexpr float THRESHOLD_PLAY_WALK_MOTION = .1f, PROB_UNIT_MOVE_SAME_DIRECTION_ON_AVOIDED = .1f;
constexpr int SEARCH_RANGE_ON_PUT_NEW_INTERIOR = 1;
constexpr HotelGridPosition DIRECTIONS[] = {{-1, 0}, {1, 0}, {0, -1}, {0, 1}}, ANY_DIRECTION{};

Seconds Linger(Pause pause, Token token) {
  return Seconds(Random::Shared().Range(pause.shortest, pause.longest), Clock::REAL, std::move(token));
}
Task<> Walk(Ptr<HotelUnitSDModel> unit, Vector2 destination, Token token) {
  // A shorter way is still moved, but without a turn or the walking motion, so that tiny
  // corrections do not make her twitch.
  if (Length(destination - unit->Place()) > THRESHOLD_PLAY_WALK_MOTION) {
    unit->SetDirectionAndFlipIfNeed(destination);
    unit->PlayLoop(Motion::WALK);
    co_await Linger(WAIT_FOR_MOVE, token);
  }
  co_await unit->DOMove(destination, token);
  unit->PlayLoop(Motion::WAIT);
}
// They stand corner to corner and look at each other.
bool AreFaceToFace(const HotelUnitSDModel& one, const HotelUnitSDModel& other) {
  const HotelGridPosition here = one.GetCurrentLocalPos(), there = other.GetCurrentLocalPos();
  if (here.x == there.x || here.y == there.y || one.IsFlipped() == other.IsFlipped()) return false;
  // Facing alone is not enough: the cells ahead of both must have one in common.
  const auto ahead = one.GetForwardNextPositions();
  return std::ranges::find_first_of(ahead, other.GetForwardNextPositions()) != ahead.end();
}
}  // namespace

void HotelRoomController::AddUnit(Unit unit) {
  _units.Add(unit);
  LetWander(unit);
}
// A rug makes a cell not bare, though CanStandOn accepts it. Long walks and the use of interiors
// need bare cells.
bool HotelRoomController::IsBare(HotelGridPosition cell) const {
  auto* grid = _floor->GetGrid(cell);
  return grid && !grid->Interior;
}
bool HotelRoomController::CanStandOn(HotelGridPosition cell) const {
  auto* grid = _floor->GetGrid(cell);
  return grid && (!grid->Interior || grid->Interior->IsRug());
}
bool HotelRoomController::IsExistUnit(HotelGridPosition cell, const Unit& but) const {
  for (auto& unit : _units)
    if (unit != but && unit->GetCurrentLocalPos() == cell) return true;
  return false;
}

// ---------------------------------------------------------------- decisions
void HotelRoomController::OnUpdate() {
  const double now = World::current->now[int(Clock::REAL)];
  if (now < _nextDecision) return;
  _nextDecision = now + DURATION_ROOM_UPDATE;
  for (auto& unit : _units)
    if (unit->CanControllBehaviour()) ControllUnitBehavior(unit);
}
void HotelRoomController::ControllUnitBehavior(Unit unit) {
  // One meeting ends her turn, so that a second unit or an interior cannot start another task for
  // her in the same round.
  for (auto& other : _units)
    if (other != unit && TryMeet(unit, other)) return;
  TryUseInterior(unit);
}
// Talking needs both to be controllable and willing. Otherwise she steps aside if the other is in
// her cell or the one ahead: on (2, 3) facing (1, 0), that is (2, 3) or (3, 3). Only she is
// stopped then; the other gets her own turn.
bool HotelRoomController::TryMeet(const Unit& unit, const Unit& other) {
  if (other->CanControllBehaviour() && AreFaceToFace(*unit, *other) &&
      unit->CanPlayTalkWithUnit(other->UnitId()) && other->CanPlayTalkWithUnit(unit->UnitId())) {
    PlayTalkWithOtherUnitAsync(unit, other->UnitId()).Forget();
    PlayTalkWithOtherUnitAsync(other, unit->UnitId()).Forget();
    return true;
  }
  const HotelGridPosition here = unit->GetCurrentLocalPos(), there = other->GetCurrentLocalPos();
  if (there != here && there != here + unit->Direction()) return false;
  // Stop is evaluated as an argument, thus before the task's body runs, and the pause that follows
  // already uses the new token.
  ReStartMoveUnitAsync(unit, unit->Stop(BUSY)).Forget();
  return true;
}
// The first interior that she could use from her cell decides.
void HotelRoomController::TryUseInterior(const Unit& unit) {
  const HotelGridPosition here = unit->GetCurrentLocalPos();
  if (!IsBare(here)) return;
  for (auto& interior : _interiorObjects)
    for (auto& use : MstHotelData::Inst()->MstHotelInteriorAnimationList) {
      if (use.interior_id != interior->Master().interior_id) continue;
      const bool isFlipped = interior->IsFlipX();
      // Counted from the interior's own position: at (2, 1) with a trigger of (-1, 0), she has to
      // stand on (1, 1). The mirrored interior has its own columns, as its usable side is
      // elsewhere.
      const auto trigger = isFlipped ? HotelGridPosition{use.grid_x_flip, use.grid_y_flip}
                                     : HotelGridPosition{use.grid_x, use.grid_y};
      if (interior->Layout().Position + trigger != here || _interiorsInUse.Has(interior) ||
          !std::ranges::count(NumbersOf(use.charactor_ids), unit->CharacterId()))
        continue;
      // The offset starts from her cell, not from the interior, and can lead into another cell.
      // That is why the start cell is tested for furniture and other units as well.
      const Vector2 start = here.Place() + (isFlipped ? Vector2{use.offset_x_flip, use.offset_y_flip}
                                                      : Vector2{use.offset_x, use.offset_y});
      const auto startCell = HotelGridPosition::At(start);
      if (IsBare(startCell) && !IsExistUnit(startCell, unit) &&
          unit->CanPlayInteriorAnimation(interior->LayoutId()))
        InteriorMotionAsync(unit, interior, use, start).Forget();
      // Reached even if the start cell is blocked or she declines, so later interiors are not
      // tried in this round.
      return;
    }
}

// ---------------------------------------------------------------- walking
HotelGridPosition HotelRoomController::ChooseDirection(const Unit& unit) const {
  std::vector directions(std::begin(DIRECTIONS), std::end(DIRECTIONS));
  // Taking the first open way of a shuffled list gives each open way the same chance.
  Random::Shared().Shuffle(directions);
  for (auto dir : directions)
    if (const auto next = unit->GetCurrentLocalPos() + dir; CanStandOn(next) && !IsExistUnit(next, unit))
      return dir;
  // With all four ways closed, ChooseDestination turns this into her own cell, and she waits there
  // for the next try.
  return ANY_DIRECTION;
}
// Rugs are crossed step by step. Of several bare cells, a walk toward + never ends on the farthest, and one
// toward - never on the nearest.
HotelGridPosition HotelRoomController::ChooseDestination(HotelGridPosition from,
                                                         HotelGridPosition dir) const {
  if (dir == ANY_DIRECTION) return from;
  // Walks follow one axis; of a diagonal only x is kept.
  if (dir.x) dir.y = 0;
  int bare = 0;
  // Counts the steps that lead from one bare cell to the next. It stays 0 if she starts on a rug,
  // which leaves her the single step below.
  for (auto cell = from; IsBare(cell) && IsBare(cell + dir); cell = cell + dir) ++bare;
  if (bare <= 1) return CanStandOn(from + dir) ? from + dir : from;
  // With three bare steps the range gives 1 or 2, so she goes one or two cells toward +, or two or
  // three toward -.
  const int steps = Random::Shared().Range(1, bare) + (dir.x + dir.y < 0 ? 1 : 0);
  return {from.x + dir.x * steps, from.y + dir.y * steps};
}
void HotelRoomController::LetWander(Unit unit) {
  // Stopped even if she is not lively; only the new walk depends on that.
  const Token token = unit->Stop(FREE);
  if (unit->IsLively()) RestAndWander(unit, token).Forget();
}
Task<> HotelRoomController::RestAndWander(Unit unit, Token token) {
  co_await unit->WaitUntilFinishInit(token);
  co_await Linger(WAIT_RANGE_ON_WALK, token);
  co_await Wander(unit, ANY_DIRECTION, token);
}
Task<> HotelRoomController::Wander(Unit unit, HotelGridPosition dir, Token token) {
  // The loop has no exit of its own and runs until its token is cancelled. A direction passed in
  // counts for the first walk only, since each further round resets it.
  for (;; dir = ANY_DIRECTION) {
    if (dir == ANY_DIRECTION) dir = ChooseDirection(unit);
    co_await Walk(unit, ChooseDestination(unit->GetCurrentLocalPos(), dir).Place(), token);
    co_await Linger(WAIT_RANGE_ON_WALK, token);
  }
}
Task<> HotelRoomController::GoUndisturbed(Unit unit, HotelGridPosition dir, Token token) {
  const HotelGridPosition here = unit->GetCurrentLocalPos();
  HotelGridPosition place = ChooseDestination(here, dir);
  // ANY_DIRECTION yields her own cell as the place, so it always ends up here with a random way.
  // So does a way that is blocked or taken by another unit.
  if (place == here || IsExistUnit(here + dir, unit)) place = ChooseDestination(here, ChooseDirection(unit));
  co_await Walk(unit, place.Place(), token);
  // Only after the arrival, so that a unit who came here BUSY stays so for the whole walk.
  unit->Relax();
  co_await RestAndWander(unit, token);
}
Task<> HotelRoomController::ReStartMoveUnitAsync(Unit unit, Token token) {
  co_await Linger(WAIT_RANGE_ON_RESTART_MOVE, token);
  const bool keepsOn = Random::Shared().Unit() <= PROB_UNIT_MOVE_SAME_DIRECTION_ON_AVOIDED;
  // Out of a cell that two share she goes undisturbed, or each would stop the other there for good.
  if (keepsOn && IsExistUnit(unit->GetCurrentLocalPos(), unit))
    co_return co_await GoUndisturbed(unit, unit->Direction(), token);
  const HotelGridPosition dir = keepsOn ? unit->Direction() : ANY_DIRECTION;
  unit->Relax();
  // If the cell is taken she rests another 3 to 10 seconds before walking; otherwise she sets off
  // at once.
  co_await (IsExistUnit(unit->GetCurrentLocalPos() + dir, unit) ? RestAndWander(unit, token)
                                                                : Wander(unit, dir, token));
}

// ---------------------------------------------------------------- reactions
Task<> HotelRoomController::PlayTalkWithOtherUnitAsync(Unit unit, int otherUnitId) {
  const Token token = unit->Stop(ABSORBED);
  unit->AddPlayTalkWithUnit(otherUnitId);
  // Both partners run their own task, and this pause has a fixed length of one second, so that
  // their motions begin together.
  co_await Linger(WAIT_ON_BEFORE_TALK, token);
  co_await unit->PlayTalkMotion(token);
  co_await Linger(WAIT_RANGE_ON_AFTER_TALK, token);
  unit->Relax();
  co_await Wander(unit, ANY_DIRECTION, token);
}
Task<> HotelRoomController::InteriorMotionAsync(Unit unit, Interior interior,
                                                MstHotelInteriorAnimation animation, Vector2 start) {
  const Token token = unit->Stop(ABSORBED);
  {
    _interiorsInUse.Add(interior);
    // Bound to the block, so the interior is given back when the motion is over or the task is
    // cancelled, and before the pause and the walk away.
    Finally release([&] { _interiorsInUse.Remove(interior); });
    const bool isFlipChara = animation.flip_chara == 1 && !interior->IsFlipX();
    co_await Linger(WAIT_RANGE_ON_START_INTERIOR_MOTION, token);
    co_await Walk(unit, start, token);
    co_await Linger(WAIT_RANGE_ON_START_INTERIOR_MOTION, token);
    co_await unit->PlayInteriorMotion(animation.animation, animation.loop_duration, isFlipChara, token);
    co_await Linger(WAIT_RANGE_ON_WALK, token);
  }
  // Still BUSY during the pause, so the round of decisions does not get her as a free unit while
  // she stands at the interior.
  unit->Relax(BUSY);
  co_await Linger(WAIT_RANGE_ON_RESTART_MOVE, token);
  // Or two interiors side by side would keep her between them for good.
  co_await GoUndisturbed(unit, ANY_DIRECTION, token);
}
Task<> HotelRoomController::OnClickUnitByUserAsync(Unit unit) {
  SoundManager::Inst()->PlaySE("se_hotel_motion_jump");
  // Tested before Stop, so a click that she cannot answer leaves her present task running. The
  // sound is heard either way.
  if (!unit->CanPlayFansaMotion()) co_return;
  const Token token = unit->Stop(ABSORBED);
  if (unit->CanReceiveGift()) co_await unit->GiftCanvas->ReceiveGiftAsync(token);
  co_await Linger(WAIT_RANGE_ON_FANSA, token);
  co_await unit->PlayFansaMotion(token);
  co_await Linger(WAIT_RANGE_ON_FANSA, token);
  unit->Relax();
  co_await ReStartMoveUnitAsync(unit, token);
}
void HotelRoomController::OnFinishEditRoom(const std::vector<Placement>& newInteriors) {
  auto isNewsTo = [&](const Unit& unit) {
    constexpr int RANGE = SEARCH_RANGE_ON_PUT_NEW_INTERIOR;
    // Looks at the nine cells around and below her: from (1, 1) to (3, 3) if she stands on (2, 2).
    // The grid must already hold the new interiors. The interior's own position is compared, not
    // the cell's, so a large one is found by whichever of its cells is near.
    for (int y = -RANGE; y <= RANGE; ++y)
      for (int x = -RANGE; x <= RANGE; ++x)
        if (auto* grid = _floor->GetGrid(unit->GetCurrentLocalPos() + HotelGridPosition{x, y});
            grid && grid->Interior &&
            std::ranges::count(newInteriors, Placement{grid->Interior->Master().interior_id,
                                                       grid->Interior->Layout().Position}))
          return true;
    return false;
  };
  for (auto& unit : _units)
    if (unit->IsLively() && isNewsTo(unit)) StartJoyMotionAsync(unit).Forget();
}
Task<> HotelRoomController::StartJoyMotionAsync(Unit unit) {
  const Token token = unit->Stop(ABSORBED);
  // Stop comes before this wait, so that an earlier walk does not go on while she is still
  // loading.
  co_await unit->WaitUntilFinishInit(token);
  co_await Linger(WAIT_RANGE_ON_START_INTERIOR_MOTION, token);
  co_await unit->PlayJoyMotion(token);
  co_await Linger(WAIT_RANGE_ON_JOY_MOTION, token);
  unit->Relax();
  co_await ReStartMoveUnitAsync(unit, token);
}

void HotelRoomController::PlayAllUnitsDoPose() {
  for (auto& unit : _units) {
    // The token is dropped, as no task follows: she holds still until StopAllUnitsDoPose gives her
    // a new one.
    unit->Stop(BUSY);
    if (unit->IsLively()) unit->PlayPoseMotion();
  }
}
void HotelRoomController::StopAllUnitsDoPose() {
  for (auto& unit : _units) LetWander(unit);
}
