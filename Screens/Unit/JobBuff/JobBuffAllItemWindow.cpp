/*
 * Previews the powder that waits for the player and collects it when the window is left. Init
 * fills the rows and the counter from the user's records. Close then either closes at once or
 * starts Receive, which closes the window itself when the request ends.
 */
#include "Screens/Unit/JobBuff/JobBuffAllItemWindow.h"

#include "Screens/Unit/JobBuff/JobBuffAPI.h"
#include "Screens/Unit/JobBuff/JobBuffRules.h"
#include "Screens/Unit/JobBuff/JobBuffSetUnitParts.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(JobBuffAllItemWindow)
FIELDS_IN(JobBuffAllItemWindow, VantorWindow, _verticalList, _gridLayout, _fluctuationView)

void JobBuffAllItemWindow::Init(Action<> closeEvent) {
  _closeEvent = std::move(closeEvent);
  const auto earned = UserData::Inst().USER_JOB_BUFF_ITEM.Records();
  _verticalList->Init(*_gridLayout);
  _verticalList->Show<JobBuffSetUnitParts>(
      earned, [](auto& row, auto& entry) { row.SetView(entry->user_unit_id, entry->getItemNum); });

  // The sum is only a preview: with 100 owned and entries of 30 and 20, the counter runs from 100
  // to 150.
  const int64_t owned = UserItemManager::GetAmount(JobBuffRules::OVERALL_ITEM, true);
  int64_t sum = 0;
  for (auto& entry : earned) sum += entry->getItemNum;
  _fluctuationView->SetItemIcon(int(JobBuffRules::OVERALL_ITEM));
  _fluctuationView->Output(owned, owned + sum);
}
void JobBuffAllItemWindow::Close() {
  const bool isLeavingForTitle = !Common::Inst()->UserInitialized;
  if (isLeavingForTitle || UserData::Inst().USER_JOB_BUFF_ITEM.empty()) return VantorWindow::Close();
  // Only the first call starts the request; further ones while it runs do nothing.
  if (!std::exchange(_isReceiving, true)) Receive().Forget();
}
Task<> JobBuffAllItemWindow::Receive() {
  // Calls the base class directly, since the override would return without closing while
  // _isReceiving is set.
  Finally close([this] {  // also after a dropped request: the powder waits for the next visit
    if (!destroyed()) VantorWindow::Close();
  });
  // If this throws, _closeEvent is skipped and only the guard above runs.
  co_await JobBuffAPI::ReceiveItems().With(token());
  _closeEvent();
}
