/*
 * Tests a stage with both teams on it: timeline tracks, spot lights, formations, camera flights,
 * lights, penlights and monitors. The fixture builds a world, a scene and two formations from a
 * small battle. Tests of the timeline write their events with Track and At, then call Start, and
 * only then move time. Execute carries the timeline to a given time, while world.Step runs the
 * updates in which objects move and fade, so some tests need both.
 */
#include "Engine/Testing.h"
#include "Engine/Video/VideoPlayer.h"
#include "Screens/Battle/Simulation/BattleFixture.h"
#include "Screens/Battle/Stage/Battle3DManager.h"
#include "Screens/Battle/Stage/Fans/PenlightField.h"
#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Screens/Battle/Stage/Objects/LiveStageObjMonitor.h"
#include "Screens/Battle/Stage/Objects/LiveStageObjPostProcess.h"
#include "Screens/Battle/Stage/Objects/LiveStageObjSpotLight.h"
#include "Screens/Battle/Stage/StageLights.h"
#include "Screens/Battle/Stage/StageMovie.h"
#include "Screens/Battle/Stage/Tracks/LiveStageMonitorTrack.h"
#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"
#include "Scripts/Common/Environment.h"

using namespace Engine;
using Side = BaseLiveStageObj::ObjGroupID;
using Team = BaseLiveStageObj::TeamType;

namespace {
struct LiveStage : testing::Test {
  // Declared first, so it exists before the scene is made and outlives the other members.
  World world;
  Ptr<Battle3DManager> scene = Battle3DManager::Make();
  Ptr<LiveEventManager> live;
  Ptr<LiveStageManager> stage;
  std::unique_ptr<BattleSimulation> battle;
  std::shared_ptr<EventTimeline> timeline = std::make_shared<EventTimeline>();

  LiveStage() {
    auto root = SceneObject::Create("Stage", scene->StageDirector->object());
    auto container = root->Add<LiveStageContainer>();
    stage = container->LiveStage = root->Add<LiveStageManager>();
    live = container->LiveEvent = root->Add<LiveEventManager>();
    live->LiveStage = stage;
    scene->StageDirector->Container = container;
    BattleFixture fixture;
    // Nobody stands in slot 2. The formation test addresses Unit2 all the same.
    for (int slot : {1, 3, 4}) fixture.Player(slot);
    fixture.Enemy(3);
    battle = fixture.Make();
    auto team = [&](auto& units, float z) {
      auto formation = SceneObject::Create("Formation", root)->Add<BattleTeamFormation>();
      formation->object()->position.z = z;
      std::vector<Ptr<BattleUnit2D>> figures;
      for (auto* unit : units) figures.push_back(BattleUnit2D::Make(*unit, formation->object()));
      formation->Init(figures);
      return formation;
    };
    // The two depths tell the halves apart: the spot light test expects its lights at 33 for this
    // team and at 63 for the other.
    live->PlayerFormation = team(battle->PlayerBattleUnitList, 30);
    live->EnemyFormation = team(battle->EnemyBattleUnitList, 60);
  }
  template <class T>
  Ptr<T> Add(Side group, Team team = Team::PLAYER) {
    auto o = SceneObject::Create("Part", stage->object());
    // Kept inactive until the fields are set, because OnCreate reads Team once to choose the half.
    // Registered too early, an enemy part would land in the player's half.
    o->SetActive(false);
    auto part = o->Add<T>();
    part->GroupID = group;
    part->Team = team;
    o->SetActive(true);
    return part;
  }
  TimelineTrack& Track(const char* name) {
    timeline->_tracks.emplace_back()._trackCommanderClassName = std::string("Brackwell.Orrel.EVTL.") + name;
    return timeline->_tracks.back();
  }
  static void At(TimelineTrack& track, float time, const char* method, std::vector<std::string> values) {
    track._events.push_back({method, time, 0, "", {{}, std::move(values)}});
  }
  void Start() {
    timeline->_length = 60;
    timeline->Init({live->object()}, scene->Camera);
    timeline->Start();
  }
};
}  // namespace

// GroupID 2 is RIGHT, so the part on the LEFT keeps its light of 1. The sky is in the right group
// but of another kind, and the deco track leaves it alone.
TEST_F(LiveStage, TracksAddressHalvesKindsAndGroups) {
  auto right = Add<LiveStageObjDeco>(Side::RIGHT), left = Add<LiveStageObjDeco>(Side::LEFT),
       enemy = Add<LiveStageObjDeco>(Side::RIGHT, Team::ENEMY);
  auto sky = Add<LiveStageObjSky>(Side::RIGHT);
  auto& track = Track("LiveStageDecoTrack");
  const char* item =
      R"({"ItemParam1":{"Enabled":true,"GroupID":2,"EnabledLightIntensity":true,"LightIntensityValue":%,"LightIntensityFadeTime":0}})";
  auto light = [&](const char* value) {
    // Puts the intensity in place of the % sign. The fade time of 0 in the text makes the value
    // current at once, so this test needs no world.Step.
    return std::string(item).replace(std::string(item).find('%'), 1, value);
  };
  At(track, 1, "SetAllInOne", {light("0.5")});
  At(track, 2, "SetTeam", {"ENEMY"});
  At(track, 3, "SetAllInOne", {light("0.25")});
  // 9 names no team. The event at 5 then reaches neither half, and the values 0.5 and 0.25 remain
  // to the end.
  At(track, 4, "SetTeam", {"9"});
  At(track, 5, "SetAllInOne", {light("0.75")});
  Start();
  // Only the event at 1 has run. No team has been chosen yet, so it applies to both halves.
  timeline->Execute(1.5);
  EXPECT_EQ(right->CurrentLightIntensity(), .5f);
  EXPECT_EQ(enemy->CurrentLightIntensity(), .5f);
  EXPECT_EQ(left->CurrentLightIntensity(), 1);
  EXPECT_EQ(sky->CurrentLightIntensity(), 1);
  timeline->Execute(10);
  EXPECT_EQ(right->CurrentLightIntensity(), .5f);
  EXPECT_EQ(enemy->CurrentLightIntensity(), .25f);
}

// One event serves both halves: each light looks for its idol in the formation of its own team.
TEST_F(LiveStage, SpotLightsFollowIdolsOfTheirOwnHalf) {
  auto own = Add<LiveStageObjSpotLight>(Side::CENTER),
       other = Add<LiveStageObjSpotLight>(Side::CENTER, Team::ENEMY),
       lonely = Add<LiveStageObjSpotLight>(Side::LEFT);
  for (auto& light : {own, other, lonely}) light->SetActive(true);
  auto& track = Track("LiveStageSpotLightTrack");
  // The middle column, and a column in which nobody stands.
  At(track, 0, "SetForcus",
     {R"({"ItemParam1":{"Enabled":true,"GroupID":1,"FocusType":12},"ItemParam2":{"Enabled":true,"GroupID":8,"FocusType":14}})"});
  Start();
  timeline->Execute(.1);
  // The event only gives the lights their goals and they travel in OnUpdate. Twelve steps of 0.1
  // leave them 1.2 to arrive.
  for (int i = 0; i < 12; ++i) world.Step(.1f);
  EXPECT_EQ(own->object()->worldPosition().z, 33);
  EXPECT_EQ(other->object()->worldPosition().z, 63);
  // No idol was found for this light, so it hasn't moved.
  EXPECT_EQ(lonely->object()->worldPosition().z, 0);
}

// Two calls within one round count as a single cue. Starting the timeline again opens a new round,
// in which the cue can be given once more.
TEST_F(LiveStage, TheCueIsGivenOnceInEachRoundOfTheSong) {
  int cues = 0;
  live->OnReceiveBattleStartRequest = [&] { ++cues; };
  auto& track = Track("LiveControlTrack");
  At(track, 1, "CallBattleStart", {});
  At(track, 2, "CallBattleStart", {});
  Start();
  timeline->Execute(3);
  EXPECT_EQ(cues, 1);
  timeline->Start();
  timeline->Execute(3);
  EXPECT_EQ(cues, 2);
}

// The requested x of 9 lies beyond the stage and is held at 6. The way from -6 to 6 takes 1, so
// after 0.5 the idol is at 0. The y of the position becomes depth: 2 gives a z of 6.
TEST_F(LiveStage, FormationsMoveInRealTimeAndKeepToTheStage) {
  auto& track = Track("FormationStatusTrack");
  At(track, 0, "SetFormation",
     {R"({"Unit1":{"Enabled":true,"Pos":{"x":9,"y":2},"Duration":1},"Unit2":{"Enabled":true}})"});
  Start();
  timeline->Execute(.1);
  world.timeScale = 0;  // the battle stands still, the idols don't
  auto idol = live->PlayerFormation->FindSlot(1)->object();
  for (int i = 0; i < 5; ++i) world.Step(.1f);
  EXPECT_NEAR(idol->position.x, 0, .01f);  // half the way from -6 to 6
  // With these six steps 1.1 has passed, enough to complete the duration of 1 in spite of
  // rounding.
  for (int i = 0; i < 6; ++i) world.Step(.1f);
  EXPECT_EQ(idol->position.x, 6);
  EXPECT_EQ(idol->position.z, 6);
}

TEST_F(LiveStage, TheNewestFlightHasTheCameraAndTheLastHandsItBack) {
  live->OnRefreshForEditor(timeline);
  Start();
  timeline->SetCameraControl(true);
  auto idol = live->PlayerFormation->FindSlot(3);
  scene->SetSpotCameraWork(idol, 25, .5f, 1);
  for (int i = 0; i < 10; ++i) world.Step(.1f);
  EXPECT_FALSE(timeline->IsCameraControl());
  // Comes while the first flight still has the camera, and takes it over.
  scene->SetSpotCameraWork(idol, 30, .5f, 1);
  for (int i = 0; i < 10; ++i) world.Step(.1f);
  EXPECT_FALSE(timeline->IsCameraControl());  // the first one would have given it back by now
  EXPECT_EQ(scene->Camera->object()->worldPosition().z, idol->object()->worldPosition().z - 15);
  // The second flight is 1 old at this point and gives the camera back before it is 1.8 old.
  for (int i = 0; i < 8; ++i) world.Step(.1f);
  EXPECT_TRUE(timeline->IsCameraControl());
  // Unlike the flights to an idol, this one keeps the camera: 3 later the timeline still has no
  // control of it.
  scene->SetFinishCameraWork(1);
  for (int i = 0; i < 30; ++i) world.Step(.1f);
  EXPECT_FALSE(timeline->IsCameraControl());
  EXPECT_EQ(scene->Camera->object()->worldPosition().z, 10);
  EXPECT_EQ(scene->Camera->fieldOfView, 25);
  // 350 degrees come out as 350 - 360 = -10.
  EXPECT_EQ(Battle3DManager::ClampEulerAngles({350, 10, -190}).x, -10);
}

TEST_F(LiveStage, LightsKeepWhatAFixingCallHasSet) {
  auto group = SceneObject::Create("Lights")->Add<StageLightGroup>();
  std::vector<Ptr<StageLight>> lights;
  for (int i = 0; i < 3; ++i) {
    auto o = SceneObject::Create("Light", group->object());
    SceneObject::Create("Lamp", o);
    lights.push_back(o->Add<StageLight>());
  }
  group->Init(StageLightType::None);
  using P = StageLightsActivate::Params;
  // There are three lights but only two entries, so the third gets none.
  group->SetLightActive({P{true, true}, P{false, true}}, 0, true);
  EXPECT_TRUE(lights[0]->IsActive);
  EXPECT_FALSE(lights[1]->IsActive);
  // Asks for light 1 to go on, yet it stays off, as the earlier call left it.
  group->SetLightActive({P{true, false}, P{true, true}}, 0, false);
  EXPECT_TRUE(lights[0]->IsActive);
  EXPECT_FALSE(lights[1]->IsActive);
}

// The clip has to be in both states, so that the animator finds the new length whichever it enters
// next. The second round, with 8 after 4, shows that a later clip replaces the earlier one.
TEST_F(LiveStage, ALightPlaysAClipInWhicheverStateItComesTo) {
  auto light = Templates::Create<StageLight>("StageLight", {});
  auto animator = light->object()->GetAll<Animator>(true).at(0);
  for (const char* state : {"Left", "Right"}) animator->Play(state);
  for (float length : {4.f, 8.f}) {
    light->PlayAnimation({.length = length}, .5f, 2);
    EXPECT_EQ(animator->Current().normalized, .5f);
    for (const char* state : {"Left", "Right"}) {
      animator->Play(state);
      EXPECT_EQ(animator->Current().length, length);
    }
  }
}

// The hand's position counts in hundredths and is scaled with the fan: x is 5 + 2 * 100 / 100 = 7,
// and y is 0 + 2 * 50 / 100 = 1.
TEST_F(LiveStage, APenlightIsTakenToTheHandOfWhoeverHoldsIt) {
  auto light = SceneObject::Create("Penlight"), fan = SceneObject::Create("Fan");
  fan->position = {5, 0, 20};
  fan->scale = {2, 2, 2};
  PenlightManager::MatchBonePosition(light, fan, Vector2{100, 50});
  EXPECT_EQ(light->worldPosition().x, 7);
  EXPECT_EQ(light->worldPosition().y, 1);
  EXPECT_EQ(light->worldPosition().z, 20);
  // Without a hand position the light stays where it was and doesn't fall back to the fan's own
  // place at 5.
  PenlightManager::MatchBonePosition(light, fan, {});
  EXPECT_EQ(light->worldPosition().x, 7);
}

// Half light on the sprite's own 100 gives 50 in the tinting modes. The third mode drops the
// sprite's colour and shows white at half light, 255 * 0.5, or about 128.
TEST_F(LiveStage, AColourTintsOrReplacesTheRenderersOwn) {
  using enum BaseLiveStageObj::ColorControlMode;
  for (auto [mode, red] :
       {std::pair{MATERIAL_COLOR, 50}, {SET_PROPERTY, 50}, {SET_PROPERTY_WITH_LIGHT_INTENSITY, 128}}) {
    auto part = Add<LiveStageObjDeco>(Side::ALL);
    auto sprite = part->object()->Add<SpriteRenderer>();
    sprite->color = {100, 100, 100};
    part->AddRenderer(sprite, mode);
    // The sprite was added after the part had been created, so its own colour has to be read now.
    // Otherwise the tint would start from a colour that was never saved.
    part->Init();
    part->SetLightIntensity(.5f, 0);
    EXPECT_NEAR(sprite->color.r, red, 1);
  }
}

TEST_F(LiveStage, AMonitorShowsOneOfItsScreensAtATime) {
  Environment::SourceMovieDataURL = "no/such/folder/";  // the films are painted
  auto monitor = Add<LiveStageObjMonitor>(Side::ALL);
  // Two screens for three films: the third film has to use a screen that has already shown
  // another.
  for (int i = 0; i < 2; ++i) {
    auto screen = SceneObject::Create("Screen", monitor->object());
    screen->Add<VideoPlayer>();
    monitor->AddRenderer(screen->Add<StageScreenRenderer>());
  }
  monitor->Init();
  // Joins the names of the screens that are switched on. Two at once would give a text such as
  // firstsecond, which equals no single film.
  auto shown = [&] {
    std::string names;
    for (auto& screen : monitor->object()->GetAll<StageScreenRenderer>(true))
      if (screen->enabled()) names += screen->movieName;
    return names;
  };
  for (const char* film : {"first", "second", "third"}) {
    monitor->SetMovieName(film);
    monitor->Play();
    world.Step(.1f);
    EXPECT_EQ(shown(), film);
  }
  // Takes effect at once, without another step of the world.
  monitor->Stop();
  EXPECT_EQ(shown(), "");
}
