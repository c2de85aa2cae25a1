// The ways from the chronicle's page, map and windows to other screens.
#pragma once
#include "Engine/Engine.h"

namespace ChronicleLinks {
inline constexpr auto KEY_OPEN_WINDOW = "OpenWindow", WINDOW_BOSS = "Boss";  // an order to the event's page

Engine::Task<> OpenMap(int dungeonId);
Engine::Task<> OpenShop(int eventCategory);
Engine::Task<> OpenStories(int eventId);
Engine::Task<> ReturnToBoss(int eventId);
// A way to the stories works once the theater room is released; until then its cover tells when that is.
bool GuardStories(Engine::Ptr<Engine::Button> button, Engine::Ptr<Engine::Button> cover);
}  // namespace ChronicleLinks
