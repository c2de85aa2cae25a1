// The requests that raise several idols at once, or crystals.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/LessonRoom/BulkRankUpPicker.h"

struct RankUpAPI {
  static Engine::Task<> BulkRankUp(BulkRankUpPicker::List idols);
  // Gives the new crystals.
  static Engine::Task<std::vector<int>> RankUpItems(BulkRankUpPicker::List crystals);
};
