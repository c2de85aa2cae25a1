#include "Screens/Pvp/Normal/PvpResultLoseContent.h"

using namespace Engine;

COMPONENT(PvpResultLoseContent)

void PvpResultLoseContent::Setup(int sceneID, const APIResult& apiResult, bool isSkip) {
  PvpResultContentBase::Setup(sceneID, apiResult, isSkip);
  ShowNoReward();
}
