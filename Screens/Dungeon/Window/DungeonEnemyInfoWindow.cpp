/*
 * Shows the enemy group of a cell and offers the battle. Init only keeps the parameters; Prepare
 * asks the server for the group, then fills texts, power and icons from the reply. SetGauges lays
 * the remaining health and skill points over those icons, and SetButton allows the start only if a
 * path exists.
 */
#include "Screens/Dungeon/Window/DungeonEnemyInfoWindow.h"

#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

COMPONENT(DungeonEnemyInfoWindow)
FIELDS_IN(DungeonEnemyInfoWindow, VantorWindow, _textHeader, _textEnemy, _textCatalyst, _textStart,
          _enemyIcons, _imageBg, _powerPanel, _buttonStart)

void DungeonEnemyInfoWindow::Init(WindowParam param) { _param = param; }
Task<> DungeonEnemyInfoWindow::Prepare(Token token) {
  // The labels and icons are touched only after the reply has arrived.
  const APIResult reply = co_await Server::Ask(
      "Dungeon", "getEnemyGroupData",
      {{"dungeon_id", _param.DungeonId}, {"enemy_group_id", _param.EnemyGroupId}, {"lot_id", _param.lotId}},
      token);
  _textHeader->text = _param.Header;
  _textEnemy->text = _param.Description;
  _textCatalyst->text = reply.GetValue("CatalystDetailText", "");
  // A reply without a total passes -1 to the panel.
  _powerPanel->SetStatus(reply.GetValue<int64_t>("EnemyTotalPower", -1));
  if (!_param.BgAsset.empty()) ImageAttach::Load(_imageBg, ImageAttach::Hide::COLOR, _param.BgAsset);

  const auto rows = ReadRecords<MstEnemyGroup>(reply["EnemyGroupList"]);
  for (size_t i = 0; i < _enemyIcons.size(); ++i) {
    // Icons beyond the group are hidden: with three rows and five icons, the last two go.
    _enemyIcons[i]->object()->SetActive(i < rows.size());
    if (i < rows.size()) _enemyIcons[i]->Icon()->Set(rows[i].unit_id, rows[i].rank, rows[i].level);
  }
  SetGauges();
  SetButton();
}
void DungeonEnemyInfoWindow::SetGauges() {
  // Without a saved group an empty record stands in, so that the skill points can be read below in
  // either case.
  const auto left = _param.UserDungeonUnitGroup.value_or(UserDungeonEnemyTmp{});
  const std::array hps{left.hp_1, left.hp_2, left.hp_3, left.hp_4, left.hp_5};
  const std::array sps{left.sp_1, left.sp_2, left.sp_3, left.sp_4, left.sp_5};
  for (size_t i = 0; i < _enemyIcons.size(); ++i) {
    // Health is taken from the record only if there is one; otherwise the enemy counts as unhurt.
    // The arrays hold five values, so the template may have at most five icons, as at() throws
    // beyond that.
    const int hp = _param.UserDungeonUnitGroup ? hps.at(i) : UnitListIconAddHpAndSpBar::FULL_HP;
    _enemyIcons[i]->SetGauge(hp, sps.at(i), true);
    // An enemy whose saved health is 0 is shown as defeated.
    _enemyIcons[i]->Icon()->SetBgGrayOut(hp == 0);
    if (_param.IsSampleDungeon) _enemyIcons[i]->HideGauge();
  }
}
void DungeonEnemyInfoWindow::SetButton() {
  using namespace DungeonConst::Message;
  _textStart->text = _param.ExistsPath ? BATTLE_ACTION : NOT_EXISTS_CELL_ACTION;
  _buttonStart->interactable = _param.ExistsPath;
  _buttonStart->OnlyOnClick(this, [this] {
    // The window is told to close before the action runs, the reverse of the yes button in the
    // challenge window.
    Close();
    _param.OnClick();
  });
}
