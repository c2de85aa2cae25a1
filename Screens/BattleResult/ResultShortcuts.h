// The buttons that lead a player who has lost a battle to where he can grow stronger.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

struct ResultShortcuts {
  Engine::Ptr<Engine::Button> Gacha, Idol, Reinforce, Shop;
  ScreenName ShopScreen = ScreenName::Market;
  bool AsksToAbort = false;  // when a series of battles is under way
  void Init() const;
};
