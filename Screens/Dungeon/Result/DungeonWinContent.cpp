/*
 * Titles the rewards on the win panel and extends the parameters for the return to the map, so
 * that the map learns of the win and its cell.
 */
#include "Screens/Dungeon/Result/DungeonWinContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Dungeon/Result/DungeonResultContentBase.h"

using namespace Engine;

COMPONENT(DungeonWinContent)
FIELDS_IN(DungeonWinContent, DungeonResultContentBase, _rewardTitleText, _rewardItemTitleText)
REGISTER TemplateAddress(DungeonWinContent::Address, "DungeonWinContent");

void DungeonWinContent::SetupOwnParts() {
  // In a replay the label keeps the text it had.
  if (!BattleSeries::IsReplay()) _rewardTitleText->text = _rewardItemTitleText;
}
SceneParameters DungeonWinContent::MapParameters() const {
  // Starts from the base parameters to keep the dungeon id. The position was read in Setup, with 0
  // for a missing coordinate.
  auto parameters = DungeonResultContentBase::MapParameters();
  parameters.SetValue("is_dungeon_win", true);
  parameters.SetValue("dungeon_cell_x", _selectPosX);
  parameters.SetValue("dungeon_cell_y", _selectPosY);
  return parameters;
}
