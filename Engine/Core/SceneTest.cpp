/*
 * Tests the tree, copies, scenes, events and coroutines, with a World of its own for each test. A
 * Teller component adds a word to the shared string `told` in the hooks it overrides; Told hands
 * the text over and empties it, so an expectation covers what has happened since the one before.
 * world.Step moves the frame on, which lets queued starts, updates, last hooks, scene orders and
 * waiting coroutines run.
 */
using namespace Engine;
namespace {
std::string told;
struct Teller : Component {
  HAS_FIELDS
  Ptr<SceneObject> inside, outside;
  PtrList<Component> both;

 protected:
  void OnCreate() override { told += "create "; }
  void OnEnable() override { told += "enable "; }
  void OnStart() override { told += "start "; }
  void OnFixedUpdate() override { told += "fixed "; }
  void OnUpdate() override { told += "update "; }
  void OnLateUpdate() override { told += "late "; }
  void OnDisable() override { told += "disable "; }
  void OnDestroy() override { told += "destroy "; }
};
FIELDS_IN(Teller, Component, inside, outside, both)
struct ISpeaker {
  virtual ~ISpeaker() = default;
};
struct Quiet : Component, ISpeaker {};

struct Tree : testing::Test {
  World world;
  std::string Told() { return std::exchange(told, {}); }
  void SetUp() override { told.clear(); }
};
}  // namespace

TEST_F(Tree, hooksFollowTheActiveState) {
  // One Step(0.25f) then holds exactly one fixed update.
  world.fixedStep = 0.25f;
  auto parent = SceneObject::Create("parent");
  parent->SetActive(false);
  auto o = SceneObject::Create("o", parent);
  auto t = o->Add<Teller>();
  world.Step(0.25f);
  EXPECT_EQ(Told(), "") << "never active, so not created";
  // SetActive runs these hooks at once, while OnStart waits for the next Step.
  parent->SetActive(true);
  EXPECT_EQ(Told(), "create enable ");
  world.Step(0.25f);
  EXPECT_EQ(Told(), "start fixed update late ");
  t->SetEnabled(false);
  world.Step(0.25f);
  EXPECT_EQ(Told(), "disable ");
  t->SetEnabled(true);
  parent->Destroy();
  EXPECT_FALSE(o);
  EXPECT_EQ(Told(), "enable ") << "the last hooks wait for the end of the frame";
  world.Step(0);
  EXPECT_EQ(Told(), "disable destroy ");
}

TEST_F(Tree, aChildThatMovesOrGoesInItsHookLeavesItsSiblingsTheirs) {
  // Static, since a local class cannot capture but may use a static of the function.
  static std::function<void(SceneObject&)> act;
  struct Restless : Component {
    void OnEnable() override { act(*object()); }
  };
  auto elsewhere = SceneObject::Create("elsewhere");
  // In turn: the object destroys itself, goes behind its siblings, leaves for another parent, and
  // pulls away the sibling after it while RunHooks is in its walk over them.
  const std::function<void(SceneObject&)> acts[] = {
      [](SceneObject& o) { o.Destroy(); }, [](SceneObject& o) { o.SetAsLastSibling(); },
      [&](SceneObject& o) { o.SetParent(elsewhere); },
      [&](SceneObject& o) { o.parent()->child(2)->SetParent(elsewhere); }};
  for (auto& each : acts) {
    act = each;
    auto parent = SceneObject::Create("parent");
    parent->SetActive(false);
    SceneObject::Create("first", parent)->Add<Teller>();
    SceneObject::Create("restless", parent)->Add<Restless>();
    for (auto* name : {"third", "fourth"}) SceneObject::Create(name, parent)->Add<Teller>();
    parent->SetActive(true);
    // Three Tellers, three pairs: none is left out and none is told twice, wherever `third` ends
    // up.
    EXPECT_EQ(Told(), "create enable create enable create enable ") << &each - acts;
  }
}

TEST_F(Tree, copiesPointIntoTheCopy) {
  // Objects below Templates() are not active in the tree, so Teller gets no hook there.
  auto blueprint = SceneObject::Create("window", world.Templates());
  auto outside = SceneObject::Create("outside");
  auto part = SceneObject::Create("part", blueprint);
  auto t = part->Add<Teller>();
  t->inside = blueprint;
  t->outside = outside;
  // One reference into the tree to be copied and one out of it: the first must change to the copy,
  // the second must stay.
  t->both = {t, outside->Add<Quiet>()};
  EXPECT_FALSE(blueprint->parent());
  EXPECT_FALSE(world.Find("part")) << "templates are out of the world";
  EXPECT_EQ(Told(), "");

  auto copy = blueprint->Clone(nullptr);
  EXPECT_EQ(Told(), "create enable ");
  auto u = copy->child(0)->Get<Teller>();
  EXPECT_EQ(u->inside, copy);
  EXPECT_EQ(u->outside, outside);
  EXPECT_EQ(u->both[0], u);
  EXPECT_EQ(u->both[1], outside->Get<Quiet>());
  EXPECT_EQ(world.First<Teller>(), u);
  EXPECT_EQ(world.First<ISpeaker>(), outside->Get<ISpeaker>());
}

TEST_F(Tree, changesItsParentWithOrWithoutItsPlace) {
  auto a = SceneObject::Create("a"), b = SceneObject::Create("b", a), c = SceneObject::Create("c", a);
  a->position = {10, 0, 0};
  a->scale = {2, 2, 2};
  b->position = {1, 2, 3};
  // Scaled by 2 and then shifted by 10 in x: 2 + 10, 4 and 6.
  EXPECT_EQ(b->worldPosition(), (Vector3{12, 4, 6}));
  b->SetParent(nullptr, true);
  EXPECT_EQ(b->position, (Vector3{12, 4, 6}));
  b->SetParent(a, true);
  EXPECT_EQ(b->position, (Vector3{1, 2, 3}));
  EXPECT_EQ(b->siblingIndex(), 1);
  EXPECT_THROW(a->SetParent(b), std::logic_error);
  b->SetParent(nullptr);
  EXPECT_EQ(b->worldPosition(), (Vector3{1, 2, 3}));
}

TEST_F(Tree, listsSurviveWhatHappensInTheirWalk) {
  PtrList<SceneObject> list;
  for (auto* name : {"a", "b", "c", "d"}) list.Add(SceneObject::Create(name));
  std::string seen;
  // `a` destroys `b` before the walk gets there, so `b` is skipped; the three added ones are not
  // visited in this walk and are what remains.
  for (auto o : list) {
    seen += o->name;
    if (o->name == "a") list[1]->Destroy();
    list.Remove(o);
    list.Add(SceneObject::Create(o->name + "2"));
  }
  EXPECT_EQ(seen, "acd");
  EXPECT_EQ(list.size(), 3u);
}

TEST_F(Tree, scenesReplaceAllButWhatIsKept) {
  std::string events;
  world.scenes.firstLoaded.Add(nullptr, [&] { events += "first "; });
  world.scenes.activeChanged.Add(nullptr, [&](std::string a, std::string b) { events += a + ">" + b + " "; });
  world.scenes.loaded.Add(nullptr, [&](std::string name, SceneMode) { events += name + " "; });
  auto load = [&](std::string name, SceneMode mode) {
    world.scenes.Load(name, [name] { SceneObject::Create("in " + name)->Add<Teller>(); }, mode).Forget();
    world.Step(0);
  };
  load("A", SceneMode::SINGLE);
  auto hub = SceneObject::Create("hub");
  world.scenes.Keep(hub);
  load("B", SceneMode::ADDITIVE);
  EXPECT_TRUE(world.Find("in A"));
  load("C", SceneMode::SINGLE);
  EXPECT_TRUE(hub);
  EXPECT_EQ(world.roots.size(), 2u);
  // A is first and becomes active; B is added without a change of the active scene; C replaces
  // both. The kept `hub` and the root of C make the two roots.
  EXPECT_EQ(events, ">A A first B A>C C ");
  world.scenes.Load("D").Forget();
  EXPECT_EQ(Errors::Take(), std::vector<std::string>{"no scene of that name: D"});
}

TEST_F(Tree, eventsKeepWhatTheTemplateBound) {
  Event<int> e;
  std::string heard;
  e.Bind(nullptr, [&](int) { heard += "template "; });
  auto owner = SceneObject::Create("owner");
  e.Add(owner, [&](int) { heard += "owned "; });
  e(1);
  // Drops what came by Add and leaves what came by Bind, so e(2) reaches the template's alone.
  e.Clear();
  e(2);
  EXPECT_EQ(std::exchange(heard, ""), "template owned template ");
  owner->Destroy();
  e.Add(owner, [&](int) { heard += "late "; });
  e(3);
  EXPECT_EQ(heard, "template ") << "who has gone already never hears";
}

TEST(Handles, oneOfAnotherClassIsNone) {
  World world;
  struct Other : Component {};
  Ptr<Component> handle = SceneObject::Create("x")->Add<Element>();
  EXPECT_TRUE(handle.As<Element>());
  EXPECT_FALSE(handle.As<Other>());
}

// Its captures lie with who awaits it.
TEST(Tasks, aLambdaWithCapturesEndsWithWhoAwaitsIt) {
  static int steps;
  struct Worker : Object {
    Task<> Work(int count) {
      // A coroutine lambda reads its captures from the lambda object. Here that is a temporary of
      // the awaiting expression, so it lives as long as the wait.
      co_await [count]() -> Task<> {
        steps = count;
        co_await NextFrame();
        steps = 0;
      }();
    }
  };
  World world;
  auto worker = std::make_unique<Worker>();
  worker->Work(1).Forget();
  // Ends Work at its wait: were it still to run, the Step would set `steps` to 0.
  worker.reset();
  world.Step(0);
  EXPECT_EQ(steps, 1);

  // One that is running goes on up to its next wait.
  auto cancel = [](CancelSource source) -> Task<> {
    co_await [source]() mutable -> Task<> {
      co_await NextFrame();
      source.Cancel();
      // Still reached, since cancelling takes hold at the next wait; so 3 is not.
      steps = 2;
      co_await NextFrame();
      steps = 3;
    }()
                                       .With(source.token());
  };
  cancel(CancelSource()).Forget();
  for (int frame = 0; frame < 3; ++frame) world.Step(0);
  EXPECT_EQ(steps, 2);

  auto count = [&world]() -> Task<> {
    co_await NextFrame();
    world.frame = 0;
  };
  EXPECT_THROW(count().Forget(), std::logic_error) << "nobody keeps its captures";
}
