// Asks a leader before the group's activity is spent on the second boss.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;

class GuildHuntStageUnlockWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int stageId, Engine::Action<> onUnlocked);

 private:
  Engine::Task<> StageUnlock(int stageId, Engine::Action<> onUnlocked);

  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Picture _spGuildActivityIcon;
  Engine::Ptr<Engine::Button> _btnExcute;
};
