#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRankingWindow.h"

#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRankingParts.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(PvpExtraQualifyRankingWindow)

void PvpExtraQualifyRankingWindow::Create(Table<PvpExtraQualifyRanking> ranking) {
  ShowWindow<PvpExtraQualifyRankingWindow>(WindowName::PVP_EXTRA_QUALIFY_RANKING_WINDOW,
                                           [ranking](Ptr<PvpExtraQualifyRankingWindow> window) {
                                             window->ShowRows<PvpExtraQualifyRankingParts>(ranking);
                                           });
}
