#include "Screens/Unit/Skill/UnitDetailSkillEntryProcess.h"

#include "Screens/Unit/Skill/SkillInfoPopupWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

// Outlives the screen: the mark is gone on the server, too, when the player leaves at once.
static Task<> SetSkillCheckOff(int64_t userUnitId, int skillSlotId) {
  co_await Server::Change("UnitReinforce", "setSkillCheckOff",
                          {{"user_unit_id", userUnitId}, {"skill_slot_id", skillSlotId}}, {.quiet = true});
}

void UnitDetailSkillEntryProcess::EntryNewUnit(const MstUnit& unit, int rank, int level,
                                               int interiorSkillLevel, int64_t userUnitID) {
  _unitSkillView->Init(
      unit.unit_id, rank, level, interiorSkillLevel,
      [view = _unitSkillView, userUnitID](const MstUnit* mstUnit, int rank, int level, int interiorSkillLevel,
                                          UnitSkill::SlotPtr slot, int iconIndex) {
        ShowWindow<SkillInfoPopupWindow>({mstUnit, rank, level, interiorSkillLevel, iconIndex, slot});
        auto userUnit = UserData::Inst().GetUserUnitById(userUnitID);
        const int bit = 1 << (slot->UnitSkillSlotId - 1);
        if (userUnit && userUnit->is_skill_check & bit) {
          userUnit->is_skill_check &= ~bit;
          SetSkillCheckOff(userUnitID, slot->UnitSkillSlotId).Forget();
        }
        if (view) view->SetBadgeActive(userUnit.get());
      });
}
