// For pages whose content is dealt anew each day.
#pragma once
#include "Scripts/Common/Window/Showing.h"

struct DayChangeNotice {
  static Showing<> Show();  // that the page will be renewed
  // Ends when the server's date has moved on and the player has read the notice.
  static Engine::Task<> Await(Engine::Token cancel);
};
