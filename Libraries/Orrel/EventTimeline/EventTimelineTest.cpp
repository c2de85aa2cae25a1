/*
 * Checks the timeline by running it step by step in a small world and comparing what its tracks
 * did. NoteTrack writes each call it gets into one shared string, and the fixture's Step empties
 * that string, runs Execute once and returns what was written. Tests add tracks and events first,
 * then call Start, which runs Init and the timeline's own Start. Later tests use the camera and
 * effect tracks and look at scene objects instead, or test particle settings, stepping routines
 * and animation graphs directly.
 */
#include "Engine/Motion/Animator.h"
#include "Engine/Testing.h"
#include "Libraries/Orrel/EventTimeline/AnimationGraph.h"
#include "Libraries/Orrel/EventTimeline/Tracks/CameraTrack.h"
#include "Libraries/Orrel/EventTimeline/Tracks/EffectTrack.h"

using namespace Engine;

namespace {
std::string heard;
// Single bits, so that values can be combined and stored as several names.
ENUM(Side, LEFT = 1, RIGHT = 2, TOP = 4)

class NoteTrack : public TrackCommander {
 public:
  void Start(EventTimeline&) override {}
  void End(EventTimeline&) override {}
  void Reset() override { heard += "reset "; }
  const Operations& GetOperations() const override {
    static const Operations all =
        With(TrackCommander::GetOperations(),
             {Command("Say", &NoteTrack::Say, {{"text"}}), Command("Rate", &NoteTrack::Rate, {}, true),
              Command("Take", &NoteTrack::Take, {{"lifeTime"}, {"scale"}, {"side"}, {"number"}})});
    return all;
  }
  using TrackCommander::_executeRate, TrackCommander::FloatCoroutine, TrackCommander::AngleCoroutine;
  void Say(std::string text) {
    // Written before the throw, so that a failing call is still seen in the result.
    heard += text + " ";
    if (text == "fail") throw std::runtime_error("no");
  }
  void Rate() { heard += Format("{0:0.##} ", _executeRate); }
  void Take(float lifeTime, Vector3Param scale, Side side, int number) {
    heard += Format("{0} {1} {2} {3} ", lifeTime, scale.y, int(side), number);
  }
};
// Tracks find their commander by this name, so it must equal the one the tests give to Track.
REGISTER TrackCommander::Kind<NoteTrack>("Test.NoteTrack");

struct Timeline : testing::Test {
  // Declared first and so destroyed last: the timeline's destructor still finds a world in which
  // to destroy its objects.
  World world;
  std::shared_ptr<EventTimeline> timeline = std::make_shared<EventTimeline>();
  Ptr<SceneObject> actor = SceneObject::Create("actor");
  Ptr<Camera> camera = SceneObject::Create("camera")->Add<Camera>();
  void SetUp() override { heard.clear(); }
  // The reference is good only until the next call, which may move the vector's elements; add a
  // track's events before making another track.
  TimelineTrack& Track(const char* name) {
    timeline->_tracks.emplace_back()._trackCommanderClassName = name;
    return timeline->_tracks.back();
  }
  static void Add(TimelineTrack& t, const char* method, float time, float length,
                  std::vector<std::string> values) {
    // The list of type names stays empty, as decoding does not need it.
    t._events.push_back({method, time, length, "", {{}, std::move(values)}});
  }
  void Start(double length) {
    timeline->_length = length;
    timeline->Init({actor}, camera);
    timeline->Start();
    // Drops what Init and Start caused, so that a test sees only its own steps.
    heard.clear();
  }
  std::string Step(double by) {
    heard.clear();
    timeline->Execute(by);
    return heard;
  }
};
}  // namespace

TEST_F(Timeline, windowsOverlapByOneFrameAndEventsFireOnce) {
  auto& t = Track("Test.NoteTrack");
  for (auto [text, time] : {std::pair{"a", 0.f}, {"b", 1.f}, {"c", 3.5f}}) Add(t, "Say", time, 0, {text});
  Start(3.5);
  EXPECT_EQ(Step(1), "reset a b ");
  EXPECT_EQ(Step(1), "");
  // This window runs from 1 to 3 and holds the time of "b" again, but the event has already fired.
  EXPECT_EQ(Step(1), "");
  EXPECT_EQ(Step(1), "c ");
  // Time has reached 3.5, but the next window would still begin at 3; one more call is needed.
  EXPECT_FALSE(timeline->IsEnd());
  EXPECT_EQ(Step(1), "");
  EXPECT_TRUE(timeline->IsEnd());
  // Goes from 3.5 to -6.5, so the next step begins again at 0 and resets the track.
  timeline->Seek(-10);
  EXPECT_EQ(Step(1), "reset a b ");
}
TEST_F(Timeline, rangedEventsGetTheirRate) {
  Add(Track("Test.NoteTrack"), "Rate", 1, 2, {});
  Start(9);
  std::string all;
  // The first step only brings the reset, so its text is dropped. The event runs from 1 to 3: at
  // time 1.5 its rate is 0.25, and at 3 it is 1. The 1 comes three times because the windows 2 to
  // 3, 2.5 to 3.5 and 3 to 4 all touch the range's end.
  for (int i = 0; i < 9; ++i) all += i ? Step(.5) : (Step(.5), "");
  EXPECT_EQ(all, "0 0.25 0.5 0.75 1 1 1 ");
}
TEST_F(Timeline, aFailingTrackStopsOnlyItself) {
  auto& a = Track("Test.NoteTrack");
  Add(a, "Say", .1f, 0, {"fail"});
  Add(a, "Say", .1f, 0, {"never"});
  Add(Track("Test.NoteTrack"), "Say", .1f, 0, {"other"});
  Start(5);
  // "never" stands behind the failing event in the same track and is not reached; the second track
  // is.
  EXPECT_EQ(Step(1), "reset reset fail other ");
  EXPECT_EQ(Errors::Take().size(), 1u);
}
TEST_F(Timeline, argumentsAreDecodedAndFilledUp) {
  auto& t = Track("Test.NoteTrack");
  // Without values the defaults are used: 1 for "lifeTime" and "scale" by their names, 0 for the
  // others.
  Add(t, "Take", 0, 0, {});
  Add(t, "Take", 0, 0, {"2.5", R"({"x":1,"y":7,"z":1})", "RIGHT, TOP", "letters"});
  std::string log;
  Log::written = [&](LogType, const std::string& text) { log = text; };
  Start(5);
  // The listener holds a reference to a local string, so it must be gone before the test ends. The
  // error is already logged by then, which shows that arguments are decoded before the first step.
  Log::written = {};
  EXPECT_EQ(log, "EventParameters: parameters deserialize error. <letters(int)>");
  EXPECT_EQ(Step(1), "reset 1 1 0 0 2.5 7 6 0 ");
}
TEST_F(Timeline, argumentsComeBackAsTheyWereStored) {
  auto& t = Track("Test.NoteTrack");
  Add(t, "Take", 0, 0, {});
  auto& stored = t._events[0]._eventParams;
  // Side(6) is RIGHT and TOP together, 2 + 4.
  stored.Serialize(.25f, Vector3Param(1, 7, 1), Side(6), -3);
  EXPECT_EQ(stored.Values[2], "RIGHT, TOP");
  Start(5);
  EXPECT_EQ(Step(1), "reset 0.25 7 6 -3 ");
}
TEST_F(Timeline, editHandlesNameParametersOfTheirOperations) {
  int handles = 0;
  for (auto& [name, make] : TrackCommander::Kinds())
    for (auto& operation : make()->GetOperations()) {
      if (!operation.EditHandle) continue;
      ++handles;
      auto& h = *operation.EditHandle;
      // A role that is named must be a parameter of the operation, and an empty one must not match
      // any.
      for (auto& role : {h.RefPosID, h.BoneName, h.Position, h.Rotation, h.Scale, h.Anchor})
        EXPECT_EQ(TrackEditHandle::HasParamName(operation.Parameters, role) >= 0, !role.empty())
            << operation.Name << " " << role;
    }
  // Guards against a loop that checks nothing; the number has to be changed when an operation
  // gains or loses its handle.
  EXPECT_EQ(handles, 13);
}
TEST_F(Timeline, particleSettingsAreStoredAndPutBack) {
  auto& settings = SceneObject::Create("Spark", actor)->Add<ParticleSystem>()->settings;
  settings.startSpeed = ParticleCurve(2, 5);
  settings.startColor.mode = ParticleGradient::GRADIENT;
  settings.startColor.gradientMax.keys = {{0, {1, 0, 0, 1}}, {1, {0, 0, 1, 0}}};
  ParticleParam loaded;
  Fill(loaded, Json::Read(ToJson(ParticleParam(actor))));
  // Wiped so that the values below can come only from Apply.
  settings = {};
  loaded.Apply(actor);
  EXPECT_EQ(settings.startSpeed.min, 2);
  EXPECT_EQ(settings.startSpeed.max, 5);
  EXPECT_EQ(settings.startColor.mode, ParticleGradient::GRADIENT);
  // A quarter of the way from red to transparent blue leaves 0.75 of both red and alpha.
  EXPECT_NEAR(settings.startColor.gradientMax.At(.25f).r, .75, .01);
  EXPECT_NEAR(settings.startColor.gradientMax.At(.25f).a, .75, .01);
}
TEST_F(Timeline, cameraWorkMovesAndComesBack) {
  camera->fieldOfView = 40;
  camera->object()->position = {0, 0, 0};
  auto& t = Track("Brackwell.Orrel.EVTL.CameraTrack");
  Add(t, "SetCameraWork", 0, 2,
      {R"({"StartPoint":{"Enabled":true,"EnabledPosition":true,"Position":{"x":0,"y":0,"z":0}},
           "EndPoint":{"Enabled":true,"EnabledPosition":true,"Position":{"x":8,"y":0,"z":0},"EnabledFov":true,"Fov":45}})"});
  Start(9);
  Step(1);
  // Half of the two seconds has passed, so x is half of 8.
  EXPECT_NEAR(camera->object()->position.x, 4, .01);
  // This step jumps from 1 to 3, over the end of the work at 2; the end values must still be
  // reached exactly.
  Step(2);
  EXPECT_NEAR(camera->object()->position.x, 8, .01);
  EXPECT_NEAR(camera->fieldOfView, 45, .01);
  timeline->End(true);
  // Position and field of view are back to what they were before Start, where the timeline stored
  // them.
  EXPECT_EQ(camera->object()->position.x, 0);
  EXPECT_EQ(camera->fieldOfView, 40);
}
TEST_F(Timeline, aCutAtTheEndOfACameraWorkStays) {
  auto& t = Track("Brackwell.Orrel.EVTL.CameraTrack");
  Add(t, "SetCameraWork", 0, 2,
      {R"({"EndPoint":{"Enabled":true,"EnabledPosition":true,"Position":{"x":8,"y":0,"z":0}}})"});
  Add(t, "SetCamera", 2, 0, {R"({"x":3,"y":0,"z":0})", R"({"x":0,"y":0,"z":0})", "30"});
  Start(9);
  // The third window, 1 to 3, still touches the end of the camera work at 2. The cut at that same
  // time must win, giving 3 and not 8.
  for (int i = 0; i < 3; ++i) Step(1);
  EXPECT_NEAR(camera->object()->position.x, 3, .01);
}
TEST_F(Timeline, effectsAreStartedMovedAndEnded) {
  auto original = SceneObject::Create("spark", world.Templates());
  original->Add<ParticleSystem>();
  // The asset is given directly, so LoadAssets is not needed. The reference in the event must have
  // the same GUID and file number.
  timeline->_assets.push_back({7, "spark", "", EventTimeline::TEMPLATE, Ptr<SceneObject>(original)});
  auto& t = Track("Brackwell.Orrel.EVTL.EffectTrack");
  Add(t, "InvokeEffect", 0, 0,
      {R"({"AssetRef":{"GUID":"spark","FileID":7}})", "3", "ACTOR", R"({"x":1,"y":0,"z":0})"});
  Add(t, "MovePositionParabora", .5f, 1,
      {"ACTOR", R"({"x":5,"y":0,"z":0})", R"({"keys":[{"x":0,"y":0,"z":1,"w":1},{"x":1,"y":1,"z":1,"w":1}]})",
       "2"});
  Start(9);
  Step(.5);
  auto effect = actor->Find("spark");
  ASSERT_TRUE(effect);
  EXPECT_EQ(effect->worldPosition().x, 1);
  Step(.5);
  // The move runs from 0.5 to 1.5, so at time 1 it is halfway between 1 and 5, and at the full
  // height of 2.
  EXPECT_NEAR(effect->worldPosition().x, 3, .01);
  EXPECT_NEAR(effect->worldPosition().y, 2, .01);
  Step(1);
  EXPECT_NEAR(effect->worldPosition().x, 5, .01);
  Step(1.5);
  // The steps add up to 3.5 seconds, more than the 3 given to InvokeEffect, and the pointer is
  // null once the object is gone.
  EXPECT_FALSE(effect);
  // Starting again without Init plays the same events anew, so a second effect appears.
  Start(9);
  Step(.5);
  effect = actor->Find("spark");
  ASSERT_TRUE(effect);
  // The destructor has to take a running effect with it.
  timeline.reset();
  EXPECT_FALSE(effect);
}
TEST_F(Timeline, steppingRoutinesFollowTheRateToItsEnd) {
  NoteTrack track;
  float number = 0, angle = 0;
  track._executeRate = .25f;
  camera->Run(track.FloatCoroutine(2, 6, {}, [&](float value) { number = value; }));
  // The angle goes the short way over 360: a quarter of the 20 degrees from 350 to 10 gives 355.
  camera->Run(track.AngleCoroutine({350, 0, 0}, {10, 0, 0}, {}, [&](Vector3 value) { angle = value.x; }));
  EXPECT_NEAR(number, 3, .01);
  EXPECT_NEAR(angle, 355, .01);
  // A rate of 1 ends both routines at 6 and 10; the later 0.5 must not pull the values back.
  for (float rate : {1.f, .5f}) {  // they have ended before the second
    track._executeRate = rate;
    world.Step(.1f);
    EXPECT_EQ(number, 6);
    EXPECT_EQ(angle, 10);
  }
}
TEST_F(Timeline, steppingRoutinesEndWithTheirTrack) {
  auto track = std::make_unique<NoteTrack>();
  int steps = 0;
  auto run = camera->Run(track->FloatCoroutine(2, 6, {}, [&](float) { ++steps; }));
  // The one step was made when the routine was started. With its track gone it must end without
  // calling back again.
  track.reset();
  world.Step(.1f);
  EXPECT_TRUE(run.done());
  EXPECT_EQ(steps, 1);
}
TEST_F(Timeline, anEventKeepsItsOwnIdentifier) {
  const TimelineEvent first, second;
  const auto id = first.UniqueID();
  EXPECT_NE(second.UniqueID(), id);
  EXPECT_EQ(first.UniqueID(), id);
}
TEST_F(Timeline, statesArePlayedByTheirHash) {
  AnimatorTable::Read("animator Hashed\nstate IDLE 1\nstate ACTION_ATTACK 1\n");
  auto animator = SceneObject::Create("Hashed")->Add<Animator>();
  AnimationGraph graph("Test");
  const int id = graph.ConnectOutput(animator);
  graph.GetBehaviour(id)->SetAnimatorController();
  // An unknown state is ignored: the animator stays in the one it was playing.
  for (auto* state : {"ACTION_ATTACK", "NO_SUCH_STATE"}) {
    graph.PlayAnimator(id, AnimatorHash(state), 0, 0, 1, 0);
    EXPECT_TRUE(animator->Current().Is("ACTION_ATTACK"));
  }
}
