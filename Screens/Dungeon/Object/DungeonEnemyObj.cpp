/*
 * Blocks a cell with an enemy, leads the player into battle and later hands out a catalyst,
 * steered by the cell's stored state. A tap normally opens the info window, whose button calls
 * Battle; that walks to the front and starts the fight. In CELL_STATE_DROP_CATALIST a tap walks
 * there and opens the catalyst choice instead, and AcquireCatalyst then moves the state to
 * CELL_STATE_BATTLE_WIN and frees the cell. Torch enemies start out hidden and passable until
 * TorchOn.
 */
#include "Screens/Dungeon/Object/DungeonEnemyObj.h"

#include "Screens/Catalyst/CatalystSelectWindow.h"
#include "Screens/Dungeon/DungeonAPI.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/Dungeon/Event/DungeonEvent.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Screens/Dungeon/Window/DungeonEnemyInfoWindow.h"
#include "Screens/Dungeon/Window/DungeonMessageWindow.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

void DungeonEnemyObj::OnInit() {
  if (State() == CELL_STATE_BATTLE_WIN) return _cell->Free();
  // The block is set before the catalyst return, so a cell with a catalyst still to be picked up
  // cannot be walked on either.
  SetPass(false);
  if (State() == CELL_STATE_DROP_CATALIST) return CreateLook(DungeonConst::OBJECT_ID_CATALYST);
  const auto type = ENEMY_TYPE(MstDungeonObj.inner_id);
  CreateLook();
  PlaceFigure(type);
  // Relies on the three torch types being neighbours in the enum.
  _isHidden = type >= ENEMY_TYPE::TORCH_NORMAL && type <= ENEMY_TYPE::TORCH_BOSS;
  _look->SetActive(!_isHidden);
  // A hidden enemy must not give itself away, so its cell can be walked on like ground.
  SetPass(_isHidden);
}
void DungeonEnemyObj::PlaceFigure(ENEMY_TYPE type) {
  constexpr int LAST_COMMON_FIGURE = 9999;  // later ones stand right by themselves
  constexpr Vector2 OFFSETS[] = {{}, {}, {-0.1f, 0.3f}, {-0.1f, 0.4f}, {}, {-0.1f, 0.3f}, {-0.1f, 0.4f}};
  // Type 3 (BOSS) moves the look by {-0.1, 0.4} units, scaled to pixels. A negative inner_id
  // becomes a huge size_t and so returns here too, as do types past the table.
  if (MstDungeonObj.object_id > LAST_COMMON_FIGURE || size_t(type) >= std::size(OFFSETS)) return;
  auto& position = _look->Get<Element>()->position;
  position = position + OFFSETS[size_t(type)] * BaseCell::PIXELS_PER_UNIT;
}
void DungeonEnemyObj::TorchOn() {
  // The exchange makes a second call do nothing. OnInit returns before setting the flag for beaten
  // enemies and dropped catalysts, so their state is not reset to 0 here.
  if (!std::exchange(_isHidden, false)) return;
  _look->SetActive(true);
  SetPass(false);
  State() = 0;
}

void DungeonEnemyObj::OnClick() {
  // Beaten or hidden, the enemy acts as plain ground and a tap walks onto its cell.
  if (State() == CELL_STATE_BATTLE_WIN || _isHidden) return DungeonObjectBase::OnClick();
  if (State() != CELL_STATE_DROP_CATALIST) return OpenInfoWindow();
  if (!WalkToFront({this, &DungeonEnemyObj::SelectCatalyst}))
    DungeonMessageWindow::Create(DungeonConst::Message::NOT_EXISTS_CELL);
}
void DungeonEnemyObj::OpenInfoWindow() {
  auto& model = Manager().Model;
  // The path is only tested for being empty here; Battle looks for its own when it runs.
  DungeonEnemyInfoWindow::WindowParam param{
      .Header = MstDungeonObj.name,
      .Description = MstDungeonObj.GetDescription(),
      .OnClick = {this, &DungeonEnemyObj::Battle},
      .ExistsPath = !GetPathToFront().empty(),
      .IsSampleDungeon = model.MstDungeon.IsSample(),
      .DungeonId = model.DungeonID,
      .EnemyGroupId = DetailID(),
      .BgAsset = Manager().ResourceLoader->GetBgAsset(_cell->CellData.bg_id),
      .lotId = DropID()};
  // A group stored for this very dungeon and cell goes along to the window; otherwise the
  // parameter keeps its default.
  const auto left = std::ranges::find_if(model.UserDungeonEnemyTmpList, [&](auto& group) {
    return group.dungeon_id == model.DungeonID && group.x == _cell->X() && group.y == _cell->Y();
  });
  if (left != model.UserDungeonEnemyTmpList.end()) param.UserDungeonUnitGroup = *left;
  ShowWindow<DungeonEnemyInfoWindow>(std::move(param));
  ShowGroundFrame();
}
void DungeonEnemyObj::Battle() {
  WalkToFront({this, [this] {
                 auto& dungeon = Manager().Model.MstDungeon;
                 return DungeonAPI::StartBattle(dungeon.category, Manager().Model.DungeonID, _cell->X(),
                                                _cell->Y(), dungeon.stage_area_id, MstDungeonObj.name,
                                                token());
               }});
}
void DungeonEnemyObj::WinBattle() {
  auto story = _cell->GetEvent(DungeonEvent::IfType::WIN_BATTLE);
  // The hint variant is a fallback, asked for only when there is no plain WIN_BATTLE event.
  if (!story) story = _cell->GetEvent(DungeonEvent::IfType::WIN_BATTLE_AND_HINT);
  if (story) story->ExecuteEvent(Manager());
}

// ---------------------------------------------------------------- the catalyst
Task<> DungeonEnemyObj::SelectCatalyst() {
  using Lottery = UserDungeonCatalystLotteryResult;
  co_await Until([this] { return !PlayerUnit().IsConnected(); }, token());
  const auto drawn = UserData::Inst().USER_DUNGEON_CATALYST_LOTTERY_RESULT_LIST.Find(
      &Lottery::dungeon_id, Manager().Model.DungeonID, &Lottery::x, _cell->X(), &Lottery::y, _cell->Y());
  // Without a draw for this cell no window opens and the state stays as it is, so a later tap can
  // try again.
  if (!drawn) co_return;
  ShowWindow<CatalystSelectWindow>(
      {.LotteryCatalystArray = {drawn->catalyst_id_1, drawn->catalyst_id_2, drawn->catalyst_id_3},
       .OnSelectCatalyst = Action<int>(this, &DungeonEnemyObj::AcquireCatalyst)});
}
Task<> DungeonEnemyObj::AcquireCatalyst(int catalystId) {
  auto post = CellParameters();
  post["catalyst_id"] = catalystId;
  const APIResult reply = co_await Manager().Request("acquireCatalyst", std::move(post));
  if (reply.GetValue("IsEventScenario", false)) DungeonScenarioAPI::Inst().GetResult(reply);
  // Done only after the reply is in; from here on OnClick treats the cell as ground.
  State() = CELL_STATE_BATTLE_WIN;
  _look->SetActive(false);
  _cell->Free();
  co_await NextFrame(token());
  co_await LoadAdvSub();
}
