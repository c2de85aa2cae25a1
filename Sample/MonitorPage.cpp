// The stage's screen for cut-ins, with one idol after the other on it.
#include "Sample/Page.h"
#include "Sample/WatchedBattle.h"
#include "Screens/Battle/Stage/BattleMonitor.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInClip.h"
#include "Screens/Battle/Stage/LiveStageManager.h"

using namespace Engine;

static std::shared_ptr<ExSkillMonitorCutInClip> CutInOf(int unitId) {
  auto clip = std::make_shared<ExSkillMonitorCutInClip>();
  clip->PuppetModel = Format("UnitCutin/unit_cutin_{0:D6}/exskill_puppet_{0:D6}.template", unitId);
  clip->UseTimeline._length = 3;
  auto& track = clip->UseTimeline._tracks.emplace_back();
  track._trackCommanderClassName = "Vantor.MonitorCutInTrack";
  auto& event = track._events.emplace_back();
  event.Method = "SetCameraOrthographicSize";
  event._eventParams.Serialize(4.5f);
  return clip;
}

static Task<> ShowCutIns(Sample::WatchedBattle watched) {
  constexpr float PERIOD = 5;
  const Token token = watched.Battle->token();
  while (!watched.Battle->IsPlaying()) co_await NextFrame(token);
  for (int unitId : {100101, 400401, 300301, 100701, 200201}) {
    if (auto monitor = World::current->First<BattleMonitor>()) monitor->ExSkillDirection(CutInOf(unitId));
    co_await Seconds(PERIOD, Clock::GAME, token);
  }
}

static const Page monitor("monitor", [] {
  ShowCutIns(Sample::WatchedBattle::Open(Sample::WatchedBattle::BOSS)).Forget();
});
