/*
 * Tests the motion control of a small figure, and the holder that passes its events on, with a
 * one-bone figure whose rotation tells which motion plays. The fixture moves world, control and
 * figure on together in steps of .05 s, and the tests read the shown rotation, the track times or
 * the events heard. The last test uses a real holder with skin and flip receivers and steps only
 * the world.
 */
#include "Engine/Testing.h"
#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"
#include "Scripts/Common/SDCharacter/GenericSDModel3DController.h"
#include "Scripts/Common/SDCharacter/GenericSDModelUiController.h"
#include "Scripts/Common/SDCharacter/SDDefaultSkinApplier.h"
#include "Scripts/Common/SDCharacter/SDFlipEventAction.h"
#include "Scripts/Common/SDCharacter/SDSkinEventAction.h"

using namespace Engine;

namespace {
// One bone whose turn tells what plays: 1 idle, 2 walk, 3 attack, 4 win.
const char* BODY =
    "bone root - 0 0\nparam mouth low 0\nparam eye up 1\nimage dot 0 0 4 4 -2 -4 4 4\npic dot root\n"
    "pic dot root name=hat skin=red\n";
// Only idle has an end_anim cue, at its end, which the test of the shared clock needs. Both loops
// last 2 s, attack and win 1 s.
const char* MOTIONS =
    "face happy eye=0\n"
    "motion idle 2 loop\n root 1\n cue .5 step\n cue 2 end_anim\n"
    "motion walk 2 loop\n root 2\n"
    "motion attack 1\n root 3\n cue .5 hit\n"
    "motion win 1\n root 4\n";

struct SD : testing::Test {
  World world;
  std::shared_ptr<const FigureModel> model = std::make_shared<FigureModel>(BODY, Picture(8, 8));
  std::shared_ptr<FigureMotions> motions = std::make_shared<FigureMotions>(MOTIONS, model);
  FigureRef asset = std::make_shared<FigureAsset>(FigureAsset{model, motions, .2f});
  std::shared_ptr<Figure> figure = asset->Make();
  SDAnimationControl control{figure, .2f, 1};
  void Run(float seconds) {
    // The margin keeps rounding from adding a step: .5 s makes ten steps.
    for (float t = 0; t < seconds - .001f; t += .05f) {
      world.Step(.05f);
      control.OnUpdate();
      figure->Update(.05f);
    }
  }
  float Shown() { return std::round(figure->shown[2] * 10) / 10; }
};
using Priority = SDAnimationControl::Priority;
using PlayMode = SDAnimationControl::PlayMode;
}  // namespace

TEST_F(SD, oneTimeMotionsGoByTheirPriority) {
  control.PlayLoopAnimation("idle");
  control.PlayOneTimeAnimation("attack", Priority::LIVE_EX_SKILL);
  control.PlayOneTimeAnimation("win", Priority::LIVE_SKILL);  // weaker
  Run(.5f);
  EXPECT_EQ(Shown(), 3);
  // Forced, so it takes over although 1 is weaker than the 12 in charge.
  control.PlayOneTimeAnimation("win", Priority::DEFAULT, true);
  Run(.5f);
  EXPECT_EQ(Shown(), 4);
  // After 1.5 s in all, win has ended at 1 s and the .2 s mix back to the loop is over.
  Run(1);
  EXPECT_EQ(Shown(), 1);  // back in the loop
  EXPECT_EQ(control.CurrentPlayMode(), PlayMode::LOOP);
  control.PlayOneTimeAnimation("attack");  // the priority has fallen back
  Run(.5f);
  EXPECT_EQ(Shown(), 3);
}
TEST_F(SD, heldPoseStaysUntilAnotherMotionEnds) {
  control.PlayLoopAnimation("idle");
  control.PlayOneTimeAnimation("win", Priority::LIVE_RESULT, false, true);
  Run(2);
  // Even a forced loop does not end the held pose: the loop track is paused, so walk is only
  // noted.
  control.PlayLoopAnimation("walk", true);
  Run(1);
  EXPECT_EQ(Shown(), 4);
  // DEFAULT is enough here, as the end of win has set the priority back from LIVE_RESULT.
  control.PlayOneTimeAnimation("attack");
  Run(2);
  EXPECT_EQ(Shown(), 2);  // the loop that was asked for meanwhile
}
TEST_F(SD, loopsWithOneClockKeepInStep) {
  control.UseSyncElapsedTime = true;
  control.IsOnUpdateSyncElapsedTime = false;
  control.SyncElapsedTime = 7.5f;
  control.PlayLoopAnimation("idle");
  // 7.5 s on a loop of 2 s leaves 1.5 s.
  EXPECT_FLOAT_EQ(figure->Now(1)->time, 1.5f);
  // 8.2 s leaves .2 s. The loop first runs from 1.5 s to its end, where end_anim sets it to the
  // clock; the tolerance covers the step after that.
  control.SyncElapsedTime = 8.2f;
  Run(.55f);  // past the end of the round, where it is set right
  EXPECT_NEAR(figure->Now(1)->time, .2f, .06f);
}
TEST_F(SD, delaysFollowTheTimeScaleAndUnseenLoopsAreSilent) {
  std::string heard;
  control.OnEventReceived.Add(nullptr,
                              [&](const SDTrackEntry&, const SDAnimationEvent& e) { heard += e.name + " "; });
  control.SetTimeScale(.5f);
  // A delay of 1 s at scale .5 takes 2 s, so it is still waiting after 1.9 s and has begun by 2.1
  // s.
  control.PlayLoopAnimation("walk", false, true, 0, 1);
  Run(1.9f);
  EXPECT_EQ(control.CurrentPlayMode(), PlayMode::NONE);
  Run(.2f);
  EXPECT_EQ(control.CurrentPlayMode(), PlayMode::LOOP);
  control.SetTimeScale(1);
  control.PlayOneTimeAnimation("attack");
  // The attack has paused the loop track, so idle does not start and its step cue at .5 s stays
  // unheard.
  control.PlayLoopAnimation("idle");
  Run(.9f);
  EXPECT_EQ(heard, "hit ");
}
TEST_F(SD, holderForwardsEventsToSkinsAndFlips) {
  PreloadedSDTemplateCache cache;
  cache.SetSettings({{{"hit", "red", "hat"}, {"step", "hair_FL", "hair"}}, {{"hit", true}}});
  // The entry above gives no reverse skin; the name is derived from hair_FL.
  EXPECT_EQ(PreloadedSDTemplateCache::Settings().SkinEvents[1].ReverseSkinName, "hair_FR");
  auto o = SceneObject::Create("holder");
  o->Add<SDSkinEventAction>();
  o->Add<SDFlipEventAction>();
  auto holder = o->Add<GenericSDModel3DController>();
  auto done = holder->SetUp(asset, 1);
  // The receivers used here finish without waiting, so the task is done at once.
  ASSERT_TRUE(done.done());
  auto sd = holder->SDModel();
  EXPECT_EQ(sd->Skeleton().scaleX, -1);
  sd->AnimationControl->PlayOneTimeAnimation("attack");
  // Seven steps of .1 s carry the attack past its hit cue at .5 s, which turns her right.
  for (int i = 0; i < 7; ++i) world.Step(.1f);
  EXPECT_EQ(sd->Skeleton().scaleX, 1);
  sd->SetFlip(true);  // both: they cancel out
  EXPECT_EQ(sd->Skeleton().scaleX, -1);
}
