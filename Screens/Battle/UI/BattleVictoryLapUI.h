// After a win the stage is the idols' until the song ends, or until the player touches the screen.
#pragma once
#include "Engine/Engine.h"

class BattleUIButton;
class BattleUIManager;

class BattleVictoryLapUI : public Engine::Component, public Engine::AnimationCalls {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<BattleUIManager> ui);
  void Close();

 protected:
  void OnStart() override;
  void OnAnimationCall(std::string_view, const Engine::Value&) override { object()->SetActive(false); }

 private:
  Engine::Ptr<Engine::Animator> _animator;
  Engine::Ptr<BattleUIButton> _evtTapToNext;
  Engine::Ptr<BattleUIManager> _ui;
};
