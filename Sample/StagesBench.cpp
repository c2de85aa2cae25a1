#include <benchmark/benchmark.h>

#include "Engine/Draw/Threads.h"
#include "Engine/Figure/FigureView.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Interface.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Sample/Stages.h"
#include "Screens/Battle/Stage/BattleStageDirector.h"
#include "Screens/Battle/Stage/Fans/LiveFanManager.h"

using namespace Engine;

// A full stage with eleven idols, fans, beams and particles, at 1920 x 1080.
static void StageWithElevenFigures(benchmark::State& state) {
  Threads::count = int(state.range(0));
  Sample::ProvideTemplates();
  World world;
  const std::string address = "Bg/battle/bg_battle_000001/bg_battle_000001.prefab";
  auto stage =
      AssetType<Ptr<SceneObject>>::build(address, "")->Clone({})->Get<LiveStageContainer>()->LiveStage;
  auto camera = SceneObject::Create("Camera")->Add<Camera>();
  camera->object()->position = {0, 2.4f, 12};
  camera->fieldOfView = 40;
  camera->grade.emplace();
  stage->Init(StageConst::StageFieldType::IDOL_VS_FAN, camera, 1);
  using Obj = BaseLiveStageObj;
  for (auto type : {StageObjType::LIGHT, StageObjType::LASER, StageObjType::EFFECT, StageObjType::SPOT_LIGHT})
    stage->PlayerStage.Play(type, Obj::ObjGroupID::ALL, Obj::PatternTrigger::PLAY_1, 0, 1);
  stage->PlayerFan()->SetPenlightAll({1, .4f, .7f, 1}, {.4f, .7f, 1, 1}, .1f);
  stage->PlayerFan()->PlayFanAll(StageFanUnit::FanCommand::FAN_JUMP_LOOP,
                                 StageFanUnit::PenlightCommand::PEN_CHEERS);
  for (int i = 0; i < 11; ++i) {
    auto idol = SceneObject::Create("Idol", stage->PlayerStage.TeamArea)->Add<FigureRenderer>();
    idol->SetFigure(Figures::Load("UnitSkeleton/unit_skeleton_" + std::to_string(100101 + i % 5 * 100000)));
    idol->figure->Play(0, "live_step_standard", true, 0);
    idol->object()->position = {float(i - 5) * 1.5f, 0, i % 2 * 3.f};
    idol->sortingOrder = 1;
  }
  for (int i = 0; i < 90; ++i) world.Step(1 / 60.f);
  for (auto _ : state) {
    world.Step(1 / 60.f);
    Cameras::Draw();
  }
}
BENCHMARK(StageWithElevenFigures)->Arg(8)->Arg(1)->Unit(benchmark::kMillisecond)->UseRealTime();

static void HomePortrait(benchmark::State& state) {
  Sample::ProvideTemplates();
  World world;
  auto canvas = SceneObject::Create("Canvas");
  canvas->Add<Element>();
  canvas->Add<Canvas>();
  auto idol = SceneObject::Create("Idol", canvas);
  idol->Add<Element>();
  auto figure = idol->Add<FigureGraphic>();
  figure->SetFigure(Figures::Load("UnitPuppet/unit_puppet_100101"));
  figure->figure->Play(0, "loop01", true, 0);
  figure->unit = .9f;
  for (int i = 0; i < 30; ++i) world.Step(1 / 60.f);
  for (auto _ : state) {
    world.Step(1 / 60.f);
    Interface::Draw();
  }
}
BENCHMARK(HomePortrait)->Unit(benchmark::kMillisecond)->UseRealTime();
