// Opens a movie of the content server. False when it cannot be played.
#pragma once
#include "Engine/Video/VideoPlayer.h"

Engine::Task<bool> PrepareMovie(Engine::Ptr<Engine::VideoPlayer> player, std::string folder,
                                std::string fileName, Engine::Token token);
