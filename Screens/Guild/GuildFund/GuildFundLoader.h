// The pictures of the fund's projects.
#pragma once
#include "Engine/Engine.h"

struct GuildFundLoader {
  // The first project's picture stands in for one that cannot be loaded.
  static Engine::Task<Engine::Picture> LoadImageFund(int imageId, Engine::Token token);
  static void Attach(Engine::Ptr<Engine::Image> image, int imageId);
};
