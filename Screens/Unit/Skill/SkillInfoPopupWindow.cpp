#include "Screens/Unit/Skill/SkillInfoPopupWindow.h"

#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

COMPONENT(SkillInfoPopupWindow)
FIELDS_IN(SkillInfoPopupWindow, VantorWindow, _unitSkillView, _skillInfoPopupView, _buttonClose)

void SkillInfoPopupWindow::Init(WindowData data) {
  _buttonClose->clicked.Add(this, [this] { Close(); });
  if (data.MstUnit)
    _unitSkillView->Init(data.MstUnit->unit_id, data.UnitRank, data.UnitLevel, data.UnitInteriorSkillLevel,
                         [this](const MstUnit*, int, int, int, UnitSkill::SlotPtr slot, int iconIndex) {
                           _skillInfoPopupView->Init(slot);
                           _unitSkillView->SelectSlotIcon(iconIndex);
                         });
  if (data.FirstSelectIndex >= 0) _unitSkillView->SelectSlotIcon(data.FirstSelectIndex);
  _skillInfoPopupView->Init(data.SkillSlot);
}
