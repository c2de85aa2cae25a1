/*
 * Blocks its cell until Break, which sets state and passage before its wait, so a second call
 * returns at once.
 */
#include "Screens/Dungeon/Object/Hazard/DungeonBreakBox.h"

#include "Screens/Dungeon/Gimmick/TP_BreakBox.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

void DungeonBreakBox::OnInit() {
  SetPass(IsBroken());
  // A broken box has no look, so _tpBreakBox stays unset.
  if (!IsBroken()) _tpBreakBox = CreateLookWith<TP_BreakBox>();
}
Task<> DungeonBreakBox::Break(float delay) {
  if (IsBroken()) co_return;
  State() = BaseCell::STATE_USED;
  SetPass(true);
  co_await Seconds(delay, token());
  _tpBreakBox->Break();
  SoundManager::Inst()->PlaySE("se_promotion_punch_clash");
}
