// What the client keeps of the level sync.
#pragma once
#include "Screens/Global/ContentLock.h"

struct LevelSyncAPI {
  static inline bool IsDisplayBadge = false;
  static void SetDisplayBadge(bool isBadge) {
    IsDisplayBadge =
        isBadge && ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_LEVEL_SYNC);
  }
};
