#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRankingWindow.h"

#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRankingParts.h"

using namespace Engine;

COMPONENT(PvpExtraQualifyRankingWindow)

void PvpExtraQualifyRankingWindow::Init(Table<PvpExtraQualifyRanking> ranking) {
  ShowRows<PvpExtraQualifyRankingParts>(ranking);
}
