#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// A tip that the loading panel shows.
struct MstTips {
  int tips_id = 0;
  std::string title, message;
  int unit_id = 0;  // the unit whose picture is shown with the tip
  FIELDS(tips_id, title, message, unit_id)
};
