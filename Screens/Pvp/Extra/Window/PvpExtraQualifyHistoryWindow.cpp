#include "Screens/Pvp/Extra/Window/PvpExtraQualifyHistoryWindow.h"

#include "Screens/Pvp/Extra/Window/PvpExtraQualifyHistoryParts.h"

using namespace Engine;

COMPONENT(PvpExtraQualifyHistoryWindow)

void PvpExtraQualifyHistoryWindow::Init(Table<UserPvpExtraHistory> history) {
  ShowRows<PvpExtraQualifyHistoryParts>(history);
}
