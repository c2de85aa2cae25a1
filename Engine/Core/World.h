// The frame: what runs when, the clocks, and the waits that they end.
#pragma once
#include "Engine/Core/Event.h"
#include "Engine/Core/Scenes.h"

namespace Engine {
class SceneObject;
class Component;

// GAME follows the time scale and is held back when a frame takes longer than the largest step. UNSCALED is
// the time of the frames, REAL counts the device's sleep, too. FIXED moves by whole fixed steps.
enum class Clock { GAME, UNSCALED, REAL, FIXED };
enum class Phase { FIXED, UPDATE, END_OF_FRAME };  // when waits are asked

// Where the parts of the engine join the frame. Between INPUT and TWEENS run the hooks of components and the
// waits, between ANIMATORS and LAYOUT the late updates. What begins after its own stage is seen in this
// frame, too: LAST, before the layout and after everything, shows how it begins.
enum class Stage { INPUT, TWEENS, ANIMATORS, LAYOUT, DRAW, LAST };
// `REGISTER OnStage(Stage::TWEENS, [] { … });`
class OnStage {
 public:
  OnStage(Stage stage, void (*run)()) : _run(run), _next(std::exchange(first[int(stage)], this)) {}
  static void Run(Stage stage) {
    for (auto* s = first[int(stage)]; s; s = s->_next) s->_run();
  }

 private:
  static inline constinit const OnStage* first[int(Stage::LAST) + 1] = {};
  void (*_run)();
  const OnStage* _next;
};

// Steps everything. Tests call `Step` by hand; the program does it through `RealTime`.
class World {
 public:
  static inline World* current = nullptr;
  World();
  ~World();
  void Step(float dt);
  void Reset();  // next safe point: everything is destroyed and every frame freed

  double now[4] = {0.5, 0.5, 0.5, 0.5};
  float timeScale = 1, fixedStep = 0.02f, maxStep = 1e9f;
  float delta = 0, unscaledDelta = 0;
  int frame = 0;
  int targetFrameRate = -1;  // of `RealTime`; -1 is 60
  Scenes scenes;

  // What the device tells.
  Event<bool> focusChanged, paused;
  Event<> quitting;
  bool quit = false;  // asks the program to end after this frame

  template <class T>
  Ptr<T> First() const;  // over all scenes, active ones only
  template <class T>
  std::vector<Ptr<T>> All(bool inactive = false) const;
  Ptr<SceneObject> Find(std::string_view name) const;  // an active one, anywhere
  Ptr<SceneObject> Templates();  // objects below it are never active and not found: they are for cloning

  // engine side
  Link waits[3];
  std::vector<Component*> components;  // in creation order
  std::vector<std::unique_ptr<SceneObject>> roots;
  std::vector<SceneObject*> doomed;  // destroyed this frame: hooks still to run
  std::vector<Component*> doomedComponents;
  std::vector<std::unique_ptr<Object>> buried;             // hooks have run; memory still in use
  std::vector<std::pair<double, Ptr<SceneObject>>> later;  // to be destroyed then
  std::vector<Component*> updating, fixedUpdating, lateUpdating, starting;
  void Poll(Phase);
  void Register(Component& c);
  void Bury();

 private:
  template <class F>
  void Each(std::vector<Component*>& list, F f);
  void Start();
  void Free();
  double _fixed = 0;
  bool _reset = false;
  friend class SceneObject;
  std::unique_ptr<SceneObject> _templates;
};

// Steps a world by the clock on the wall.
class RealTime {
 public:
  RealTime();
  float Wait(World& world);  // sleeps until the next frame is due; gives the seconds since the last
 private:
  double _last, _lastAwake;
};

struct FrameWait : Wait {  // base of all waits that are asked once per frame
  Phase phase;
  explicit FrameWait(Phase p = Phase::UPDATE, Token t = {}) : Wait(std::move(t)), phase(p) {}
  bool await_ready() { return cancelled; }
  template <class P>
  void await_suspend(std::coroutine_handle<P> h) {
    Suspend(h.promise(), World::current->waits[int(phase)]);
  }
  void await_resume() { Check(); }
};
inline FrameWait NextFrame(Token t = {}) { return FrameWait(Phase::UPDATE, std::move(t)); }
inline FrameWait NextFixedStep(Token t = {}) { return FrameWait(Phase::FIXED, std::move(t)); }
inline FrameWait EndOfFrame(Token t = {}) { return FrameWait(Phase::END_OF_FRAME, std::move(t)); }

struct Seconds : FrameWait {  // ends on the first frame at which the whole time has passed
  Clock clock;
  double end;
  explicit Seconds(double s, Token t = {}) : Seconds(s, Clock::GAME, std::move(t)) {}
  Seconds(double s, Clock c, Token t = {})
      : FrameWait(c == Clock::FIXED ? Phase::FIXED : Phase::UPDATE, std::move(t)),
        clock(c),
        end(World::current->now[int(c)] + s) {}
  bool Ready() override {
    return World::current->now[int(clock)] >= end - 1e-6;
  }  // sums of steps are not exact
  bool await_ready() { return cancelled || Ready(); }
};
template <class F>
struct Until : FrameWait {  // tested at once, then once per frame
  F test;
  explicit Until(F f, Token t = {}) : FrameWait(Phase::UPDATE, std::move(t)), test(std::move(f)) {}
  bool Ready() override { return test(); }
  bool await_ready() { return cancelled || test(); }
};
Task<> SweepAssets(Token token = {});  // frees what nothing uses any more; takes a frame
}  // namespace Engine
