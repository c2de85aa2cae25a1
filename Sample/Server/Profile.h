// What other features give to a player's profile, and ask of it.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void ReceiveFrame(Call& call, int frameId);
void ReceiveBadge(Call& call, int badgeId);
bool HasAchievementToClaim(Call& call);
bool HasUnreadNews(Call& call);
}  // namespace Sample
