// Contents that the server has released and that the player has not been told of yet. They wait in the hub's
// pools until the home screen shows them, so none is lost when the player leaves it in between.
#pragma once
#include "Engine/Engine.h"

class APIResult;

struct ContentReleases {
  // Takes over what a reply brings, and tells the server.
  static Engine::Task<> Report(APIResult reply, Engine::Token token);
  // One after the other, each with its tutorial, until none is left or the player has gone elsewhere.
  static Engine::Task<> OpenContentReleaseAndTutorial(Engine::Token token);
  static bool IsOpenContentReleaseWindow(int contentId);
  static Engine::Task<> PlayStory(std::string script,
                                  int contentId);  // over the screen, and not to be skipped
};
