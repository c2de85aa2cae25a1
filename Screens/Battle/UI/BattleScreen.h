// The screen of a watched battle. The battle itself belongs to the launcher and outlives it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"

class BattleUIManager;

class BattleScreen : public Engine::Component, public IBackKeyScreen {
 public:
  HAS_FIELDS
  void OnBackKey() override;  // pauses, or goes on

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  Engine::Ptr<BattleUIManager> _ui;
};
