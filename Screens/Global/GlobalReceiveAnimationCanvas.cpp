#include "Screens/Global/GlobalReceiveAnimationCanvas.h"

#include "Engine/Data/Random.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

static const MadeTemplate animation("Screen/Global/Template/GlobalAnimationCanvas.template",
                                    [](Ptr<SceneObject> root) {
                                      root->Add<Element>()->Fill();
                                      root->Add<Canvas>()->sortingOrder =
                                          WindowConstData::CanvasLayer::GLOBAL + 1;
                                      root->Add<GlobalReceiveAnimationCanvas>();
                                    });

using ItemId = AppConstData::Item::ItemId;
const std::vector<int> GlobalReceiveAnimationCanvas::ITEM_ID_LIST_TO_STATUS = {
    int(ItemId::UNIT_EXPERIENCE), int(ItemId::FREE_GEM), int(ItemId::GOLD), int(ItemId::PARTY_EXP)};
static constexpr int GOLD = 2;
// The lengths of the paths are given in the units of a stage, of which the screen is ten high.
static constexpr float UNIT = 108;

void GlobalReceiveAnimationCanvas::OnCreate() {
  auto layer = [&](const char* name) {
    auto node = Make::Node(name, object());
    node->Fill();
    auto group = node->object()->Add<CanvasGroup>();
    group->blocksTouches = false;
    return node->object();
  };
  _rootEffect = layer("RootEffect");
  _rootItemIcon = layer("RootItemIcon");
}
GlobalReceiveAnimationCanvas::Place GlobalReceiveAnimationCanvas::EndPoint(int item) const {
  auto menu = Common::Inst()->GlobalMenu();
  const int id = ITEM_ID_LIST_TO_STATUS[item];
  if (id == int(ItemId::PARTY_EXP)) return menu->UserInfoView->Get<Element>()->ToWorld({140, -60});
  auto view = menu->ResourcesView->GetCurrencyView(id);
  return view ? view->ResourceIconObj()->Get<Element>()->worldPosition() : Place{1500, 1030};
}
GlobalReceiveAnimationCanvas::Place GlobalReceiveAnimationCanvas::BagIconPosition() const {
  return Common::Inst()->GlobalMenu()->ButtonGroupView->BagItemPlace()->worldPosition();
}
static bool IsInDungeon() {
  auto changer = ScreenChanger::Current();
  auto* top = changer ? changer->CurrentTopScene() : nullptr;
  return top && top->SceneID == int(ScreenName::Dungeon);
}
GlobalReceiveAnimationCanvas::Place GlobalReceiveAnimationCanvas::Jitter() {
  return {Random::Shared().Range(-.1f, .1f) * UNIT, Random::Shared().Range(-.1f, .1f) * UNIT};
}
// Two thirds of the way, and aside.
GlobalReceiveAnimationCanvas::Place GlobalReceiveAnimationCanvas::PassingPoint(Place from, Place to) {
  const Place way = to - from;
  const float length = std::hypot(way.x, way.y), aside = Random::Shared().Range(-1.5f, 1.5f) * UNIT;
  const Place along = length > 1e-5f ? way * (1 / length) : Place{};
  return from + way * .667f + Place{-along.y, along.x} * aside;
}
// A smooth way through three points.
static Vector2 Through(Vector2 a, Vector2 b, Vector2 c, float t) {
  auto bend = [](Vector2 p, Vector2 q, Vector2 r, Vector2 s, float t) {
    return (q * 2 + (r - p) * t + (p * 2 - q * 5 + r * 4 - s) * (t * t) +
            (q * 3 - p - r * 3 + s) * (t * t * t)) *
           .5f;
  };
  return t < .5f ? bend(a * 2 - b, a, b, c, t * 2) : bend(a, b, c, c * 2 - b, t * 2 - 1);
}
void GlobalReceiveAnimationCanvas::Fly(Icon icon, Icon trail, Place from, Place to, float delay,
                                       std::function<void()> onArrival) {
  const Place over = PassingPoint(from, to);
  Start(this, [=, this]() -> Task<> {
    co_await Seconds(delay, token());
    co_await Animate(this, 0.f, 1.f, SpeedRewardAnim, [=](float t) {
      const Place at = Through(from, over, to, t);
      if (icon) icon->SetWorldPosition(at);
      if (trail) trail->SetWorldPosition(at);
    }).SetEase(Ease::OUT_CUBIC);
    if (icon) icon->scale = {0, 0};
    if (onArrival) onArrival();
    co_await Seconds(.5, token());
    if (icon) icon->object()->Destroy();
    if (trail) trail->object()->Destroy();
  }).Forget();
}

Routine GlobalReceiveAnimationCanvas::PlaySounds() {
  for (int i = std::min(_rewardNum * _rewardLoop, 8); i > 0; --i) {
    SoundManager::Inst()->PlayCommonSE("se_sys_item_suction");
    co_await Seconds(.1);
  }
}
void GlobalReceiveAnimationCanvas::MoveRewardEndPoint(int itemId, Place start) {
  auto it = std::ranges::find(ITEM_ID_LIST_TO_STATUS, itemId);
  if (it != ITEM_ID_LIST_TO_STATUS.end()) Run(FlyItem(int(it - ITEM_ID_LIST_TO_STATUS.begin()), start));
}
Routine GlobalReceiveAnimationCanvas::FlyItem(int item, Place start) {
  const Place end = EndPoint(IsInDungeon() ? GOLD : item);
  Run(PlaySounds());
  for (int i = 0; i < _rewardNum * _rewardLoop; ++i) {
    auto icon = Make::Box("Reward", _rootItemIcon, BoxStyle::Flat({0, 0, 0, 0}), {64, 64});
    icon->preserveAspect = true;
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(icon, ITEM_ID_LIST_TO_STATUS[item]);
    const Place aside = Jitter();
    icon->Get<Element>()->SetWorldPosition(start);
    Fly(icon->Get<Element>(), CreateTrailEffect(start, -1, 100)->Get<Element>(), start + aside, end + aside,
        0, {});
    co_await Seconds(IntervalRewardAnim);
  }
}
void GlobalReceiveAnimationCanvas::MoveRewardEndPoint(Ptr<SceneObject> icon, Place start, Place end) {
  Run(FlyCopies(icon, start, end));
}
Routine GlobalReceiveAnimationCanvas::FlyCopies(Ptr<SceneObject> icon, Place start, Place end) {
  for (int i = 0; i < 5 && icon; ++i) {
    auto copy = icon->Clone(_rootItemIcon)->Get<Element>();
    copy->object()->SetActive(i == 0);
    copy->SetWorldPosition(start);
    const Place aside = Jitter();
    auto arrived = i ? std::function<void()>() : [this] { Run(PlaySounds()); };
    Fly(copy, CreateTrailEffect(start, -1, 100)->Get<Element>(), start + aside, end + aside, 0, arrived);
    co_await Seconds(IntervalRewardAnim);
  }
}
void GlobalReceiveAnimationCanvas::MoveRewardIconListToEndPoint(std::vector<Icon> icons) {
  const Place aside = Jitter(), end = IsInDungeon() ? EndPoint(GOLD) : BagIconPosition() + aside;
  float delay = 0;
  for (auto& icon : icons) {
    if (auto button = icon->Get<Button>()) button->Destroy();
    icon->object()->SetParent(_rootItemIcon);
    icon->SetWorldPosition(TrfDefaultPos + aside);
    auto trail = CreateTrailEffect(icon->worldPosition(), -1, 100)->Get<Element>();
    const Vector2 full = icon->scale;
    Animate(this, 0.f, 1.f, SpeedRewardAnim,
            [icon, full](float t) {
              if (icon) icon->scale = full * (1 - t) + Vector2{.5f, .5f} * t;
            })
        .SetDelay(delay)
        .SetEase(Ease::OUT_CUBIC);
    Fly(icon, trail, icon->worldPosition(), end, delay,
        [] { SoundManager::Inst()->PlayCommonSE("se_sys_item_suction"); });
    delay += IntervalRewardAnim;
  }
}
Ptr<SceneObject> GlobalReceiveAnimationCanvas::CreateTrailEffect(Place start, int sortingLayerId,
                                                                 int sortingOrder) {
  auto glow = Make::Box("Trail", _rootEffect,
                        {.top = {255, 250, 200, 150},
                         .bottom = {255, 200, 230, 150},
                         .radius = 40,
                         .shadow = 14,
                         .shade = {255, 220, 120, 120}},
                        {7 * _effScale, 7 * _effScale});
  glow->raycastTarget = false;
  glow->Get<Element>()->SetWorldPosition(start);
  if (sortingLayerId != -1) {
    auto canvas = glow->object()->Add<Canvas>();
    canvas->overrideSorting = true;
    canvas->sortingLayer = sortingLayerId;
    canvas->sortingOrder = sortingOrder;
  }
  return glow->object();
}
void GlobalReceiveAnimationCanvas::OnEffectDestroy() {
  StopRoutines();
  for (int i = _rootItemIcon->childCount(); i-- > 0;) _rootItemIcon->child(i)->Destroy();
}
