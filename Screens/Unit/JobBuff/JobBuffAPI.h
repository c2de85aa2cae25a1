// The requests of the skill lessons. Those that change something also say whether their tab keeps its dot.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"

struct JobBuffAPI {
  using Job = AppConstData::Unit::Job;
  struct ResetTerms {
    std::vector<GiftData> returned;
    int costItemId = 0;
    int64_t cost = 0;
  };
  static Engine::Task<> GetItemStatus();
  static Engine::Task<> ReceiveItems();
  static Engine::Task<> LevelUp(Job job);  // ALL: the overall lesson
  static Engine::Task<ResetTerms> GetResetTerms(Job job);
  static Engine::Task<> Reset(Job job);
};
