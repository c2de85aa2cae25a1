/*
 * Maps a cell's state to three buttons and reports the chosen one as an event carrying that cell.
 * Show asks MenuOf for the layout, which depends on the cell and two flags alone; the tutorial
 * calls skip it and pass fixed layouts. ShowMenu then fills the texts and registers the entries.
 * centerCell is the shared state: it holds the cell while the menu is up, and Hide clears it.
 */
#include "Screens/Legion/LegionMap/LegionCellMenuController.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionCurseIcon.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;
using enum LegionCellMenuController::MenuType;
using enum LegionCellMenuItem::State;

FIELDS_IN(LegionCellMenuItem, Component, button, _buttonDisable, _imageIcon, _textTitle)
FIELDS_IN(LegionCellMenuController, Component, _rootRect, _leftMenuItem, _topMenuItem, _rightMenuItem,
          _textObjectName, _textLevelAndCoordinate, _imageBg, _objFavoriteIcon, _curseIcon, _enableBgColor,
          _disableBgColor)

void LegionCellMenuItem::Set(const char* symbol, std::string title, State state, Action<> onClick) {
  _imageIcon->text = Symbol(symbol);
  _textTitle->text = std::move(title);
  // REFUSING turns off the main button and shows _buttonDisable, which gets the same handler. A
  // refused tap therefore raises the same event as a granted one, and the listener has to tell
  // them apart.
  button->interactable = state == ENABLED;
  _buttonDisable->object()->SetActive(state == REFUSING);
  for (auto& each : {button, _buttonDisable}) each->OnlyOnClick(this, onClick);
}

// The first matching rule wins, so their order matters: an ordinary venue that can collect energy
// gets the DISCARD menu even if it also counts as occupied.
LegionCellMenuController::Menu LegionCellMenuController::MenuOf(const LegionCell& cell,
                                                                bool isNextToTerritory, bool isOffLimits) {
  if (cell.isBoss && cell.isBossDefeat())
    return {{ATTACK, REFUSING}, {SHARE, DISABLED}, {CONFIRM, DISABLED}, false};
  if (!cell.isBoss && cell.legionMapStatus && cell.legionMapStatus->CanCollectEnergy())
    return {{DISCARD}, {SHARE}, {cell.isFlat ? CHANGE_CAMP : PLACE_UNIT}};
  if (!cell.isBoss && (cell.isDiscard() || cell.isOccupied()))
    return {{ATTACK, DISABLED}, {SHARE}, {CONFIRM, DISABLED}, false};
  // A lock holds back ordinary venues but not bosses.
  const bool isFree = isNextToTerritory && (cell.isBoss || !cell.isLocked());
  // Off limits wins over the rest. A venue within limits but away from the territory gets REFUSING
  // and is unlit, while a boss in the same state stays lit.
  const State attack = isOffLimits ? DISABLED : isFree ? ENABLED : REFUSING;
  return {{ATTACK, attack}, {SHARE}, {CONFIRM}, cell.isBoss || attack == ENABLED};
}

void LegionCellMenuController::Show(LegionCell* cell) {
  if (cell->isStop) return Hide();
  const auto store = LegionAPI::Inst();
  ShowMenu(cell, MenuOf(*cell, store->IsNextToTerritory(*cell),
                        !cell->canAccessCell || store->IsFreeStartPosition(*cell)));
}
void LegionCellMenuController::ShowAttackCellMenuForTutorial(LegionCell* cell) {
  ShowMenu(cell, {{ATTACK}, {SHARE, DISABLED}, {CONFIRM, DISABLED}});
}
void LegionCellMenuController::ShowCampCellMenuForTutorial(LegionCell* cell) {
  ShowMenu(cell, {{DISCARD}, {SHARE}, {CHANGE_CAMP}, false});
}
void LegionCellMenuController::ShowMenu(LegionCell* cell, const Menu& menu) {
  // Set before the entries are registered, because their handlers copy it. It is a plain pointer,
  // so the cell must live as long as the menu uses it.
  centerCell = cell;
  auto* object = LegionAPI::Inst()->FindObject(*cell);
  // Level 3 at (4,5) reads Lv3(4,5); level 0 leaves just (4,5).
  const std::string level = object && object->object_level > 0 ? Format("Lv{0}", object->object_level) : "";
  _textObjectName->text = object ? object->name : "";
  _textLevelAndCoordinate->text = object ? Format("{0}({1},{2})", level, cell->x, cell->y) : "";
  SetFavoriteIcon(cell->isOccupied() || cell->isLocked() ? cell->userID() : 0);
  _curseIcon->SetCurse(LegionAPI::Inst()->MstLegionCurseList.Find(cell->di));
  RegisterMenu(*_rightMenuItem, menu.right);
  RegisterMenu(*_topMenuItem, menu.top);
  RegisterMenu(*_leftMenuItem, menu.left);
  _imageBg->color = menu.isLit ? _enableBgColor : _disableBgColor;
  _rootRect->object()->SetActive(false);  // so that it pops up anew
  _rootRect->object()->SetActive(true);
}
void LegionCellMenuController::RegisterMenu(LegionCellMenuItem& item, Entry entry) {
  using Self = LegionCellMenuController;
  struct Kind {
    MenuType type;
    const char *title, *symbol;
    Event<LegionCell*> Self::* chosen;
  };
  static constexpr Kind KINDS[] = {{ATTACK, "ライブ", "mic", &Self::OnAttack},
                                   {SHARE, "シェア", "share", &Self::OnShare},
                                   {DISCARD, "撤収", "logout", &Self::OnDiscard},
                                   {CONFIRM, "詳細", "search", &Self::OnConfirm},
                                   {CHANGE_CAMP, "バス移動", "directions_bus", &Self::OnChangeCamp},
                                   {PLACE_UNIT, "常駐", "person_pin", &Self::OnPlaceUnit}};
  auto kind = std::ranges::find(KINDS, entry.type, &Kind::type);
  // NONE has no row in the table, so such an entry hides its button.
  item.object()->SetActive(kind != std::end(KINDS));
  // The handler may keep kind, since the table is static and outlives this call. It has its own
  // copy of the cell pointer, so a later Hide does not change what it reports.
  if (kind != std::end(KINDS))
    item.Set(kind->symbol, kind->title, entry.state,
             {this, [this, kind, cell = centerCell] { (this->*kind->chosen)(cell); }});
}
void LegionCellMenuController::SetFavoriteIcon(int64_t userId) {
  auto* member = LegionAPI::Inst()->LegionMemberDict.Find(userId);
  _objFavoriteIcon->object()->SetActive(member);
  if (!member) return;
  _objFavoriteIcon->Init(member->favorite_unit_id, member->favorite_frame_id, member->extra_frame_id,
                         member->favorite_skin_id);
  _objFavoriteIcon->SetClickEvent([userId] { ShowWindow<PlayerInfoWindow>(userId); });
}
void LegionCellMenuController::Hide() {
  centerCell = nullptr;
  _rootRect->object()->SetActive(false);
}
void LegionCellMenuController::UpdatePosition(Vector2 screenPos, float scale) {
  // Screen positions count from a corner, the menu's from the middle: with WIDTH 1000, x 700.4
  // becomes 200.
  _rootRect->position = {std::round(screenPos.x - Interface::WIDTH / 2),
                         std::round(screenPos.y - Interface::HEIGHT / 2)};
  _rootRect->scale = {scale, scale};
}
