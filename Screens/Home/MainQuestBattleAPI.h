// The way from the home screen into the battles of the main quest, and from one to the next.
#pragma once
#include "Engine/Engine.h"

struct BattleOrder;

class MainQuestBattleAPI {
 public:
  using ButtonEvent = std::function<Engine::Task<>()>;
  // For the party screen: what the stage gives, and who has cleared it.
  static ButtonEvent ClickRewardButtonEvent(int areaId, int stageId);
  static ButtonEvent ClickStatsButtonEvent(int areaId, int stageId);
  // Back to the quest's battle that runs in the background, or on to the battle of that index of the player's
  // stage: by way of the party screen before the first one and before a retry, if `usePartyEdit`. False when
  // nothing has opened.
  static Engine::Task<bool> ToBattleAsync(int battleIndex, bool isLost, bool usePartyEdit);
  static Engine::Task<bool> StartBattleAsync(BattleOrder order);
};
