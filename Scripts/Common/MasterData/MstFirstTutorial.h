#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// One step of the first tutorial.
struct MstFirstTutorial {
  int tutorial_progress = 0;       // the step this record describes
  int adv_id = 0;                  // story script id
  int next_tutorial_progress = 0;  // the step that follows
  std::string script;
  int can_use_skip = 0;  // 1 when the step may be skipped
  FIELDS(tutorial_progress, adv_id, next_tutorial_progress, script, can_use_skip)
};
