/*
 * Shows the units of a dungeon as a sorted list of icons with gauges. Create looks up the camp id
 * and opens the window; Init collects and sorts the members and registers ShowMemberInfo for the
 * rows that the list shows. The list stays transparent until OnOpenCompleted makes it visible and
 * plays its animation.
 */
#include "Screens/Dungeon/Window/DungeonUnitListWindow.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/UnitListSorter.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(DungeonUnitListWindow)
FIELDS_IN(DungeonUnitListWindow, VantorWindow, _verticalList, _listGroup)

void DungeonUnitListWindow::Create(const MstDungeon& dungeon) {
  const int campId = DungeonScenarioAPI::Inst().GetCampId(dungeon.dungeon_id);
  ShowWindow<DungeonUnitListWindow>(dungeon.IsSample(), campId);
}
void DungeonUnitListWindow::Init(bool isSampleDungeon, int campId) {
  const auto members = UnitListSorter::GetSortedList(
      UserDungeonUserUnit::GetJointUserDungeonUserUnitList(isSampleDungeon, campId));
  _listGroup->alpha = 0;
  _verticalList->Init(Templates::Get(UnitListIconAddHpAndSpBar::Address));
  // The handler holds its own copy of the sorted list, so it can still run after Init has
  // returned. The index is a position in that copy, whose size is also the item count.
  _verticalList->OnShowItem.Add(this, [members](Ptr<Element> item, int index) {
    ShowMemberInfo(*item->Get<UnitListIconAddHpAndSpBar>(), *members[index]);
  });
  _verticalList->SetItemCount(int(members.size()));
}
void DungeonUnitListWindow::OnOpenCompleted() {
  _listGroup->alpha = 1;
  _verticalList->PlayListAnimation();
}
void DungeonUnitListWindow::ShowMemberInfo(UnitListIconAddHpAndSpBar& item,
                                           const UserDungeonUserUnit& member) {
  auto& icon = *item.Icon();
  // Support comes first: with friend_user_id 7 and sample_unit_event_id 3 a member counts as
  // support and not as sample.
  const bool isSupport = member.friend_user_id >= 1,
             isSample = !isSupport && member.sample_unit_event_id >= 1;
  // Support and sample members are drawn from the values they carry; the last branch passes just
  // the id of a user unit.
  if (isSupport || isSample)
    icon.Set(member.UnitId(), member.UnitRank(), member.UnitLevel(), isSupport, 0, isSample,
             member.UnitIsExclusiveEquip(), member.UnitExclusiveEquipLevel(),
             member.UnitInteriorSkillLevel());
  else if (member.sample_dungeon_unit_id >= 1)
    icon.Set(member.UnitId(), member.UnitRank(), member.UnitLevel());
  else
    icon.Set(member.ref_user_unit_id);
  icon.SetOnClickEvent([unit = member.UserUnit()] { UnitDetailWindow::Create(unit); });
  // Set for the living too, so that an item filled again for another member does not stay grey.
  icon.SetBgGrayOut(member.IsDead());
  item.SetGauge(member.hp, member.sp, false);
}
