// A page from which every standard dialog opens, over the real hub and the sample server.
#pragma once
#include "Engine/Engine.h"

void ShowDialogs();

// The title's steps without its screens: hub, master data, player, the pictures that all pages use.
Engine::Task<> EnterSampleWorld();
