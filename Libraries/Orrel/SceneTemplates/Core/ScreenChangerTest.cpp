/*
 * Runs a real changer in a World stepped frame by frame, with a Loader that makes templates on the
 * spot and can hold them at a gate. Screens and events append words to one string, so comparing it
 * checks both what happens and in which order. The last test checks the conversions of
 * SceneParameters alone.
 */
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"

using namespace Engine;
namespace {
std::string told;

struct Teller : Component, IConstructibleFromScene {
  // Tells words such as "construct1! "; a bag without "say" adds nothing after the name. The
  // dispose listener is added here, so a screen that was never constructed tells no disposal.
  void Construct(Ptr<ScreenInstance> host, SceneParametersPtr parameters) override {
    told += "construct" + object()->name + parameters->GetValue<std::string>("say") + " ";
    host->OnDisposed.Add(this, [this] { told += "dispose" + object()->name + " "; });
  }
};

// Templates come when the gate opens; number 9 has none, and 8 brings an additive screen.
struct Loader : Object, IScreenLoader {
  static inline Completion<> gate{nullptr};
  static inline int held;
  Task<> Load(std::shared_ptr<LoadScreenOperation> operation, Token token) override {
    operation->NotifyBeginLoading();
    // A copy, so that this load stays at the gate it came to even if a test puts a new one in its
    // place.
    auto open = gate;
    co_await open.With(token);
    if (operation->SceneID == 9) {
      operation->NotifyFailure("no template");
      co_return;
    }
    // Counts templates not yet unloaded; a failed load doesn't get here, and the "+" of screen 8
    // isn't counted on its own.
    ++held;
    auto root = Template(std::to_string(operation->SceneID));
    if (operation->SceneID == 8) AdditiveOf(*root).push_back(Template("+"));
    operation->NotifySuccess(root);
  }
  void Unload(int) override { --held; }
  static Ptr<ScreenInstance> Template(std::string name) {
    // Made under Templates(), which keeps them out of the world's roots that the rows count.
    auto root = SceneObject::Create(name, World::current->Templates());
    root->Add<Canvas>();
    root->Add<Teller>();
    return root->Add<ScreenInstance>();
  }
  static std::vector<Ptr<ScreenInstance>>& AdditiveOf(ScreenInstance& s) {
    return const_cast<std::vector<Ptr<ScreenInstance>>&>(s.AdditiveScreens());
  }
};

struct Screens : testing::Test {
  // Declared first, since members go in reverse order: the changer before its parent, and the
  // world after both.
  World world;
  Ptr<SceneObject> parent = SceneObject::Create("Screens"), listener = SceneObject::Create("Listener");
  std::unique_ptr<ScreenChanger> changer;
  CancelSource cancel;
  void SetUp() override {
    told.clear();
    Loader::held = 0;
    Loader::gate = Completion<>(nullptr);
    Loader::gate.Set();
    changer = std::make_unique<ScreenChanger>(std::make_unique<Loader>(), parent);
    // Lower-case begun and end come from this changer, upper-case ones from the static events.
    auto tell = [&](ScreenChanger::ChangeEvent& event, std::string name) {
      event.Add(listener, [name](int id, SceneChangeType) { told += name + std::to_string(id) + " "; });
    };
    tell(ScreenChanger::OnChangeGlobalSceneBefore, "before");
    tell(ScreenChanger::OnChangeGlobalSceneBegun, "Begun");
    tell(ScreenChanger::OnChangeGlobalSceneEnd, "End");
    tell(changer->OnChangeSceneBegun, "begun");
    tell(changer->OnChangeSceneEnd, "end");
    ScreenChanger::OnChangeGlobalSceneFailed.Add(
        listener, [](int id, std::exception_ptr) { told += "failed" + std::to_string(id) + " "; });
  }
  void Frames(int n) {
    while (n--) world.Step(1 / 60.f);
  }
  std::string Told() { return std::exchange(told, {}); }
  // "23<1" means 2 at the base, 3 above it and 1 on top of the stacked group; "<-1" means nothing
  // is stacked.
  std::string Open() {  // what is open, in order, and what is stacked on top
    std::string ids;
    for (auto& info : changer->AliveSceneInstances()) ids += std::to_string(info.SceneID);
    return ids + "<" + std::to_string(changer->GetPeekSceneId());
  }
};
}  // namespace

// The rows share one changer and each starts from what the row before left open, so their order
// matters.
TEST_F(Screens, eventsOfEveryKindOfChange) {
  changer->Execute(1, {{"say", "!"}});
  Frames(2);
  Told();
  struct Row {
    const char* name;
    std::function<void()> change;
    std::string told, open;
    int errors = 0;
  };
  // Acts while a load is held: the change starts at a closed gate and gets one frame, then
  // `meanwhile` runs, then the gate opens.
  auto loadsUntil = [&](std::function<void()> change, std::function<void()> meanwhile) {
    Loader::gate = Completion<>(nullptr);
    change();
    EXPECT_TRUE(changer->IsChangingScene());
    Frames(1);
    meanwhile();
    Loader::gate.Set();
  };
  // Screen 4 is added off the stack, so Execute(5) over 2, 3 and 4 stacks just 2 and 3, giving
  // "5<3". In the last row the way back pops 7 at once; then Execute(2) stacks 5 and opens 2, and
  // the restore replaces 2 with 7, hence "7<5".
  for (
      auto& row : std::vector<Row>{
          {"stack", [&] { changer->Execute(2); }, "before2 begun2 Begun2 dispose1 construct2 end2 End2 ",
           "2<1"},
          {"add", [&] { changer->Add(3); }, "begun3 Begun3 before3 construct3 end3 End3 ", "23<1"},
          {"add off the stack", [&] { changer->Add(4, {}, true, false); },
           "begun4 Begun4 before4 construct4 end4 End4 ", "234<1"},
          {"stack three", [&] { changer->Execute(5); },
           "before5 begun5 Begun5 dispose2 dispose3 dispose4 construct5 end5 End5 ", "5<3"},
          {"back with parameters", [&] { changer->BackToStackedScene(7, {{"say", "?"}}); },
           "begun3 Begun3 dispose5 construct2? construct3? end3 End3 ", "23<1"},
          {"keep leaves the stack", [&] { changer->Execute(5, {}, LoadSceneMode::Keep); },
           "before5 begun5 Begun5 dispose2 dispose3 construct5 end5 End5 ", "5<1"},
          {"load fails", [&] { changer->Execute(9); }, "before9 begun9 Begun9 failed9 ", "5<1", 1},
          {"cancelled while loading",
           [&] {
             // The source stays cancelled, so no later row can use its token.
             loadsUntil([&] { changer->Execute(6, {}, LoadSceneMode::Single, true, cancel.token()); },
                        [&] { cancel.Cancel(); });
           },
           "before6 begun6 Begun6 failed6 ", "5<1"},
          {"opened by hand",
           [&] {
             auto operation = changer->Execute(6, {}, LoadSceneMode::Stack, false);
             Frames(3);
             EXPECT_TRUE(operation->IsLoadFinished());
             EXPECT_EQ(Open(), "5<1");
             operation->Open();
           },
           "before6 begun6 Begun6 dispose5 construct6 end6 End6 ", "6<5"},
          {"with an additive screen", [&] { changer->Execute(8); },
           "before8 begun8 Begun8 dispose6 construct+ construct8 end8 End8 ", "8<6"},
          {"single", [&] { changer->Execute(1, {}, LoadSceneMode::Single); },
           "before1 begun1 Begun1 dispose+ dispose8 construct1 end1 End1 ", "1<-1"},
          {"back without a stack opens the fallback", [&] { changer->BackToStackedScene(7, {{"say", "?"}}); },
           "before7 begun7 Begun7 dispose1 construct7 end7 End7 ", "7<-1"},
          {"stack again", [&] { changer->Execute(5); },
           "before5 begun5 Begun5 dispose7 construct5 end5 End5 ", "5<7"},
          {"back during a change: both run, and the later one stays",
           [&] { loadsUntil([&] { changer->Execute(2); }, [&] { changer->BackToStackedScene(1); }); },
           "before2 begun2 Begun2 begun7 Begun7 dispose5 construct2 dispose2 end2 End2 construct7 end7 End7 ",
           "7<5"},
      }) {
    row.change();
    Frames(5);
    EXPECT_EQ(Told(), row.told) << row.name;
    EXPECT_EQ(Open(), row.open) << row.name;
    EXPECT_FALSE(changer->IsChangingScene()) << row.name;
    // A cancelled change tells "failed" like a broken one but leaves no error behind.
    EXPECT_EQ(int(Errors::Take().size()), row.errors) << row.name;
    // Each open screen holds one template and is one child of the parent; replaced screens must
    // have given back both.
    EXPECT_EQ(Loader::held, int(changer->AliveSceneInstances().size())) << row.name;
    EXPECT_EQ(parent->childCount(), Loader::held) << row.name;
    // An additive screen is a root beside the parent and the listener, so there are 3 while 8 is
    // open.
    EXPECT_EQ(world.roots.size(), row.open[0] == '8' ? 3u : 2u) << row.name;
  }
}

// The scene is left in the middle of a change: nothing of it goes on, and who awaits the change is released.
TEST_F(Screens, leftWhileLoading) {
  Loader::gate = Completion<>(nullptr);
  auto operation = changer->Execute(2);
  bool released = false;
  // Runs on the listener, which outlives the changer; `end` fires however the wait finishes.
  Start(listener.get(), [&released, operation]() -> Task<> {
    Finally end([&] { released = true; });
    co_await operation->AwaitInstantiateFinished();
  }).Forget();
  Frames(1);
  EXPECT_FALSE(released);
  Told();
  // Frees the waiting flow, whose GiveUp releases the awaiter; the gate opened afterwards must
  // wake nothing.
  changer.reset();
  parent->Destroy();
  Loader::gate.Set();
  Frames(2);
  EXPECT_TRUE(released);
  EXPECT_EQ(Told(), "");
}

// The restore waits a frame after each screen it builds, so none is constructed yet when the call
// returns. Leaving then must tell no construct, end or dispose.
TEST_F(Screens, leftOnTheWayBack) {
  changer->Execute(1);
  Frames(2);
  changer->Execute(2);
  Frames(2);
  changer->BackToStackedScene(7);  // builds one screen a frame
  EXPECT_EQ(changer->AliveSceneInstances().size(), 1u);
  Told();
  changer.reset();
  parent->Destroy();
  Frames(2);
  EXPECT_EQ(Told(), "");
}

// Two screens stay at 0, then each goes 10 higher. With 3 removed, 5 is again the fourth but gets
// 30, as 20 would tie with 4.
TEST_F(Screens, canvasesRiseFromTheThirdOn) {
  auto rise = [&] { return changer->AliveSceneInstances().back().Scene->Get<Canvas>()->sortingOrder; };
  std::string orders;
  for (int id : {1, 2, 3, 4}) {
    changer->Add(id);
    Frames(2);
    orders += std::to_string(rise()) + " ";
  }
  changer->Remove(3);
  changer->Add(5);
  Frames(2);
  orders += std::to_string(rise()) + " ";
  changer->TakeLiftBack(changer->AliveSceneInstances().back().Scene);
  EXPECT_EQ(orders + std::to_string(rise()), "0 0 10 20 30 0");
  for (int id : {1, 2, 4}) changer->Remove(id);
  changer->Remove(5);
  EXPECT_EQ(Open(), "5<-1") << "the last one stays";
}

// Text converts to the type asked for, but 99999999999 passes the int limit of 2147483647 both as
// number and as text, and "1" is no bool though " true" is.
TEST(ScreenParameters, convertWhatIsStored) {
  SceneParameters bag{{"number", 12},
                      {"text", "12"},
                      {"word", "abc"},
                      {"long", 99999999999},
                      {"true", " true"},
                      {"one", "1"},
                      {"mode", LoadSceneMode::Keep},
                      {"big", "99999999999"}};
  EXPECT_EQ(bag.GetValue<int>("text"), 12);
  EXPECT_THROW(bag.GetValue<int>("word"), FormatError);
  EXPECT_THROW(bag.GetValue<int>("big"), OverflowError);
  EXPECT_THROW(bag.GetValue<int>("long"), OverflowError);
  EXPECT_TRUE(bag.GetValue<bool>("true"));
  EXPECT_THROW(bag.GetValue<bool>("one"), FormatError);
  EXPECT_EQ(bag.GetValue("Number", 7), 7) << "keys compare exactly";
  EXPECT_EQ(bag.GetValue<LoadSceneMode>("mode"), LoadSceneMode::Keep);
  // Keep is the third of Single, Stack and Keep, counted from 0.
  EXPECT_EQ(bag.GetValue<int>("mode"), 2);
  EXPECT_EQ(bag.GetValue<std::string>("mode"), "Keep");
  EXPECT_THROW(bag.GetValue<LoadSceneMode>("number"), CastError);
  int number = 5;
  EXPECT_FALSE(bag.TryGetValue("long", number));
  // A failed try writes 0 over the 5 instead of leaving it.
  EXPECT_EQ(number, 0);
}
