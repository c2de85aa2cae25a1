// The check at every way into a content: it is open, or the player is told when it will be.
#pragma once
#include "Scripts/Common/AppConstData.h"

namespace ContentLock {
inline constexpr int NONE = 0;  // the content of what is always open

bool IsOpen(int contentId);
void Explain(int contentId);
bool Admit(int contentId);  // explains when it is not open
}  // namespace ContentLock
