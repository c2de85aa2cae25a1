// For windows whose content is dealt anew each day.
#pragma once
#include "Engine/Engine.h"

struct DayChangeNotice {
  // Ends when the server's date has moved on and the player has read that the page will be renewed.
  static Engine::Task<> Await(Engine::Token cancel);
};
