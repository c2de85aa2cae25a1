// Keeps the dots on the footer's tabs in step with the player's data.
#pragma once
#include "Scripts/Common/UserData/UserData.h"

struct FooterBadges {
  static void Refresh(UserDataChange changes);
};
