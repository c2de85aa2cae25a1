/*
 * Shows the guard herself as the reward, with her costume's name and a note that depends on her
 * camp.
 */
#include "Screens/Labyrinth/Window/LabyrinthCursedCrystalWindow.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

COMPONENT(LabyrinthCursedCrystalWindow)
FIELDS_IN(LabyrinthCursedCrystalWindow, LabyrinthBattleCellWindow, _textDressName, _warningText)

void LabyrinthCursedCrystalWindow::SetRewardView() {
  // The base calls this only with members present, sorted by position, so the front exists and has
  // the lowest position.
  auto& guard = *_members.front();
  UnitListIcon::Create(_rewardRoot, IconSize::ROW)->Set(guard.unit_id, guard.unit_rank, guard.unit_level);
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(guard.unit_id);
  if (unit) _textDressName->text = Format("【{0}】{1}", unit->dress_name, unit->name);
  // Guests get the note that their pieces are not added to the shop. A unit without master data
  // gets the other note, and the name label stays unchanged.
  _warningText->text = unit && unit->camp_id == LabyrinthConst::GUEST_CAMP_ID
                           ? "ゲストの想いの欠片は撮影ショップに追加されません"
                           : "借りた衣装の想いの欠片を撮影ショップで購入できます";
}
