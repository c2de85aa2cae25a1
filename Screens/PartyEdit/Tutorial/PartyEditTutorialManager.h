// Introduces the party screen on the stages that ask for it: a scene, if there is one, and then the pictures.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"

struct PartyEditTutorialManager {
  static Engine::Task<> Play(MstPartyEditTutorial tutorial, Engine::Token token);
};
