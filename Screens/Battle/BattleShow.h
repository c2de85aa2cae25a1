// What shows a battle on the screen: the stage, its sounds and the head-up display. The battle tells it what
// happens and never waits for it, but for the end of an ex-skill's cut-in.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Core/Task.h"
#include "Screens/Battle/Simulation/BattleView.h"

class BattleManager;

class BattleShow : public Engine::Component, public BattleView {
 public:
  virtual Engine::Task<> LoadForForeground(Engine::Ptr<BattleManager>, bool /*isRestore*/) { co_return; }
  virtual void OnBoot() {}   // the stage begins to play
  virtual void OnOpen() {}   // the ready banner; the song starts and calls GotoStageProcessReady at its cue
  virtual void OnReady() {}  // the head-up display comes in
  virtual void OnBattleStart() {}
  virtual void OnFinishLine(bool /*isWin*/) {}
  virtual void OnClose() {}  // the head-up display goes
  virtual void OnVictoryLap() {}
  virtual bool IsEndLiveSong() const { return true; }
  virtual void OnPause(bool /*isPaused*/) {}  // stage and song stand still, too
  virtual void OnChangeSpeed() {}
  virtual Engine::Task<> PlayResult(bool /*isWin*/) { co_return; }  // the end of the live
};
