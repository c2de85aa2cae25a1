#include "Screens/Unit/JobBuff/JobBuffSkillInfoPopupWindow.h"

#include "Screens/Unit/JobBuff/JobBuffRules.h"
#include "Screens/Unit/JobBuff/JobBuffSkillIcon.h"
#include "Screens/Unit/JobBuff/JobBuffSkillInfoPopup.h"

using namespace Engine;

COMPONENT(JobBuffSkillInfoPopupWindow)
FIELDS_IN(JobBuffSkillInfoPopupWindow, VantorWindow, _skillIcons, _skillInfoPopup)

void JobBuffSkillInfoPopupWindow::Init(WindowData windowData) {
  int position = 0;
  for (auto& icon : _skillIcons) {
    icon->Set(windowData.JobId, ++position);
    icon->SetupButtonChangePositionSkill(position);
    icon->OnSelectSkillInfo.Add(this, [this, job = windowData.JobId](int chosen) { Select(job, chosen); });
  }
  Select(windowData.JobId, windowData.FirstSelectIndex);
}
void JobBuffSkillInfoPopupWindow::Select(AppConstData::Unit::Job job, int position) {
  for (size_t i = 0; i < _skillIcons.size(); ++i) _skillIcons[i]->ShowSelectIndictor(int(i) + 1 == position);
  _skillInfoPopup->SetupView(JobBuffRules::SkillLevels(job, position),
                             JobBuffRules::UnlockedSkillLevels(job, position), JobBuffRules::LevelOf(job));
}
