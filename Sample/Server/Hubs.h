// What the reply of the home screen tells the frame around it.
#pragma once
#include "Sample/Server/Operation.h"
#include "Scripts/Const/EventConst.h"

namespace Sample {
void SendFrameMarks(Call& call);
// Some contents ask for a visit a day. The client notes visits, too, but only while it shows the mark: none
// on the day that has begun since the player was at home.
void NoteVisit(Call& call, int contentId);
bool AwaitsVisit(Call& call, int contentId);
float RewardRate(EventRewardUpConst::ContentID content);  // above 1 while it bears the sign of more rewards
}  // namespace Sample
