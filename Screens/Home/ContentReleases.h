// Contents that the server has released and that the player has not been told of yet. They wait in the hub's
// pools until the home screen shows them.
#pragma once
#include "Engine/Engine.h"

class APIResult;

struct ContentReleases {
  // Takes over what a reply brings and tells the server. False when it brought nothing.
  static Engine::Task<bool> Report(APIResult reply, Engine::Token token = {});
  // Mission toasts wait while releases are shown.
  static void HoldToasts(bool isHeld);
  static Engine::Token UntilTitle();  // fires on the way back to the title
};
