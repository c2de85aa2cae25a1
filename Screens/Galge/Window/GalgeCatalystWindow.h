// The catalysts that the player holds in this story.
#pragma once
#include "Screens/Catalyst/CatalystListWindow.h"
#include "Screens/Galge/Data/UserGalge.h"

class GalgeCatalystWindow : public CatalystListWindow {
 public:
  static void Create(const std::vector<UserGalgeCatalyst>& userGalgeCatalysts);
};
