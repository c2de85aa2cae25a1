#include "Scripts/Common/MasterData/MstEventPanelMission.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

bool MstEventPanelMissionInfo::IsEndChallenge() const {
  return ServerTimeKeeper::Inst().IsCheckOver(challenge_limit_time);
}
