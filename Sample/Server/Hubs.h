// What the reply of the home screen tells the frame around it.
#pragma once
#include "Sample/Server/Operation.h"
#include "Scripts/Const/EventConst.h"

namespace Sample {
void SendFrameMarks(Call& call);
float RewardRate(EventRewardUpConst::ContentID content);  // above 1 while it bears the sign of more rewards
}  // namespace Sample
