/*
 * Loads a stage and passes the battle's commands on to its live event and live stage.
 * LoadStageSettingsAsync has to finish before PrepareAssetsAsync, which uses the container's
 * parts; only then does _isPrepared let Play, the update of each frame and the pausing through.
 */
#include "Screens/Battle/Stage/BattleStageDirector.h"

#include "Screens/Battle/Stage/BattleAssetLoaders.h"
#include "Screens/Battle/Stage/Fans/LiveFanManager.h"
#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
COMPONENT(LiveStageContainer)
COMPONENT(BattleStageDirector)

Task<> BattleStageDirector::LoadStageSettingsAsync(int fieldBgBattleId) {
  // Cleared before the old stage goes, so OnUpdate runs nothing while the new one is loaded.
  _isPrepared = false;
  if (Container) Container->object()->Destroy();
  auto stage = co_await BattleStageAssetLoader::GetAssetAsync(fieldBgBattleId, token()).With(token());
  Container = stage->Clone(object())->Get<LiveStageContainer>();
  // Without the container none of the later calls would have a stage to work on, so the load fails
  // here.
  if (!Container) throw std::runtime_error("the stage has no LiveStageContainer");
}
Task<> BattleStageDirector::PrepareAssetsAsync(LiveEventManager::TimelineLoader songEvtlLoader,
                                               StageParams::Record stage, Ptr<BattleTeamFormation> player,
                                               Ptr<BattleTeamFormation> enemy, Ptr<Canvas> effectCanvas,
                                               Token cancellation) {
  co_await LiveEvent()->InitAsync(songEvtlLoader, stage, player, enemy, Camera, effectCanvas, cancellation);
  // Needs the event to be initialised first, as it takes over its TimeScale. _isPrepared follows
  // last, so a preparation that throws or is cancelled leaves it false.
  LiveStage()->Init(stage.FieldType, Camera, LiveEvent()->TimeScale);
  _isPrepared = true;
}
void BattleStageDirector::OnUpdate() {
  if (!IsPause && _isPrepared && LiveEvent()) LiveEvent()->Execute();
}
void BattleStageDirector::Play() {
  if (_isPrepared && LiveEvent()) LiveEvent()->PlayTimeline().Forget();
}
void BattleStageDirector::UpdateDelta(double deltaTime) {
  if (LiveEvent()) LiveEvent()->UpdateDelta(deltaTime);
}
void BattleStageDirector::Pause() {
  // Set even when nothing is prepared yet: a stage that becomes ready during a pause stays still
  // until Resume.
  IsPause = true;
  if (!_isPrepared || !Container) return;
  LiveEvent()->Pause();
  LiveStage()->Pause();
}
void BattleStageDirector::Resume() {
  IsPause = false;
  if (!_isPrepared || !Container) return;
  LiveEvent()->PauseResume();
  LiveStage()->Resume();
}
void BattleStageDirector::OnVictoryLap() {
  if (LiveEvent()) LiveEvent()->OnVictoryLap();
}
void BattleStageDirector::OnFinishBattle() {
  // Asks only for the container, so this also reaches a stage whose preparation hasn't finished.
  if (!Container) return;
  LiveEvent()->OnFinishBattle();
  LiveStage()->SetTimeScale(1);
}
void BattleStageDirector::FadeOutFlow(float fadeOutTime) {
  if (!Container) return;
  // Either side may have no fans. They are calmed even on an unprepared stage, while the song is
  // only faded out on a prepared one.
  for (auto& fan : {LiveStage()->PlayerFan(), LiveStage()->EnemyFan()})
    if (fan) fan->PlayEventAll(StageFanUnit::EventCommand::EVENT_IDLE, 3);
  if (_isPrepared) SoundManager::Inst()->StopSong(fadeOutTime);
}
