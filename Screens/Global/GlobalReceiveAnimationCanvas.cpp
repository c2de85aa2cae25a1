/*
 * Sends reward icons along bent paths to a counter of the header or to the bag button, each with a
 * trail that follows it. What is launched depends on the way in: an item id flies copies of the
 * image kept for it, a single icon flies as five copies, and a list of icons flies itself. All
 * three end in Fly, which destroys the icon on arrival and the trail after it. The routines only
 * space out the launches; the flights are sequences that go on by themselves.
 */
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;
using ItemId = AppConstData::Item::ItemId;

COMPONENT(GlobalReceiveAnimationCanvas)
FIELDS_IN(GlobalReceiveAnimationCanvas, Component, _canvas, _objRewardImage, TrfDefaultPos, TrfTreasurePos,
          _rootItemIcon, _rootEffect, _templateRewardEffect, _effScale, _rewardNum, _rewardLoop)
REGISTER TemplateAddress("Screen/Global/Template/GlobalAnimationCanvas.template",
                         "GlobalReceiveAnimationCanvas");

// The position in this list is also the index into _objRewardImage, so both need the same order:
// GOLD, at 2, takes the third image.
const std::vector<int> GlobalReceiveAnimationCanvas::ITEM_ID_LIST_TO_STATUS = {
    ItemId::UNIT_EXPERIENCE, ItemId::FREE_GEM, ItemId::GOLD, ItemId::PARTY_EXP};

namespace {
constexpr float UNIT = 108;  // paths are measured in tenths of the screen's height
// In numbers, a jitter of up to 10.8 on each axis and a bend of up to 162 to either side.
constexpr float JITTER = .1f * UNIT, MOST_ASIDE = 1.5f * UNIT, LINGER_SECONDS = .5f, LIST_END_SCALE = .5f;
constexpr int ICON_COPIES = 5, MOST_SOUNDS = 8, TRAIL_ORDER = 100;

bool IsInDungeon() { return ScreenFlows::Current() == ScreenName::Dungeon; }
Vector2 Jitter() {
  return {Random::Shared().Range(-JITTER, JITTER), Random::Shared().Range(-JITTER, JITTER)};
}
// Over a point at two thirds of the way, and aside.
std::vector<Vector3> PathOf(Vector2 from, Vector2 to, Vector2 shift = {}) {
  const Vector2 way = to - from;
  const float length = std::hypot(way.x, way.y);
  // Start and end may coincide; the bend is then dropped instead of dividing by a length near
  // zero.
  const Vector2 across = length > 1e-5f ? Vector2{-way.y, way.x} * (1 / length) : Vector2{};
  // From (0, 0) to (300, 0) without a shift, this point lies at x = 200.1 and at most 162 above or
  // below the straight line.
  const Vector2 over = from + shift + way * .667f + across * Random::Shared().Range(-MOST_ASIDE, MOST_ASIDE);
  return {{from.x, from.y, 0}, {over.x, over.y, 0}, {to.x, to.y, 0}};
}
void PlaySuction() { SoundManager::Inst()->PlayCommonSE("se_sys_item_suction"); }
}  // namespace

void GlobalReceiveAnimationCanvas::OnCreate() {
  // One step above the GLOBAL order, so that the flights are drawn over a canvas that uses it.
  _canvas->sortingOrder = WindowConstData::CanvasLayer::GLOBAL + 1;
  ReceiveWindow::OnItemTaken.Add(this, [this](int itemId) { MoveRewardEndPoint(itemId); });
}

Vector2 GlobalReceiveAnimationCanvas::EndPoint(int itemId) const {
  auto menu = Common::Inst()->GlobalMenu();
  // Party experience goes to the gauge of the player's level, other ids to the icon of their
  // counter. GetCurrencyView gives null for an id without a counter, so one must have been added
  // before.
  if (itemId == ItemId::PARTY_EXP) return menu->UserInfoView->GaugePosition();
  return menu->ResourcesView->GetCurrencyView(itemId)->ResourceIconObj()->Get<Element>()->worldPosition();
}
Vector2 GlobalReceiveAnimationCanvas::BagIconPosition() const {
  return Common::Inst()->GlobalMenu()->ButtonGroupView->BagItemUIPosition();
}

// The icon vanishes on arrival; its trail glows a little longer.
Sequence GlobalReceiveAnimationCanvas::Fly(Icon icon, std::vector<Vector3> path, float delay) {
  // With NO_SORTING_LAYER the trail gets no canvas of its own, and TRAIL_ORDER is not applied.
  auto trail = CreateTrailEffect({path[0].x, path[0].y}, NO_SORTING_LAYER, TRAIL_ORDER)->Get<Element>();
  // OnEffectDestroy clears the root of the icons, so an icon may be gone in mid-flight while its
  // trail flies on; hence the check.
  auto move = [icon, trail](Vector3 at) {
    if (icon) icon->SetWorldPosition({at.x, at.y});
    trail->SetWorldPosition({at.x, at.y});
  };
  Sequence flight(this);
  // With a delay of 0.05 the icon leaves at 0.05, arrives and vanishes at 1.25, and the trail has
  // shrunk to nothing at 1.75 seconds.
  flight.AppendInterval(delay)
      .Append(AnimatePath(this, std::move(path), SpeedRewardAnim, move).SetEase(Ease::OUT_CUBIC))
      .AppendCallback([icon] {
        if (icon) icon->object()->Destroy();
      })
      .Append(
          Animate(this, trail->scale, Vector2{}, LINGER_SECONDS, [trail](Vector2 s) { trail->scale = s; }))
      .OnComplete([trail] { trail->object()->Destroy(); });
  return flight;
}
Sequence GlobalReceiveAnimationCanvas::LaunchCopy(Ptr<SceneObject> original, Place start, Place end,
                                                  bool isSeen) {
  auto copy = original->Clone(_rootItemIcon)->Get<Element>();
  // An unseen copy flies all the same, so that its trail shows without an icon.
  copy->object()->SetActive(isSeen);
  copy->SetWorldPosition(start);
  return Fly(copy, PathOf(start, end, Jitter()), 0);
}
Routine GlobalReceiveAnimationCanvas::PlaySounds() {
  // 5 rewards in 5 loops make 25 copies but only 8 sounds, a tenth of a second apart.
  for (int i = std::min(_rewardNum * _rewardLoop, MOST_SOUNDS); i > 0; --i) {
    PlaySuction();
    co_await Seconds(.1);
  }
}

void GlobalReceiveAnimationCanvas::MoveRewardEndPoint(int itemId, Place start) {
  auto it = std::ranges::find(ITEM_ID_LIST_TO_STATUS, itemId);
  if (it != ITEM_ID_LIST_TO_STATUS.end()) Run(FlyItem(it - ITEM_ID_LIST_TO_STATUS.begin(), start));
}
Routine GlobalReceiveAnimationCanvas::FlyItem(size_t index, Place start) {
  // In a dungeon the goal is the gold counter whatever the item is; the flying image is still the
  // item's own.
  const Place end = EndPoint(IsInDungeon() ? ItemId::GOLD : ITEM_ID_LIST_TO_STATUS[index]);
  // Started beside the loop, not awaited, so that sounds and launches overlap.
  Run(PlaySounds());
  for (int i = 0; i < _rewardNum * _rewardLoop; ++i) {
    LaunchCopy(_objRewardImage[index], start, end, true);
    co_await Seconds(IntervalRewardAnim);
  }
}
void GlobalReceiveAnimationCanvas::MoveRewardEndPoint(Ptr<SceneObject> icon, Place start, Place end) {
  Run(FlyCopies(icon, start, end));
}
Routine GlobalReceiveAnimationCanvas::FlyCopies(Ptr<SceneObject> icon, Place start, Place end) {
  Seconds firstArrival(SpeedRewardAnim);
  // The icon is tested before each copy, because it may be destroyed while the routine waits. Only
  // the first copy is seen; the other four add trails.
  for (int i = 0; i < ICON_COPIES && icon; ++i) {
    LaunchCopy(icon, start, end, i == 0);
    co_await Seconds(IntervalRewardAnim);
  }
  co_await firstArrival;
  co_await PlaySounds();
}
void GlobalReceiveAnimationCanvas::MoveRewardIconListToEndPoint(std::vector<Icon> icons) {
  // One shift serves the whole list, so the icons share start and end and differ only in their
  // bend. The gold counter is met exactly, the bag with the same shift as the start.
  const Place shift = Jitter(), start = TrfDefaultPos + shift;
  const Place end = IsInDungeon() ? EndPoint(ItemId::GOLD) : BagIconPosition() + shift;
  float delay = 0;
  for (auto& icon : icons) {
    if (auto button = icon->Get<Button>()) button->Destroy();
    icon->object()->SetParent(_rootItemIcon);
    icon->SetWorldPosition(start);
    auto shrink = Animate(icon.get(), icon->scale, Vector2{LIST_END_SCALE, LIST_END_SCALE}, SpeedRewardAnim,
                          [icon](Vector2 scale) { icon->scale = scale; });
    // Delay, duration and ease match those of the flight, so the icon reaches half scale just as
    // it arrives.
    shrink.SetDelay(delay).SetEase(Ease::OUT_CUBIC);
    // The sound falls on the arrival: the third icon, delayed by 0.0334, is heard at 1.2334
    // seconds.
    Fly(icon, PathOf(start, end), delay).InsertCallback(delay + SpeedRewardAnim, PlaySuction);
    delay += IntervalRewardAnim;
  }
}

Ptr<SceneObject> GlobalReceiveAnimationCanvas::CreateTrailEffect(Place start, int sortingLayerId,
                                                                 int sortingOrder) {
  auto trail = _templateRewardEffect->Clone(_rootEffect);
  // Only a trail with a layer of its own needs its own canvas; without one it is sorted with the
  // canvas around it.
  if (sortingLayerId != NO_SORTING_LAYER) {
    auto canvas = trail->Add<Canvas>();
    canvas->overrideSorting = true;
    canvas->sortingLayer = sortingLayerId;
    canvas->sortingOrder = sortingOrder;
  }
  trail->SetActive(true);
  trail->Get<Element>()->scale = {_effScale, _effScale};
  trail->Get<Element>()->SetWorldPosition(start);
  return trail;
}
void GlobalReceiveAnimationCanvas::OnEffectDestroy() {
  // The routines stop first; otherwise they would go on launching copies into the root that is
  // cleared next.
  StopRoutines();
  _rootItemIcon->DestroyChildren();
}
