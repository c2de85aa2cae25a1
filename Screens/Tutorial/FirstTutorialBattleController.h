// The demo battle: its idols and enemies come from the server, the player orders the party and fights.
#pragma once
#include "Engine/Engine.h"

class FirstTutorialBattleController : public Engine::Component {
 public:
  static constexpr int BGM_MUSIC_ID = 15;  // of the party screen
  Engine::Task<> LoadPartyEditScene();
  // The story steps aside until the player has moved the idol that the guide points at.
  Engine::Task<> AwaitChangeUnitParts(Engine::Ptr<Engine::SceneObject> objAdv);
  // Until it is won: the player may lose it, or leave the party screen, and then tries again.
  Engine::Task<> AwaitFinishBattle();

 private:
  bool _isWon = false;
};
