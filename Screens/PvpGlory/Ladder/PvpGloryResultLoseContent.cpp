/*
 * Adds the text for an empty reward to the base panel, except on a replay.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryResultLoseContent.h"

using namespace Engine;

COMPONENT(PvpGloryResultLoseContent)

void PvpGloryResultLoseContent::Setup(const Outcome& outcome, bool isWin) {
  PvpGloryResultContentBase::Setup(outcome, isWin);
  _emptyRewardTextObj->SetActive(!outcome.isReplay);
}
