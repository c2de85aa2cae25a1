/*
 * Loads an idol's figure, moves her over the floor and plays her motions. Create returns while
 * Load may still be running; until that has set _model, looping, facing and inertia calls do
 * nothing, and single motions must not be asked for, so WaitUntilFinishInit comes first. Her place
 * is kept in floor coordinates and turned into a room position by SetPlace. An action runs on the
 * token that Stop hands out, and the next Stop ends it.
 */
#include "Screens/Hotel/Unit/HotelUnitSDModel.h"

#include "Engine/Data/Random.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Screens/Hotel/Unit/HotelUnitGiftCanvas.h"
#include "Scripts/AssetCatalog/Loader/SDSkeletonLoader.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;
using namespace SDUnitMotionFileNameConst;

namespace {
constexpr float FIGURE_SCALE = .43f, HALF_WIDTH = .42f, LIFT = .3f, GIFT_HEIGHT = .8f;
constexpr double DURATION_SAVE_PLAYED_TALK_UNIT = 60;
constexpr float MIN_DISTANCE_TIME_TO_MOVE = .5f;

double Now() { return World::current->now[int(Clock::REAL)]; }
int Sign(float value) { return (value > 0) - (value < 0); }
template <class T>
const T& AnyOf(const std::vector<T>& items) {
  // The list must not be empty; the upper end of Range is excluded.
  return items[size_t(Random::Shared().Range(0, int(items.size())))];
}
}  // namespace

Ptr<HotelUnitSDModel> HotelUnitSDModel::Create(int unitId, HotelGridPosition cell, Ptr<SceneObject> parent) {
  auto unit = HotelIsometry::NewObject(Format("Unit{0}", unitId), parent)->Add<HotelUnitSDModel>();
  unit->_unitId = unitId;
  if (auto* master = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId)) {
    auto& behaviors = MstHotelData::Inst()->MstHotelCharactorBehaviorList;
    auto own = std::ranges::find(behaviors, master->character_id, &MstHotelCharactorBehavior::charactor_id);
    if (own != behaviors.end()) unit->_behavior = *own;
  }
  // A child of its own, so lifting and scaling the body leaves alone the position that SetPlace
  // writes.
  unit->_controller = HotelIsometry::NewObject("Body", unit->object())->Add<GenericSDModel3DController>();
  unit->_controller->object()->scale = {FIGURE_SCALE, FIGURE_SCALE, FIGURE_SCALE};
  unit->SetPlace(cell.Place());
  unit->Load().Forget();
  return unit;
}
Task<> HotelUnitSDModel::Load() {
  auto skeleton = co_await SDSkeletonLoader::LoadAsync(_unitId, token());
  co_await _controller->SetUp(skeleton, GetDanceType(_unitId)).With(token());
  _model = _controller->SDModel();
  _model->object()->SetLayer(object()->layer);
  _model->SkeletonAnimation()->sortingOrder = int(HotelConst::RoomObjectSortingOrder::UNIT);
  _model->SkeletonAnimation()->shadow = LoadPicture("Screen/Hotel/Textures/hotel_shadow.png");
  Face(_isFlipped = Random::Shared().Range(0, 2) == 0);
  // A Stop during loading could not start this loop, so it is started here.
  PlayLoop(CommonMotionMode::WAIT);
  co_await NextFrame(token());
  _isInited = true;
}
Token HotelUnitSDModel::Stop(Attention next) {
  const Token current = _moveCts.Renew(token());
  _attention = next;
  PlayLoop(CommonMotionMode::WAIT);
  return current;
}
Task<> HotelUnitSDModel::WaitUntilFinishInit(Token token) {
  co_await Until([this] { return _isInited; }, token);
}

// ---------------------------------------------------------------- on the floor
void HotelUnitSDModel::SetPlace(Vector2 place) {
  const Vector2 point = HotelIsometry::FromFloor(_place = place);
  // z is kept, as it carries the depth order and not her place.
  object()->position = {point.x, point.y, object()->position.z};
}
void HotelUnitSDModel::SetLifted(bool isLifted) { _controller->object()->position.y = isLifted ? LIFT : 0; }
HotelGridPosition HotelUnitSDModel::GetCurrentLocalPos() const { return HotelGridPosition::At(_place); }
std::array<HotelGridPosition, 2> HotelUnitSDModel::GetForwardNextPositions() const {
  const auto [x, y] = GetCurrentLocalPos();
  // From (2, 3) these are (3, 3) and (2, 4) when flipped, else (1, 3) and (2, 2).
  const int step = _isFlipped ? 1 : -1;
  return {{{x + step, y}, {x, y + step}}};
}
void HotelUnitSDModel::SetDirectionAndFlipIfNeed(Vector2 destination) {
  const Vector2 way = destination - GetCurrentLocalPos().Place();
  _direction = {Sign(way.x), Sign(way.y)};
  // x decides when both differ: a way of (2, -1) gives the direction (1, -1) and flips her.
  // Without any way she keeps facing as before.
  if (const int step = _direction.x ? _direction.x : _direction.y) _isFlipped = step > 0;
  Face(_isFlipped);
}
void HotelUnitSDModel::Face(bool isFlipped) {
  if (!_model) return;
  _model->SetFlip(isFlipped);
  _controller->SetReverse(!isFlipped);
}
Task<> HotelUnitSDModel::DOMove(Vector2 destination, Token token) {
  co_await Until([this] { return CanMove(); }, token);
  // Counted from cell to cell, with at least half a cell: at move_speed 50, three cells take 3 *
  // 100 / 50 = 6 and none takes 1. A move_speed of 0 would divide by zero, so only lively idols
  // may walk.
  const float cells = Length(HotelGridPosition::At(destination).Place() - GetCurrentLocalPos().Place());
  const float duration = std::max(cells, MIN_DISTANCE_TIME_TO_MOVE) * 100 / float(_behavior.move_speed);
  co_await Animate(this, _place, destination, duration, [this](Vector2 place) { SetPlace(place); })
      .SetEase(Ease::LINEAR)
      .With(token);
}
bool HotelUnitSDModel::Covers(Vector2 roomPoint) const {
  // A gift raises the reach from 1.9 to 2.7, so a tap 2.5 above the feet hits her only while she
  // carries one.
  const Vector2 fromFeet = roomPoint - HotelIsometry::FromFloor(_place);
  return std::abs(fromFeet.x) < HALF_WIDTH && fromFeet.y > 0 &&
         fromFeet.y < HEIGHT + (CanReceiveGift() ? GIFT_HEIGHT : 0);
}

// ---------------------------------------------------------------- motions
bool HotelUnitSDModel::CanMove() const {
  return _model && _model->AnimationControl->CurrentPlayMode() != SDAnimationControl::PlayMode::ONE_TIME;
}
void HotelUnitSDModel::PlayLoop(CommonMotionMode mode) {
  if (!_model) return;
  auto& control = *_model->AnimationControl;
  control.PlayLoopAnimation(GetMotionName(mode, control.DanceType), true);
}
void HotelUnitSDModel::PlayPoseMotion() {
  auto& poses = MstHotelData::Inst()->MstHotelRandomAnimationList;
  if (!_model || poses.empty()) return;
  auto& control = *_model->AnimationControl;
  auto& pose = AnyOf(poses);
  control.PlayLoopAnimation(pose.motion_name + (pose.ignore_facial == 1 ? "" : control.GetDanceTypeStr()),
                            true);
}
// One that the figure lacks is over at once.
Task<> HotelUnitSDModel::PlayOnce(std::string name, Token token) {
  _model->AnimationControl->PlayOneTimeAnimation(name, SDAnimationControl::Priority::DEFAULT, true);
  co_await Until([this] { return CanMove(); }, token);
}
Task<> HotelUnitSDModel::PlayAny(std::string names, Token token) {
  // Of a list such as "a,b" one is picked by chance; an empty one ends the task at once.
  if (!names.empty()) co_await PlayOnce(AnyOf(Split(names, ",")), token);
}
Task<> HotelUnitSDModel::PlayInteriorMotion(std::string baseAnimationName, float loopDuration,
                                            bool isFlipChara, Token token) {
  Face(isFlipChara);
  // The loop is set before the single motion, so that it takes over when "in" ends; WAIT is set
  // before "out" for the same reason.
  _model->AnimationControl->PlayLoopAnimation(baseAnimationName + "loop", true);
  co_await PlayOnce(baseAnimationName + "in", token);
  co_await Seconds(loopDuration, token);
  PlayLoop(CommonMotionMode::WAIT);
  co_await PlayOnce(baseAnimationName + "out", token);
}
void HotelUnitSDModel::SetInertiaActive(bool isActive) {
  if (!_model) return;
  Vector2& factor = _model->Skeleton().followMove;
  // Only the first switching off saves the value; a second would save the zero and lose hers for
  // good.
  if (!isActive && !_inertia) _inertia = std::exchange(factor, {});
  if (isActive && _inertia) factor = *std::exchange(_inertia, std::nullopt);
}

// ---------------------------------------------------------------- what she remembers
bool HotelUnitSDModel::CanPlayTalkWithUnit(int unitId) const {
  // Having talked with that unit at 100, she may do so again from 160 on.
  auto* talkedAt = _talkedAt.Find(unitId);
  return !talkedAt || Now() >= *talkedAt + DURATION_SAVE_PLAYED_TALK_UNIT;
}
void HotelUnitSDModel::AddPlayTalkWithUnit(int unitId) { _talkedAt.Set(unitId, Now()); }
bool HotelUnitSDModel::CanPlayInteriorAnimation(int64_t layoutId) {
  // Asking also records the id: 7, 7, 9, 7 gives true, false, true, true, so ask only when about
  // to play it.
  return std::exchange(_lastPlayedInteriorLayoutId, layoutId) != layoutId;
}
bool HotelUnitSDModel::CanReceiveGift() const { return GiftCanvas && GiftCanvas->HasGift(); }
