// The assistant has the server skip through the video shoot, floor by floor, to its last boss.
#pragma once
#include "Screens/Assistant/AssistantRun.h"

struct LabyrinthChore {
  static Engine::Task<> ExecuteLabyrinthBulk(AssistantRun::Ref run);
};
