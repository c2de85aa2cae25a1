#include "Screens/Sugoroku/Board/SugorokuBoard.h"

#include "Screens/Sugoroku/Board/SugorokuImageHuman.h"
#include "Screens/Sugoroku/Board/SugorokuMapScroller.h"
#include "Screens/Sugoroku/Board/SugorokuSpace.h"
#include "Screens/Sugoroku/Board/SugorokuUiSkeletonView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;
using Motion = SugorokuUiSkeletonView::CommonMotion;

FIELDS_IN(SugorokuBoard, Component, _ground, _groundMargin, _rootSkeletonView, _rootSmoke, _rootMap,
          _rootMapFront, _rootEffect, _skeletonView, _templateVisitor, _templateSpace, _templateImageHuman,
          _templateImageObject)

void SugorokuBoard::Init(SugorokuData::Shared data, Ptr<SugorokuMapScroller> scroller) {
  _data = std::move(data);
  _scroller = scroller;
}
void SugorokuBoard::OnLateUpdate() {
  for (auto& figure : _skeletonViewList) figure->SetInertiaActive(!_scroller->IsMoving());
}

// ---------------------------------------------------------------- the map
Task<> SugorokuBoard::SetupMap() {
  constexpr size_t SPACES_A_FRAME = 10;
  const Token latest = _latestMap.Renew(token());
  for (auto& [id, space] : _dictionarySpace) space->object()->Destroy();
  _dictionarySpace.clear();
  _scroller->InitMovableField(_data->UserSugorokuMapList);
  FitGround();
  for (size_t i = 0; i < _data->UserSugorokuMapList.size(); ++i) {
    AddSpace(i);
    if ((i + 1) % SPACES_A_FRAME == 0) co_await NextFrame(latest);
  }
  co_await NextFrame(latest);
  ShowGuests();
  ShowPlacedUnit().Forget();
}
void SugorokuBoard::FitGround() {
  const auto extent = SugorokuMapScroller::ExtentOf(_data->UserSugorokuMapList);
  _ground->position = (extent.min + extent.max) * .5f;
  _ground->size = extent.max - extent.min + _groundMargin;
}
void SugorokuBoard::AddSpace(size_t index) {
  const UserSugorokuMap& record = _data->UserSugorokuMapList[index];
  if (_dictionarySpace.Contains(record.space_id)) return;
  auto space = _dictionarySpace.Add(record.space_id, CopyView(_templateSpace, _rootMap));
  space->object()->name = Format("SugorokuSpace{0}", record.space_id);
  space->Init(_data, SugorokuMapScroller::PlaceOf(record), _data->IsBigSpace(index));
  space->SetSprite(record.space_type);
  space->SetHaveBeen(_data->HasBeenOn(record.space_id));
  space->OnClick().Add(this, [this, space] {
    if (_scroller->IsMouseDraggedAndNotMoved()) OnClickSpace(space->Type());
  });
}
Task<> SugorokuBoard::Rebuild() {
  co_await SetupMap();
  PlacePlayer();
  ShowPlayer(true);
  co_await CentreOnPlayer();
}
// Spaces below the figure's feet are drawn over her, and in each layer the lower ones over the higher.
void SugorokuBoard::SetAllSpaceSibling() {
  const float threshold = _rootSkeletonView->position.y - 1 - SugorokuMapScroller::MapScale.y;
  auto spaces = _dictionarySpace.Values();
  SortBy(spaces, Descending{[](auto& space) { return space->Place().y; }});
  for (auto& space : spaces) {
    auto layer = space->Place().y < threshold ? _rootMapFront : _rootMap;
    if (space->object()->parent() != layer) space->object()->SetParent(layer);
    space->object()->SetAsLastSibling();
  }
}

void SugorokuBoard::SetSprite(int spaceId, SpaceType type) {
  if (auto space = Space(spaceId)) space->SetSprite(type);
}
Task<> SugorokuBoard::SetAllSpaceSprite() {
  for (auto& record : _data->UserSugorokuMapList) SetSprite(record.space_id, record.space_type);
  for (auto& [id, space] : _dictionarySpace) space->SetHaveBeen(id == UserSugorokuMap::START_SPACE_ID);
  return ShowPlacedUnit();
}
void SugorokuBoard::ShowRepaired(SpaceType type) {
  for (auto& [id, space] : _dictionarySpace)
    if (space->Type() == type) space->SetBroken(false);
}
void SugorokuBoard::ShowSpaceLevels() {
  for (auto& [id, space] : _dictionarySpace) space->ShowLevel();
}
Task<> SugorokuBoard::BreakSpace(int spaceId) {
  auto space = Space(spaceId);
  if (!space) co_return;
  ShowPlayer(false);
  co_await space->PlayBreakAnim();
  space->SetSprite(space->Type());
  ShowPlayer(true);
}

// ---------------------------------------------------------------- who stands about
// At home the visitors of the log, somewhere; on another player's map its owner.
void SugorokuBoard::ShowGuests() {
  using enum Sugoroku::SpaceType;
  std::vector<int> plain;
  for (auto& record : _data->UserSugorokuMapList)
    if (record.space_type == NORMAL || record.space_type == EXP || record.space_type == GEM)
      plain.push_back(record.space_id);
  if (plain.empty()) return;

  if (_data->UserSugoroku.IsOnOtherUserMap())
    ShowSkeletonModel(plain[0], _data->OtherStatus.favorite_unit_id, _data->OtherStatus.name).Forget();
  if (!_data->UserSugoroku.IsOnOwnMap()) return;
  Random::Shared().Shuffle(plain);
  auto& log = _data->UserSugorokuVisitLogList;
  for (size_t i = 0; i < std::min(log.size(), plain.size()); ++i)
    ShowSkeletonModel(plain[i], log[i].favorite_unit_id, log[i].name).Forget();
}
// She stands aside and faces the way from which the player comes.
Task<> SugorokuBoard::ShowSkeletonModel(int spaceId, int unitId, std::string visitorName) {
  constexpr Vector2 ASIDE{54, 18};
  auto space = Space(spaceId), before = Space(spaceId - 1);
  if (!space || !MasterData::Inst().MASTER_UNIT_LIST.Contains(unitId)) co_return;
  const bool isEnteredFromLeft = before && space->Place().x > before->Place().x;
  auto figure = CopyView(_templateVisitor, space->RootGuests());
  figure->Get<Element>()->position = {isEnteredFromLeft ? -ASIDE.x : ASIDE.x, ASIDE.y};
  auto plate = figure->object()->GetInChildren<Label>(true);
  plate->text = visitorName;

  co_await figure->Show(unitId, SugorokuUiSkeletonView::RANDOM_MOTION).With(figure->token());
  figure->SetFlip(isEnteredFromLeft);
  plate->object()->parent()->SetActive(!visitorName.empty());
  plate->object()->parent()->SetAsLastSibling();
  _skeletonViewList.Add(figure);
}
Task<> SugorokuBoard::ShowPlacedUnit() {
  const Token latest = _latestPlacing.Renew(token());
  for (auto& human : _imageHumanList) human->object()->Destroy();
  std::vector<Task<>> loads;
  for (auto& record : _data->UserSugorokuMapList) {
    if (record.IsGuarded() || record.space_type == SpaceType::MINUS_GEM)
      loads.push_back(ShowImageHuman(record.space_id, SugorokuImageHuman::TypeSecurityGuard));
    if (record.space_type == SpaceType::MARKET)
      loads.push_back(ShowImageHuman(record.space_id, SugorokuImageHuman::TypeMarketClerk));
  }
  co_await WhenAll(std::move(loads), latest);
}
Task<> SugorokuBoard::ShowImageHuman(int spaceId, int type) {
  auto space = Space(spaceId);
  if (!space) co_return;
  auto human = CopyView(_templateImageHuman, space->RootGuests());
  _imageHumanList.Add(human);
  co_await human->LoadImage(SugorokuImageHuman::Type(type));
}
void SugorokuBoard::RemoveImageHuman(int spaceId) {
  if (auto space = Space(spaceId))
    if (auto human = space->object()->GetInChildren<SugorokuImageHuman>()) human->object()->Destroy();
}

// ---------------------------------------------------------------- the player
Task<> SugorokuBoard::LoadUserSkeletonModel(int unitId) {
  co_await _skeletonView->Show(unitId, 0).With(token());
  _skeletonViewList.Add(_skeletonView);
  PlacePlayer();
  co_await CentreOnPlayer();
}
void SugorokuBoard::PlacePlayer() {
  if (auto space = Space(_data->UserSugoroku.space_id)) _rootSkeletonView->position = space->Place();
  SetAllSpaceSibling();
}
void SugorokuBoard::StandStill() { _skeletonView->PlayLoopAnimation(Motion::WAIT); }
void SugorokuBoard::ShowPlayer(bool isShown) { _rootSkeletonView->object()->SetActive(isShown); }
Task<> SugorokuBoard::CentreOnPlayer() { return _scroller->CentreOnFigure(); }

Task<> SugorokuBoard::StepTo(int spaceId) {
  constexpr float STEP_TIME = .25f;
  auto space = Space(spaceId);
  if (!space) co_return;
  if (auto guest = space->object()->GetInChildren<SugorokuUiSkeletonView>())
    guest->PlayOneShotAnimation(Motion::HAPPY);
  const Vector2 from = _rootSkeletonView->position, to = space->Place();
  _skeletonView->PlayLoopAnimation(Motion::RUN);
  if (to.x != from.x) _skeletonView->SetFlip(to.x < from.x);
  _scroller->FollowFigure();

  const Token smoke = _latestSmoke.Renew(token());
  _rootSmoke->scale.x = to.x > from.x ? -1 : 1;
  _rootSmoke->object()->SetActive(true);
  co_await Animate(this, from, to, STEP_TIME, [this](Vector2 at) { _rootSkeletonView->position = at; })
      .SetEase(Ease::IN_OUT_CUBIC)
      .With(token());
  HideSmoke(smoke).Forget();
  SetAllSpaceSibling();
  space->PlayLanding().Forget();
}
Task<> SugorokuBoard::HideSmoke(Token cancel) {
  co_await Seconds(.25, cancel);
  _rootSmoke->object()->SetActive(false);
}
Task<> SugorokuBoard::JumpToPlayer() {
  for (auto& [id, space] : _dictionarySpace) space->SetHaveBeen(id <= _data->UserSugoroku.space_id);
  PlacePlayer();
  return CentreOnPlayer();
}

// ---------------------------------------------------------------- what she picks up
Task<> SugorokuBoard::PlayGetEffect(int spaceId, bool forcedSugorokuCoin) {
  constexpr float TIME = .5f, RISE = 100, GROWTH = 1.5f;
  auto space = Space(spaceId);
  if (!space) co_return;
  const Vector2 from = space->IconPlace();
  Picture icon = space->Icon();
  if (forcedSugorokuCoin)
    icon = co_await Common::Inst()
               ->AssetLoader->Item.LoadNoframeIconAsync(AppConstData::Item::ItemId::SUGOROKU_COIN)
               .With(token());
  if (!icon) co_return;

  auto copy = CopyView(_templateImageObject, _rootEffect);
  auto rect = copy->element();
  copy->sprite = icon;
  rect->position = from;
  co_await Animate(this, from.y, from.y + RISE, TIME, [rect](float y) { rect->position.y = y; })
      .SetEase(Ease::IN_OUT_CUBIC)
      .With(token());
  co_await AnimatePart(this, TIME, [copy, rect, scale = rect->scale](float part) {
    rect->scale = Between(scale, scale * GROWTH, part);
    copy->color.a = Between<uint8_t>(255, 0, part);
  }).With(token());
  copy->object()->Destroy();
}
Task<> SugorokuBoard::FlyToPlayer(std::vector<int> spaceIds, SpaceType icon) {
  const Picture picture = co_await TryLoadSprite(SugorokuSpace::IconAddress(icon), token());
  std::vector<Task<>> flights;
  for (int spaceId : spaceIds) flights.push_back(Fly(spaceId, picture));
  co_await WhenAll(std::move(flights), token());
}
Task<> SugorokuBoard::Fly(int spaceId, Picture icon) {
  constexpr Vector2 ABOVE{0, 64 * SugorokuMapScroller::WholeScale};
  constexpr float TIME = .5f, ARC = 180;
  auto space = Space(spaceId);
  if (!space) co_return;
  space->SetSprite(SpaceType::NORMAL);
  if (!icon) co_return;
  auto copy = CopyView(_templateImageObject, _rootEffect);
  copy->sprite = icon;
  const Vector2 from = space->Place() + ABOVE, to = _rootSkeletonView->position + ABOVE * 2;
  copy->element()->position = from;
  co_await AnimatePart(this, TIME,
                       [copy, from, to](float part) {
                         const Vector2 lift{0, std::sin(PI * part) * ARC};
                         copy->element()->position = Between(from, to, part) + lift;
                       })
      .SetEase(Ease::LINEAR)
      .With(token());
  copy->object()->Destroy();
}
