/*
 * Fills the step panels of a poster from its status list, one panel for each step and one line for
 * each stat.
 */
#include "Screens/Unit/Diary/UnitDiaryStatusDetailWindow.h"

#include "Screens/Unit/Diary/UnitDiaryRules.h"
#include "Screens/Unit/Diary/UnitDiaryStatusItem.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(UnitDiaryStatusDetailWindow)
FIELDS_IN(UnitDiaryStatusDetailWindow, VantorWindow, _steps, _statusItem)

void UnitDiaryStatusDetailWindow::Init(const std::vector<const MstUnitDiaryStatus*>& statusList) {
  for (size_t i = 0; i < _steps.size(); ++i) {
    // Panels beyond the list are hidden: with two statuses, the third panel goes.
    _steps[i].root->SetActive(i < statusList.size());
    if (i >= statusList.size()) continue;
    _steps[i].condition->text = "設定中のアイドルが" + UnitDiaryRules::StepCondition(statusList[i]->step);
    auto first = statusList.front()->ConvertStatusTextMap(true);
    // The first step is set against "0", later ones against the first step, not the one before.
    for (auto& [id, text] : statusList[i]->ConvertStatusTextMap(false))
      CopyView(_statusItem, _steps[i].itemParent)->Init(id, i == 0 ? "0" : first[id], text);
  }
}
