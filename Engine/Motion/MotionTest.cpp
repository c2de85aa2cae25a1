#include "Engine/Testing.h"

using namespace Engine;

namespace {
struct Motion : testing::Test {
  World world;
  std::string log;
  std::function<void()> Note(std::string what) {
    return [this, what] { log += what + " "; };
  }
};
struct Thing : Component, AnimationCalls {
  FIELDS(alpha)
  float alpha = 1;
  std::string calls;
  void OnAnimationCall(std::string_view name, const Value&) override { calls += std::string(name) + " "; }
};
Task<> AtEndOfFrame(std::function<void()> action) {
  co_await EndOfFrame();
  action();
}
}  // namespace

TEST_F(Motion, tweenRunsFromStartToExactlyItsEnd) {
  float v = -1;
  auto t = Animate(nullptr, 10.f, 20.f, 1, [&](float x) { v = x; }).SetEase(Ease::LINEAR).SetDelay(.5f);
  t.OnStart(Note("start")).OnComplete(Note("complete")).OnKill(Note("end"));
  world.Step(.25f);
  EXPECT_EQ(v, -1);  // still waiting
  world.Step(.75f);
  EXPECT_FLOAT_EQ(v, 15);
  world.timeScale = 0;
  world.Step(5);
  EXPECT_FLOAT_EQ(v, 15);
  world.timeScale = 1;
  world.Step(5);
  EXPECT_EQ(v, 20);
  EXPECT_EQ(log, "start complete end ");
  EXPECT_FALSE(t.active());
}
TEST_F(Motion, repeats) {
  struct Case {
    Repeat how;
    std::vector<float> values;
  };
  for (auto& c : {Case{Repeat::RESTART, {.5f, 0, .5f, 1}}, Case{Repeat::BACK_AND_FORTH, {.5f, 1, .5f, 0}},
                  Case{Repeat::GO_ON, {.5f, 1, 1.5f, 2}}}) {
    std::vector<float> seen;
    AnimatePart(nullptr, 1, [&](float t) { seen.push_back(t); }).SetEase(Ease::LINEAR).SetRepeat(2, c.how);
    for (int i = 0; i < 5; ++i) world.Step(.5f);
    EXPECT_EQ(seen, c.values) << int(c.how);
  }
}
TEST_F(Motion, tweenDiesWithItsOwnerAndItsToken) {
  auto o = SceneObject::Create("owner");
  CancelSource source;
  int steps = 0;
  auto count = [&](float) { ++steps; };
  auto owned = AnimatePart(o.get(), 9, count),
       cancelled = AnimatePart(nullptr, 9, count).SetToken(source.token());
  world.Step(1);
  EXPECT_EQ(steps, 2);
  o->Destroy();
  source.Cancel();
  world.Step(1);
  EXPECT_EQ(steps, 2);
  EXPECT_FALSE(owned.active() || cancelled.active());
}
TEST_F(Motion, sequenceKeepsItsOrderWhateverTheFrameTakes) {
  for (float frame : {.1f, 10.f}) {
    log.clear();
    float v = 0;
    Sequence s(nullptr);
    s.AppendCallback(Note("a")).AppendInterval(.5f);
    s.Append(Animate(nullptr, 0.f, 1.f, 1, [&](float x) { v = x; }).OnComplete(Note("moved")));
    s.AppendCallback(Note("b")).InsertCallback(.7f, Note("early"));
    s.OnComplete(Note("done"));
    for (int i = 0; i < 20 && s.active(); ++i) world.Step(frame);
    EXPECT_EQ(v, 1);
    EXPECT_EQ(log, frame < 1 ? "a early moved b done " : "a moved early b done ");
  }
}
TEST_F(Motion, whatBeginsLateInAFrameIsSeenInItAsItBegins) {
  auto card = SceneObject::Create("Card");
  auto thing = card->Add<Thing>();
  auto animator = card->Add<Animator>();
  float v = 0;
  auto begin = [&] {
    thing->alpha = 1;
    Animate(nullptr, 5.f, 9.f, 1, [&](float x) { v = x; });
    Sequence(nullptr).AppendCallback(Note("call")).OnStart(Note("start"));
    animator->Play("FadeIn");
  };
  AnimatePart(nullptr, .1f, [](float) {}).OnComplete(begin);
  world.Step(.1f);
  EXPECT_EQ(v, 5);
  world.Step(.1f);
  EXPECT_GT(v, 5);
  const Task<> late = AtEndOfFrame(begin);
  world.Step(.1f);
  EXPECT_EQ(v, 5);
  EXPECT_EQ(thing->alpha, 0);
  world.Step(.1f);
  EXPECT_EQ(log, "start call start call ");
}
TEST_F(Motion, aLateBeginningLeavesTheFadeOfAnotherLayerWhereItIs) {
  AnimatorTable::Read(
      "animator Lamp\nlayer Light\nstate Off 1\n alpha 0\nstate On 1\n alpha 1\n"
      "layer Sign\nstate Still 1\nstate Turning 1\n");
  auto lamp = SceneObject::Create("Lamp");
  auto thing = lamp->Add<Thing>();
  auto animator = lamp->Add<Animator>();
  animator->CrossFadeInSeconds("On", 1);
  const Task<> late = AtEndOfFrame([&] { animator->Play("Turning", 1); });
  world.Step(.5f);
  EXPECT_FLOAT_EQ(thing->alpha, .5f);
}
TEST_F(Motion, completingNowSkipsTheCallsButNotTheEnd) {
  float v = 0;
  Sequence s(nullptr);
  s.Append(Animate(nullptr, 0, 7, 1, [&](int x) { v = float(x); }))
      .AppendCallback(Note("call"))
      .OnComplete(Note("complete"));
  s.Complete();
  EXPECT_EQ(v, 7);
  EXPECT_EQ(log, "complete ");
  s.Restart();
  s.Complete(true);
  EXPECT_EQ(log, "complete call complete ");
}
TEST_F(Motion, waitForATweenEndsAsAsked) {
  auto owner = SceneObject::Create("owner");
  for (auto how : {OnCancel::STOP, OnCancel::KILL, OnCancel::COMPLETE}) {
    float v = 0;
    CancelSource source;
    log.clear();
    auto wait = Start(owner.get(), [&]() -> Task<> {
      co_await Animate(nullptr, 0.f, 4.f, 4, [&](float x) { v = x; })
          .SetEase(Ease::LINEAR)
          .With(source.token(), how);
      log = "went on";
    });
    world.Step(1);
    source.Cancel();
    world.Step(1);
    EXPECT_EQ(v, how == OnCancel::COMPLETE ? 4 : 1);
    EXPECT_EQ(log, how == OnCancel::STOP ? "" : "went on");
  }
}

TEST_F(Motion, animatorFollowsItsTable) {
  AnimatorTable::Read(
      "animator Door\n"
      "state Closed 1 loop\n"
      " to Opening open\n"
      "state Opening 2\n"
      " alpha 0 1\n"
      " call 0 creak\n"
      " call 2 bang\n"
      " to Open\n"
      "state Open 1 loop\n"
      " to Closed wide when=below\n");
  auto o = SceneObject::Create("Door");
  auto thing = o->Add<Thing>();
  auto a = o->Add<Animator>();
  EXPECT_TRUE(a->Current().Is("Closed"));
  a->SetBool("wide", true);
  a->SetTrigger("open");
  EXPECT_TRUE(a->Current().Is("Opening"));  // at once, and from its start
  EXPECT_EQ(a->Current().normalized, 0);
  world.Step(1);
  EXPECT_FLOAT_EQ(thing->alpha, .5f);
  EXPECT_EQ(thing->calls, "creak ");
  world.Step(1.5f);
  EXPECT_EQ(thing->calls, "creak bang ");
  EXPECT_TRUE(a->Current().Is("Open"));
  EXPECT_EQ(thing->alpha, 1);
  o->SetActive(false);
  EXPECT_FALSE(a->Current());
  o->SetActive(true);
  EXPECT_TRUE(a->Current().Is("Closed"));  // state and parameters begin anew
  EXPECT_EQ(a->GetFloat("wide"), 0);
}
TEST_F(Motion, aCallThatClosesTheObjectIsTheLastOne) {
  AnimatorTable::Read("animator Card\nstate Out 1\n call .2 OnEnd\n call .3 OnLater\n");
  auto a = SceneObject::Create("Card")->Add<Animator>();
  a->called.Add(nullptr, [&](std::string name) {
    log += name;
    if (a) a->object()->Destroy();
  });
  world.Step(1);  // a slow frame
  EXPECT_EQ(log, "OnEnd");
}
TEST_F(Motion, aStateMayHideItsAnimator) {
  AnimatorTable::Read("animator Card\nstate Out 1\n active 0\n alpha .5\n");
  auto o = SceneObject::Create("Card");
  auto thing = o->Add<Thing>();
  o->Add<Animator>();
  world.Step(.1f);
  EXPECT_FALSE(o->active());
  EXPECT_EQ(thing->alpha, .5f);
}
TEST_F(Motion, animatorWithoutATableHasTheStatesThatAreAskedFor) {
  auto o = SceneObject::Create("Panel");
  auto thing = o->Add<Thing>();
  auto a = o->Add<Animator>();
  a->Play("FadeOut");
  auto wait = a->Played();
  world.Step(.1f);
  EXPECT_FALSE(wait.done());
  world.Step(1);
  world.Step(.1f);
  EXPECT_TRUE(wait.done());
  EXPECT_EQ(thing->alpha, 0);
}
