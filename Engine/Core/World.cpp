#include "Engine/Core/World.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>
#include <thread>

#include "Engine/Core/Scene.h"

namespace Engine {
World::World() { current = this; }
World::~World() {
  Reset();
  Bury();
  current = nullptr;
}
void World::Register(Component& c) {
  int hooks = c._kind->hooks;
  components.push_back(&c);
  if (hooks & ComponentKind::UPDATE) updating.push_back(&c);
  if (hooks & ComponentKind::FIXED_UPDATE) fixedUpdating.push_back(&c);
  if (hooks & ComponentKind::LATE_UPDATE) lateUpdating.push_back(&c);
}
template <class F>
void World::Each(std::vector<Component*>& list, F f) {
  for (size_t i = 0, n = list.size(); i < n; ++i)
    if (auto* c = list[i]; c->running() && c->_started) try {
        f(*c);
      } catch (...) {
        Errors::Report(std::current_exception());
      }
}
void World::Start() {
  for (size_t i = 0; i < starting.size(); ++i) {
    auto* c = starting[i];
    c->_starting = false;
    if (!c->running()) continue;  // shown again, it comes back
    c->_started = true;
    try {
      c->OnStart();
    } catch (...) {
      Errors::Report(std::current_exception());
    }
  }
  starting.clear();
}
void World::Poll(Phase phase) {
  Link now;
  now.TakeAll(waits[int(phase)]);
  while (!now.Alone()) {
    auto* w = static_cast<Wait*>(now.next);
    bool ready = true;
    try {
      ready = w->token.orphaned() || w->Ready();
    } catch (...) {
      w->error = std::current_exception();
    }
    if (ready)
      w->Wake();
    else
      waits[int(phase)].Append(*w);
  }
}
void World::Step(float dt) {
  ++frame;
  unscaledDelta = dt;
  delta = std::min(dt, maxStep) * timeScale;
  now[int(Clock::GAME)] += delta;
  now[int(Clock::UNSCALED)] += dt;
  now[int(Clock::REAL)] += dt;

  OnStage::Run(Stage::INPUT);
  double step = std::round(double(fixedStep) * 1e6) / 1e6;  // 0.02 has no exact float
  for (_fixed += delta; _fixed >= step - 1e-7; _fixed -= step) {
    Start();
    now[int(Clock::FIXED)] += step;
    Each(fixedUpdating, [](Component& c) { c.OnFixedUpdate(); });
    Poll(Phase::FIXED);
  }
  Start();
  Each(updating, [](Component& c) { c.OnUpdate(); });
  Poll(Phase::UPDATE);
  OnStage::Run(Stage::TWEENS);
  OnStage::Run(Stage::ANIMATORS);
  Each(lateUpdating, [](Component& c) { c.OnLateUpdate(); });
  OnStage::Run(Stage::LAST);
  OnStage::Run(Stage::LAYOUT);
  OnStage::Run(Stage::DRAW);
  Poll(Phase::END_OF_FRAME);
  for (size_t i = 0; i < later.size(); ++i)
    if (later[i].first <= now[0]) {
      auto object = later[i].second;
      later.erase(later.begin() + i--);
      if (object) object->Destroy();
    }
  Bury();
  scenes.Apply();
  OnStage::Run(Stage::LAST);
}
void World::Bury() {
  Frame::DropAll(Frame::doomed);
  if (_reset) {
    if (_templates) roots.push_back(std::move(_templates));
    while (!roots.empty()) roots.back()->Destroy();
  }
  bool died = !doomed.empty() || !doomedComponents.empty();
  while (!doomed.empty() || !doomedComponents.empty()) {
    auto objects = std::exchange(doomed, {});
    for (auto* o : objects) o->End();
    for (auto* c : std::exchange(doomedComponents, {})) {
      if (c->_object->destroyed()) continue;  // ends with its object
      c->End();
      auto& list = c->_object->_components;
      auto it = std::ranges::find_if(list, [&](auto& x) { return x.get() == c; });
      buried.push_back(std::move(*it));
      list.erase(it);
    }
  }
  Frame::DropAll(Frame::doomed);
  if (died)
    for (auto* list : {&components, &updating, &fixedUpdating, &lateUpdating, &starting})
      std::erase_if(*list, [](Component* c) { return c->destroyed(); });
  if (!buried.empty()) Free();
  if (std::exchange(_reset, false)) {
    Frame::DropAll(Frame::unowned);
    auto drop = [](auto& self, Object& o) -> void {
      Frame::DropAll(o.frames());
      if (auto* s = dynamic_cast<SceneObject*>(&o)) {
        for (auto& c : s->_components) self(self, *c);
        for (auto& c : s->_children) self(self, *c);
      }
    };
    for (auto& b : buried) drop(drop, *b);
    buried.clear();
  }
}
void World::Free() {
  auto free = [](auto& self, Object& o) -> bool {  // nothing runs on it or on anything below
    if (!o.frames().Alone()) return false;
    if (auto* s = dynamic_cast<SceneObject*>(&o)) {
      for (auto& c : s->_components)
        if (!self(self, *c)) return false;
      for (auto& c : s->_children)
        if (!self(self, *c)) return false;
    }
    return true;
  };
  // A large screen goes piece by piece, over several frames: all at once it would hold one up.
  constexpr int MOST = 1500;
  int freed = 0;
  std::vector<std::unique_ptr<Object>> pieces;
  for (bool again = true; std::exchange(again, false);)
    for (size_t i = 0; i < buried.size() && freed < MOST; ++i)
      // What others destroyed while these went still has its hooks before it.
      if (buried[i]->_tokenFired && free(free, *buried[i])) {
        pieces.push_back(std::move(buried[i]));
        buried.erase(buried.begin() + i--);
        for (; !pieces.empty() && freed < MOST; ++freed) {
          auto dead = std::move(pieces.back());
          pieces.pop_back();
          if (auto* s = dynamic_cast<SceneObject*>(dead.get()))
            for (auto& child : std::exchange(s->_children, {})) {
              child->_parent = nullptr;
              pieces.push_back(std::move(child));
            }
        }
        again = true;
      }
  std::ranges::move(pieces, std::back_inserter(buried));
}
void World::Reset() { _reset = true; }
Ptr<SceneObject> World::Find(std::string_view name) const {
  auto find = [&](auto& self, const SceneObject& o) -> Ptr<SceneObject> {
    if (!o.active()) return {};
    if (o.name == name) return const_cast<SceneObject*>(&o);
    for (int i = 0; i < o.childCount(); ++i)
      if (auto f = self(self, *o.child(i))) return f;
    return {};
  };
  for (auto& root : roots)
    if (auto f = find(find, *root)) return f;
  return {};
}
Ptr<SceneObject> World::Templates() {
  if (!_templates) {
    _templates = std::make_unique<SceneObject>();
    _templates->name = "Templates";
    _templates->_active = false;
  }
  return _templates.get();
}

Task<> SweepAssets(Token token) {
  OnSweep::Run();
  co_await NextFrame(token);
}

// ---------------------------------------------------------------- the clock on the wall
static double Awake() {
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
static double WithSleep() {
  timespec t;
  clock_gettime(CLOCK_BOOTTIME, &t);
  return double(t.tv_sec) + double(t.tv_nsec) * 1e-9;
}
RealTime::RealTime() : _last(WithSleep()), _lastAwake(Awake()) {}
float RealTime::Wait(World& world) {
  double next = _lastAwake + 1.0 / (world.targetFrameRate > 0 ? world.targetFrameRate : 60);
  if (double rest = next - Awake(); rest > 0)
    std::this_thread::sleep_for(std::chrono::duration<double>(rest));
  double awake = Awake(), all = WithSleep();
  double step = awake - std::exchange(_lastAwake, awake);
  double slept = all - std::exchange(_last, all) - step;
  if (slept > 0.01) world.now[int(Clock::REAL)] += slept;
  return float(step);
}
}  // namespace Engine
