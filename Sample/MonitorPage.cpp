// The stage's screen for cut-ins, with one idol after the other on it.
#include "Sample/Page.h"
#include "Sample/WatchedBattle.h"
#include "Screens/Battle/Stage/BattleAssetLoaders.h"
#include "Screens/Battle/Stage/BattleMonitor.h"
#include "Screens/Battle/Stage/LiveStageManager.h"

using namespace Engine;

static Task<> ShowCutIns(Sample::WatchedBattle watched) {
  constexpr float PERIOD = 5;
  const Token token = watched.Battle->token();
  UnitMonitorCutInAssetLoader loader;
  loader.Init(watched.Battle);
  while (!watched.Battle->IsInited || !watched.Battle->IsPlaying()) co_await NextFrame(token);
  for (int unitId : {100101, 400401, 300301, 100701, 200201}) {
    const auto clip = co_await loader.GetAssetAsync("exskill_cutin", unitId, "monitor").With(token);
    if (auto monitor = World::current->First<BattleMonitor>()) monitor->ExSkillDirection(clip);
    co_await Seconds(PERIOD, Clock::GAME, token);
  }
}

REGISTER Page("monitor",
              [] { ShowCutIns(Sample::WatchedBattle::Open(Sample::WatchedBattle::BOSS)).Forget(); });
