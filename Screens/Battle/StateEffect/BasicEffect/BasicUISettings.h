// How a running effect is shown: its icon and its texts.
#pragma once
#include <string>

#include "Engine/Core/Fields.h"

struct BasicUISettings {
  ENUM_IN_CLASS(BuffIconGroup, AUTO, BUFF, DEBUFF, SYSTEM, NONE = 9)  // NONE: no icon
  BuffIconGroup IconGroup{};
  std::string Icon, Name, Decs;
  FIELDS(IconGroup, Icon, Name, Decs)
};
