// Takes the title's steps without its screens, so that a page has the hub, the master data, a player and the
// pictures that all screens use.
#pragma once
#include "Engine/Core/Task.h"

Engine::Task<> EnterSampleWorld();
