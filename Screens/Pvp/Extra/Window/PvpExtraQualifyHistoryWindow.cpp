#include "Screens/Pvp/Extra/Window/PvpExtraQualifyHistoryWindow.h"

#include "Screens/Pvp/Extra/Window/PvpExtraQualifyHistoryParts.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(PvpExtraQualifyHistoryWindow)

void PvpExtraQualifyHistoryWindow::Create(Table<UserPvpExtraHistory> history) {
  ShowWindow<PvpExtraQualifyHistoryWindow>(WindowName::PVP_EXTRA_QUALIFY_HISTORY_WINDOW,
                                           [history](Ptr<PvpExtraQualifyHistoryWindow> window) {
                                             window->ShowRows<PvpExtraQualifyHistoryParts>(history);
                                           });
}
