/*
 * Fills one row of the rivals list; the player's own row is marked and has no battle button.
 */
#include "Screens/PvpGlory/Ladder/PvpGlorySelectRivalParts.h"

#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

FIELDS_IN(PvpGlorySelectRivalParts, PvpPlayerRow, _imageBG, _rankPlate, _rootYourself, _buttonBattle)

void PvpGlorySelectRivalParts::Init(const PvpGloryRival& rival, bool canBattle, Action<> onStartBattle) {
  const bool isSelf = UtilPvpGlory::IsSelf(rival.user_id);
  // Ids below 1 are shown as 0, while the battle handler keeps the real id.
  ShowPlayer({std::max<int64_t>(rival.user_id, 0), rival.favorite_unit_id, rival.favorite_frame_id,
              rival.name, rival.total_power});
  _rankPlate->Show(rival.rank);
  // The colour is never set back, so this counts on new rows, which the ladder builds for each
  // list.
  if (isSelf) _imageBG->color = ConstUIColor::BG_PLATE_MENUPANEL_SELECTED;
  _rootYourself->SetActive(isSelf);
  _buttonBattle->object()->SetActive(!isSelf);
  // Both the player's state and the rival's own flag have to allow the match.
  _buttonBattle->interactable = canBattle && rival.can_battle;
  _buttonBattle->OnlyOnClick(this, onStartBattle);
}
