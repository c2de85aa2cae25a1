/*
 * Shows pictures for a unit's state effects from objects made beforehand and switched on and off.
 * The first pool compares the unit's stacks with what is shown each frame, and needs Init, then
 * AttachBuffPool, before anything can appear. The second is driven by UpStack: it lights a front
 * and a back picture, and OnUpdate ages, fades and hides them. Both keep pointers into the
 * settings, which must outlive them.
 */
#include "Screens/Battle/UI/StateEffectObjectPool.h"

#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Graphic.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

// Without an address the object is made but has no image, so callers can treat it like the others.
static Ptr<SceneObject> CreateObject(const std::string& name, const std::string& address,
                                     Ptr<SceneObject> parent, Vector3 offset) {
  auto object = SceneObject::Create(name, parent);
  object->Add<Element>()->position = {offset.x, offset.y};
  if (!address.empty()) {
    auto image = object->Add<Image>();
    image->address = address;
    // The picture must not catch touches meant for what lies under it.
    image->raycastTarget = false;
    image->SetNativeSize();
  }
  object->SetActive(false);
  return object;
}

// The counterpart for the stage: a sprite placed in the world instead of an element of the
// interface.
static Ptr<SceneObject> CreateSprite(const std::string& name, const std::string& address,
                                     Ptr<SceneObject> parent, Vector3 offset) {
  auto object = SceneObject::Create(name, parent);
  object->position = offset;
  if (!address.empty()) {
    auto sprite = object->Add<SpriteRenderer>();
    sprite->sprite = LoadPicture(address);
    sprite->upright = true;
  }
  object->SetActive(false);
  return object;
}

// --- What lasts

void StateEffectObjectPool::Init(const BattleUnit& selfUnit, const ObjectSettings& s) {
  _selfUnit = &selfUnit;
  using enum ObjectType;
  for (auto [type, info] : {std::pair(STUN, &s.Stun),
                            {BUFF, &s.Buff},
                            {DEBUFF, &s.Debuff},
                            {SHIELD, &s.Shield},
                            {NO_DAMAGE, &s.NoDamage},
                            {DOT_DAMAGE, &s.DotDamage},
                            {DOT_RECOVERY, &s.DotRecovery}})
    _stacks.push_back({type, info, 0, {}});
}

void StateEffectObjectPool::AttachBuffPool(Ptr<SceneObject> uiRoot, Ptr<SceneObject> worldRoot) {
  for (auto& stack : _stacks) {
    for (auto& object : stack.ObjectList)
      if (object) object->Destroy();
    stack.ObjectList.clear();
    // The new objects start hidden, so the count must start at 0 too; OnUpdate then lights as many
    // as the unit still has.
    stack.Count = 0;
    using Root = StateEffectObjectSettings::ObjectRootType;
    // A missing root leaves the list empty, and OnUpdate then clamps the count to 0.
    if (auto root = stack.Info->RootType == Root::WORLD ? worldRoot : uiRoot) CreatePoolObject(stack, root);
  }
}

void StateEffectObjectPool::CreatePoolObject(ObjectStackStatus& stack, Ptr<SceneObject> parent) {
  auto& info = *stack.Info;
  const bool isOnStage = info.RootType == StateEffectObjectSettings::ObjectRootType::WORLD;
  for (int i = 0; i < info.MaxStack; ++i) {
    const std::string name = "Effect" + std::to_string(int(stack.Type)) + "_" + std::to_string(i);
    auto object = (isOnStage ? CreateSprite : CreateObject)(name, info.Template, parent, info.Offset);
    // Only pictures on the stage grow with the unit's own effect scale; those on the panel take
    // the setting alone.
    if (isOnStage)
      object->scale = info.Scale * _selfUnit->Status.EffectScale;
    else
      object->Get<Element>()->scale = {info.Scale.x, info.Scale.y};
    stack.ObjectList.push_back(object);
  }
}

void StateEffectObjectPool::OnUpdate() {
  for (auto& stack : _stacks) {
    // Five stacks with three pictures show three.
    int count = std::clamp(_selfUnit->StateEffect.GetStack(stack.Type), 0, int(stack.ObjectList.size()));
    // With effects off the count may fall but not rise: with two shown, a third stack adds
    // nothing, while a drop to one still hides one.
    if (IsOffHitEffect) count = std::min(count, stack.Count);
    // The first Count objects are the lit ones, so lighting goes up from there and hiding comes
    // down from the end.
    for (; stack.Count < count; ++stack.Count)
      if (auto& object = stack.ObjectList[stack.Count]) object->SetActive(true);
    for (; stack.Count > count; --stack.Count)
      if (auto& object = stack.ObjectList[stack.Count - 1]) object->SetActive(false);
  }
}

// --- What flashes up

void StateEffectOneShotObjectPool::Init(const BattleUnit& selfUnit, const ObjectSettings& s,
                                        Ptr<SceneObject> frontRoot, Ptr<SceneObject> backRoot) {
  using enum ObjectType;
  _scale = selfUnit.Status.EffectScale;
  for (auto [type, info] : {std::pair(HIT, &s.Hit),
                            {HIT_EX, &s.HitEx},
                            {HEAL, &s.Heal},
                            {BUFF, &s.Buff},
                            {DEBUFF, &s.Debuff},
                            {CC, &s.Cc}}) {
    // All lists are filled here and never grow later, so _currentFrontSolo can point at an entry.
    auto& pool = _pools.emplace_back(ObjectStackInfo{type, info, {}, {}, 0});
    auto make = [&](const std::string& name, const std::string& address, Ptr<SceneObject> parent) {
      auto object = CreateObject(name, address, parent, info->Offset);
      // OnUpdate fades through this group, so each flash needs one.
      object->Add<CanvasGroup>();
      return ObjectLifeTimeInfo{0, 0, object};
    };
    const std::string name = "Flash" + std::to_string(int(type));
    for (int i = 0; i < info->MaxStack; ++i)
      pool.FrontList.push_back(make(name + "_" + std::to_string(i), info->Template, frontRoot));
    pool.Back = make(name, info->BackTemplate, backRoot);
  }
}

void StateEffectOneShotObjectPool::Light(ObjectLifeTimeInfo& info, float duration) {
  info.LifeTime = info.Duration = duration;
  if (!info.Object) return;
  info.Object->SetActive(false);  // what is seen begins anew
  // A duration of 0 leaves it hidden.
  info.Object->SetActive(duration > 0);
}
void StateEffectOneShotObjectPool::Clean(ObjectLifeTimeInfo& info) {
  info.LifeTime = 0;
  if (info.Object) info.Object->SetActive(false);
}
template <class F>
void StateEffectOneShotObjectPool::Each(F&& f) {
  for (auto& pool : _pools) {
    for (auto& front : pool.FrontList) f(front);
    f(pool.Back);
  }
}

// Lights the next front picture and the type's single back picture. An unknown type does nothing
// and returns null, as does a type without a sound path.
const std::string* StateEffectOneShotObjectPool::UpStack(ObjectType type) {
  auto pool = std::ranges::find_if(_pools, [&](auto& p) { return p.Type == type; });
  if (pool == _pools.end()) return nullptr;
  if (!pool->FrontList.empty()) {
    auto& front = pool->FrontList[pool->Next];
    // Three pictures are used as 0, 1, 2, 0, so a fourth quick flash takes over the oldest one.
    pool->Next = (pool->Next + 1) % pool->FrontList.size();
    if (pool->Info->IsFrontSolo) {
      // The last solo picture of whatever type goes out, unless it is the very one about to be lit
      // again.
      if (_currentFrontSolo && _currentFrontSolo != &front) Clean(*_currentFrontSolo);
      _currentFrontSolo = &front;
    }
    Light(front, pool->Info->Duration);
  }
  for (auto& other : _pools)
    if (&other != &*pool) Clean(other.Back);
  Light(pool->Back, pool->Info->Duration);
  return pool->Info->SoundPath.empty() ? nullptr : &pool->Info->SoundPath;
}

void StateEffectOneShotObjectPool::CleanAll() {
  Each([](auto& info) { Clean(info); });
  _currentFrontSolo = nullptr;
}

void StateEffectOneShotObjectPool::OnUpdate() {
  const float dt = World::current->delta;
  Each([&](auto& info) {
    if (info.LifeTime <= 0) return;
    info.LifeTime -= dt;
    if (info.LifeTime <= 0) {
      // Forgets the solo picture once it has run out, so a later flash has nothing to put out.
      if (_currentFrontSolo == &info) _currentFrontSolo = nullptr;
      return Clean(info);
    }
    if (!info.Object) return;  // it grows quickly and fades
    // Time runs at 5/3 speed here: with a duration of 1, the flash is fully grown after about .09,
    // starts to fade at .2 and is invisible from .6, though it stays active until its life ends.
    const float t = (info.Duration - info.LifeTime) * TIME_SCALE, in = std::min(t * 7, 1.f);
    info.Object->template Get<CanvasGroup>()->alpha = in * std::clamp((info.Duration - t) * 1.5f, 0.f, 1.f);
    // It grows from .6 of the unit's effect scale to the whole.
    const float scale = _scale * (.6f + .4f * in);
    info.Object->template Get<Element>()->scale = {scale, scale};
  });
}
