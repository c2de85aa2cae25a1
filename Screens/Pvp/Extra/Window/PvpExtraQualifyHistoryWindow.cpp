#include "Screens/Pvp/Extra/Window/PvpExtraQualifyHistoryWindow.h"

#include "Screens/Pvp/Extra/Window/PvpExtraQualifyHistoryParts.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(PvpExtraQualifyHistoryWindow)

void PvpExtraQualifyHistoryWindow::Init(Table<UserPvpExtraHistory> history) {
  ShowRows<PvpExtraQualifyHistoryParts>(history);
}
