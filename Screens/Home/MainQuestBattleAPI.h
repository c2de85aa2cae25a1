// The way from the home screen into the battles of the main quest, and from one to the next.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"

class MainQuestBattleAPI {
 public:
  // Back to the quest's battle that runs in the background, or on to the battle of that index of the player's
  // stage: by way of the party screen before the first one and before a retry, if `usePartyEdit`.
  static Engine::Task<> ToBattleAsync(int battleIndex, bool isLost, bool usePartyEdit);
  static Engine::Task<> StartBattleAsync(SceneParameters parameters);
};
