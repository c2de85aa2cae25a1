// Each idol of a draw who is new to the player comes in person.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserGacha.h"

class ScreenChanger;

namespace GachaNewUnits {
// Gives the picture of the last one, whose screen stays until `Remove`; none when nobody was new.
Engine::Task<Engine::Picture> Present(Engine::Ptr<ScreenChanger> changer,
                                      std::vector<UserGachaResult> results, Engine::Token token);
void Remove(Engine::Ptr<ScreenChanger> changer);
}  // namespace GachaNewUnits
