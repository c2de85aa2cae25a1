// What the client keeps of the labyrinth.
#pragma once
#include "Screens/Global/ContentLock.h"
#include "Scripts/Common/Network/APIResult.h"

struct LabyrinthAPI {
  static inline bool IsUpdateDate = false;  // a new day's labyrinth waits
  static void SetAPIResult(const APIResult& reply) {
    IsUpdateDate = reply.GetNestResult("Labyrinth").GetValue<bool>("IsUpdateDate") &&
                   ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_LABYRINTH);
  }
};
