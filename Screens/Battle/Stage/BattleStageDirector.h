// The entry to the live on the stage: one battle is one concert.
#pragma once
#include "Engine/Ui/Canvas.h"
#include "Screens/Battle/Stage/LiveEventManager.h"
#include "Screens/Battle/Stage/Objects/LivePostProcessManager.h"

// Pairs the two parts that the director hands out through LiveEvent() and LiveStage().
class LiveStageContainer : public Engine::Component {  // on the root of every stage
 public:
  FIELDS(Name, LiveEvent, LiveStage)
  std::string Name;
  Engine::Ptr<LiveEventManager> LiveEvent;
  Engine::Ptr<LiveStageManager> LiveStage;
};

class BattleStageDirector : public Engine::Component {
 public:
  FIELDS(Camera, PostProcess, ScreenEffect)
  Engine::Ptr<Engine::Camera> Camera;
  Engine::Ptr<LivePostProcessManager> PostProcess;
  Engine::Ptr<LiveStageObjScreenEffect> ScreenEffect;
  Engine::Ptr<LiveStageContainer> Container;  // none before the first load
  bool IsPause = false;

  // Gives a null pointer instead of failing while there is no container, so a caller that may run
  // early tests the result, as BattleStageShow::OnOpen does before it starts the timeline.
  Engine::Ptr<LiveEventManager> LiveEvent() const {
    return Container ? Container->LiveEvent : Engine::Ptr<LiveEventManager>();
  }
  // Null under the same condition. MakeUnits uses the result without a test, so it has to run
  // after LoadStageSettingsAsync.
  Engine::Ptr<LiveStageManager> LiveStage() const {
    return Container ? Container->LiveStage : Engine::Ptr<LiveStageManager>();
  }
  // Also false when no stage is loaded, so false alone doesn't prove that a song is running.
  bool IsEndLiveSong() const { return LiveEvent() && LiveEvent()->IsEndLiveSong(); }

  Engine::Task<> LoadStageSettingsAsync(int fieldBgBattleId);
  // BattleStageShow calls this after both formations have received their units.
  Engine::Task<> PrepareAssetsAsync(LiveEventManager::TimelineLoader songEvtlLoader,
                                    StageParams::Record stage, Engine::Ptr<BattleTeamFormation> player,
                                    Engine::Ptr<BattleTeamFormation> enemy,
                                    Engine::Ptr<Engine::Canvas> effectCanvas, Engine::Token cancellation);
  void Play();
  void UpdateDelta(double deltaTime);
  void Pause(), Resume();
  void OnVictoryLap();
  void OnFinishBattle();
  void FadeOutFlow(float fadeOutTime);

 protected:
  void OnUpdate() override;

 private:
  bool _isPrepared = false;
};
