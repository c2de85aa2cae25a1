// The hunt's panel after a battle, a quick battle or a replay: the damage, and what it has won.
#pragma once
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/Guild/Shared/GuildBossResultContent.h"

class GuildHuntAPI;

class GuildHuntResultWinContent : public GuildBossResultContent {
 public:
  HAS_FIELDS
  using Store = std::shared_ptr<GuildHuntAPI>;  // none after a replay from the log
  // What the result screen calls to get this panel.
  static BattleStartParams::ResultProc Proc(int stageId, Store store, int64_t damage, bool isFromBattle);
  void Setup(int stageId, Store store, int64_t damage, bool isFromBattle);

 private:
  void SetupRewardItems(const Store& store, bool isReplay);

  Engine::Ptr<Engine::SceneObject> _rootReward, _rootNotExist, _textEmptyOnReplay;
};
