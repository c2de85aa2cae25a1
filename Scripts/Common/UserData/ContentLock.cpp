/*
 * Asks UserContentRelease whether a content is open; Admit also tells the player the condition
 * when it is not, so a caller need only test its result.
 */
#include "Scripts/Common/UserData/ContentLock.h"

#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/Window/Tell.h"

namespace ContentLock {
bool IsOpen(int contentId) { return UserContentRelease::IsContentRelease(contentId); }
void Explain(int contentId) { Tell(UserContentRelease::GetConditionContentRelease(contentId)); }
bool Admit(int contentId) {
  const bool isOpen = IsOpen(contentId);
  if (!isOpen) Explain(contentId);
  return isOpen;
}
}  // namespace ContentLock
