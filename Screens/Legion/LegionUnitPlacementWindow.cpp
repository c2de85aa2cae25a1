/*
 * Lists the idols that qualify for a venue and lets the player choose one to be stationed there.
 * Init gathers the idols and selects the present resident; each tap goes through Select, which
 * redraws the panel and the list. Execute asks for confirmation if the chosen idol has to leave
 * another venue, then marks the choice as decided and closes. Only then does Station send it to
 * the server.
 */
#include "Screens/Legion/LegionUnitPlacementWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionPlacement.h"
#include "Screens/Legion/LegionUnitPlacementCellInfoView.h"
#include "Screens/Legion/LegionUnitPlacementConfirmWindow.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionUnitPlacementWindow)
FIELDS_IN(LegionUnitPlacementWindow, VantorWindow, _cellInfo, _rootSelectUnit, _rootConditionUnit, _anyIdol,
          _iconTemplate, _objNoExistUnit, _selectUnit, _conditionUnit, _textCondition, _textEffect,
          _btnExecute, _verticalList)

Showing<bool> LegionUnitPlacementWindow::Station(LegionCell* cell) {
  const auto window = co_await ShowWindow<LegionUnitPlacementWindow>(cell);
  // Closing the window without the execute button leaves _isDecided false, and nothing is sent.
  if (!window || !window->_isDecided) co_return false;
  co_await LegionAPI::Inst()->SetPlacementUnit(cell, window->_selectUserUnitId);
  co_return true;
}
void LegionUnitPlacementWindow::Init(const LegionCell* place) {
  _cell = place;
  const LegionCell& cell = *place;
  const auto store = LegionAPI::Inst();
  auto* object = store->FindObject(cell);
  // A cell without an object is treated as level 0 when the lowest allowed rank is looked up.
  const int lowerRank = store->GetPlacementUnitRankByObjectLevel(object ? object->object_level : 0);
  _cellInfo->Set(cell);
  LegionPlacement::ShowCondition(*_conditionUnit, cell, lowerRank);
  _conditionUnit->SetBgGrayOut(true);
  _anyIdol->SetActive(cell.iu < 1);
  _textCondition->text = LegionPlacement::ConditionText(cell, lowerRank);
  OnAwaitedClick(_btnExecute, this, &LegionUnitPlacementWindow::Execute);

  for (auto& idol : UserData::Inst().USER_UNIT_LIST)
    if (LegionPlacement::Qualifies(*idol, cell, lowerRank)) _userUnitList.push_back(idol);
  _objNoExistUnit->SetActive(_userUnitList.empty());
  _verticalList->Init(_iconTemplate);
  _verticalList->OnShowItem.Add(
      this, [this](Ptr<Element> item, int index) { OnShowItem(*item->Get<UnitListIcon>(), index); });
  const auto status = store->UserLegionMapStatusList.GetCell(cell.x, cell.y);
  // The present resident starts out selected, or 0 for nobody. This comes before the item count is
  // set, since OnShowItem compares each idol with the selection.
  Select(status ? status->user_unit_id : 0);
  _verticalList->IsPlayingAnimation = true;
  // Comes last, as the items read _userUnitList, which must be filled by then.
  _verticalList->SetItemCount(int(_userUnitList.size()));
}
void LegionUnitPlacementWindow::Select(int64_t userUnitId) {
  // The id 0 stands for no choice: the button is disabled, the bonus drops to zero and the
  // condition is shown in place of the idol.
  const bool isChosen = userUnitId > 0;
  _selectUserUnitId = userUnitId;
  _btnExecute->interactable = isChosen;
  _cellInfo->SetHasResident(isChosen);
  _rootConditionUnit->SetActive(!isChosen);
  _rootSelectUnit->SetActive(isChosen);
  _selectUnit->Set(userUnitId);
  // If the idol already resides elsewhere, the text names that venue and says she will move;
  // otherwise it promises a higher yield.
  auto* object = OtherObjectOf(userUnitId);
  _textEffect->text =
      object ? Format("{0} Lv{1}に常駐中\nこの会場へ移動します", object->name, object->object_level)
             : "会場のドリームファンドが\nアップします";
  // Moves the selection mark, which OnShowItem derives from _selectUserUnitId; the id must
  // therefore be stored first.
  _verticalList->UpdateItemList();
}
void LegionUnitPlacementWindow::OnShowItem(UnitListIcon& icon, int index) {
  // The id is taken out here so that the tap action below holds the idol herself and not a
  // position in the list.
  const int64_t id = _userUnitList[index]->user_unit_id;
  auto* object = OtherObjectOf(id);
  icon.object()->name = Format("Resident{0}", index + 1);
  icon.Set(id);
  icon.TxtUnitLevel()->object()->SetActive(!object);  // the note takes its place
  icon.TextOther->object()->SetActive(object != nullptr);
  icon.TextOther->text = object ? Format("Lv{0}\n常駐中", object->object_level) : "";
  icon.SetSelectIndicatorActive(id == _selectUserUnitId);
  // A tap on the selected idol takes the choice back: with 7 selected, tapping 7 selects 0, and
  // tapping 9 selects 9.
  icon.RegisterOnClickAction([this, id] { Select(id == _selectUserUnitId ? 0 : id); });
}
const LegionCell* LegionUnitPlacementWindow::OtherVenueOf(int64_t userUnitId) const {
  const auto store = LegionAPI::Inst();
  // Cells are compared by address, so the venue this window was opened for is left out. An idol
  // already stationed here has no other venue and needs no confirmation.
  for (auto& venue : store->GetOwnVenues())
    if (auto* cell = store->FindCell(venue->x, venue->y); venue->user_unit_id == userUnitId && cell != _cell)
      return cell;
  return nullptr;
}
const MstLegionObject* LegionUnitPlacementWindow::OtherObjectOf(int64_t userUnitId) const {
  auto* venue = OtherVenueOf(userUnitId);
  return venue ? LegionAPI::Inst()->FindObject(*venue) : nullptr;
}
Task<> LegionUnitPlacementWindow::Execute() {
  auto* before = OtherVenueOf(_selectUserUnitId);
  // Without another venue the question is skipped. A no returns early and leaves this window open
  // with its selection.
  if (before &&
      !co_await LegionUnitPlacementConfirmWindow::Ask(before, _cell, _selectUserUnitId).With(token()))
    co_return;
  _isDecided = true;
  Close();
}
