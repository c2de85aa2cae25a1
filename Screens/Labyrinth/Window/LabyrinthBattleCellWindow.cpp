/*
 * Shows who waits in a battle cell and starts the battle. Show loads the members, sorts them and
 * fills one icon for each as far as the icons reach, then lets the derived SetRewardView add its
 * gifts through AddReward.
 */
#include "Screens/Labyrinth/Window/LabyrinthBattleCellWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;
using namespace LabyrinthConst;

FIELDS_IN(LabyrinthBattleCellWindow, BaseLabyrinthWindow, _rewardRoot, _unitIcons, _bgImage, _totalPower,
          _rewardUp)

void LabyrinthBattleCellWindow::Show(const UserLabyrinthStage& stage) {
  auto api = LabyrinthAPI::Inst();
  SetCell(stage, LabyrinthConst::Text::BATTLE);
  if (auto* about = api->GetCellData(EventType(stage.event_type))) _bgImage->address = about->cell_image_name;
  _members = api->GetEnemyDatas(stage);
  SortBy(_members, [](auto& member) { return member->position; });
  for (size_t i = 0; i < _unitIcons.size(); ++i) {
    _unitIcons[i]->object()->SetActive(i < _members.size());
    if (i < _members.size()) ShowMember(*_unitIcons[i], *_members[i]);
  }
  // The power belongs to the group, so the first member's group id is enough; an empty cell shows
  // the text for 0.
  _totalPower->text = VantorTextFormat::ToRoundedStatusText(
      _members.empty() ? 0 : api->GetTotalPower(_members[0]->unit_group_id));
  // SetRewardView may rely on at least one member: LabyrinthCursedCrystalWindow takes the front of
  // _members untested.
  if (!_members.empty()) SetRewardView();
}
void LabyrinthBattleCellWindow::ShowMember(UnitListIconAddHpAndSpBar& icon,
                                           const UserLabyrinthUnitGroup& member) {
  // Group and position together name one enemy. Without a row for her she is shown with FULL_HP
  // and no SP.
  auto hurt = LabyrinthAPI::Inst()->USER_LABYRINTH_ENEMY_UNIT_LIST.Find(
      &UserLabyrinthEnemyUnit::laby_unit_group_id, member.unit_group_id, &UserLabyrinthEnemyUnit::position,
      member.position);
  icon.Icon()->Set(member.unit_id, member.unit_rank, member.unit_level);
  // Only a recorded HP below 1 greys the icon; a member without a row stays bright.
  icon.Icon()->SetBgGrayOut(hurt && hurt->hp < 1);
  icon.SetGauge(hurt ? hurt->hp : FULL_HP, hurt ? hurt->sp : 0, true);
}
void LabyrinthBattleCellWindow::AddReward(const GiftData& gift) {
  auto api = LabyrinthAPI::Inst();
  auto icon = GiftIcon::Create(_rewardRoot);
  icon->Init(api->WithRewardRate(gift), IconSize::ROW);
  // The rate does not depend on the gift, so repeated calls leave the mark in the same state.
  _rewardUp->SetActive(api->RewardRate > 1);
  if (auto item = icon->GetItemIcon(); item && api->RewardRate > 1)
    item->SetTextTmpOffsetData(ConstUIColor::HighlightRichTextOffset);
}
Task<> LabyrinthBattleCellWindow::Execute() {
  // The battle is not awaited: _onExecuted reports that it was started, not that it is over, and
  // the window can close meanwhile.
  LabyrinthAPI::Inst()->StartBattle().Forget();
  _onExecuted();
  co_return;
}
