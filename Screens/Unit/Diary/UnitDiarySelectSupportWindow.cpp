/*
 * Lets the player choose support idols and sends the choice to the server. The choice is a list of
 * ids kept apart from the list on screen, so it outlasts a change of camp tab. Prepare loads it
 * from the saved support, ToggleUnit changes it and redraws the marks and the row of chosen icons,
 * and SetSupportUnit sends it.
 */
#include "Screens/Unit/Diary/UnitDiarySelectSupportWindow.h"

#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/CampTabs.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"

using namespace Engine;

COMPONENT(UnitDiarySelectSupportWindow)
FIELDS_IN(UnitDiarySelectSupportWindow, VantorWindow, _campTabs, _charaListIcon, _verticalList, _layoutGroup,
          _objUnitListNon, _btnDecision)

Task<> UnitDiarySelectSupportWindow::Prepare(Token) {
  auto& support = *UserData::Inst().USER_UNIT_DIARY_SUPPORT;
  _selectUnitIdList = {support.support_1_user_unit_id, support.support_2_user_unit_id,
                       support.support_3_user_unit_id, support.support_4_user_unit_id,
                       support.support_5_user_unit_id, support.support_6_user_unit_id};
  // 0 stands for an empty place. Dropping it closes gaps: a saved 11, 0, 13 becomes 11, 13, and is
  // sent back that way on a decision.
  std::erase(_selectUnitIdList, 0);
  _verticalList->Init(*_layoutGroup);
  // The handler is added before any item count is set, so it's in place when the first cells are
  // shown. The tabs must also be set up before OnClickButtonChangeCamp asks them whom they admit.
  _verticalList->OnShowItem.Add(this, &UnitDiarySelectSupportWindow::ShowUnitParts);
  _campTabs->Init(SELECT_CAMPALL, [this](int) { OnClickButtonChangeCamp(); });
  _btnDecision->OnlyOnClick(this, &UnitDiarySelectSupportWindow::SetSupportUnit);
  SetSelectedUnitIcon();
  OnClickButtonChangeCamp();
  co_return;
}
void UnitDiarySelectSupportWindow::OnClickButtonChangeCamp() {
  _userUnitList = UserData::Inst().USER_UNIT_LIST.Records();
  std::erase_if(_userUnitList, [this](auto& unit) { return !_campTabs->Admits(int(unit->CampId())); });
  // Highest rank first, with unit_id settling ties so that the order is stable between tabs.
  SortBy(_userUnitList, Descending{&UserUnit::rank}, &UserUnit::unit_id);
  // The count follows the filtered and sorted list, because cells look up their idol in it by
  // index.
  _verticalList->SetItemCount(int(_userUnitList.size()));
  _objUnitListNon->SetActive(_userUnitList.empty());
}
void UnitDiarySelectSupportWindow::ShowUnitParts(Ptr<Element> cell, int index) {
  auto icon = cell->Get<UnitListIcon>();
  const int64_t id = _userUnitList.at(size_t(index))->user_unit_id;
  icon->Set(id);
  icon->SetSelectIndicatorActive(IsSelected(id));
  icon->RegisterOnClickAction([this, id] { ToggleUnit(id); });
}

void UnitDiarySelectSupportWindow::ToggleUnit(int64_t userUnitId) {
  // A chosen idol is taken out even when all places are full. A new one is added only while a
  // place is free, and the test for 0 makes a click on an empty place do nothing.
  if (IsSelected(userUnitId))
    std::erase(_selectUnitIdList, userUnitId);
  else if (userUnitId != 0 && _selectUnitIdList.size() < _charaListIcon.size())
    _selectUnitIdList.push_back(userUnitId);
  // Marks are updated on the icons in place, without setting the item count again.
  _verticalList->ForEach<UnitListIcon>(
      [this](auto icon) { icon->SetSelectIndicatorActive(IsSelected(icon->UserUnitId())); });
  SetSelectedUnitIcon();
}
void UnitDiarySelectSupportWindow::SetSelectedUnitIcon() {
  for (size_t i = 0; i < _charaListIcon.size(); ++i) {
    // Places past the end of the choice get 0. Each click action holds the id from this drawing,
    // so the icons must be set again after each change.
    const int64_t id = i < _selectUnitIdList.size() ? _selectUnitIdList[i] : 0;
    _charaListIcon[i]->Set(id);
    _charaListIcon[i]->SetOnClickEvent([this, id] { ToggleUnit(id); });
  }
}
Task<> UnitDiarySelectSupportWindow::SetSupportUnit() {
  Value::Map parameters;
  // A key is sent for each place, numbered from 1, with 0 for the unused ones. With 11 and 13
  // chosen, places 1 and 2 carry them and the rest are sent as 0, which clears what was there.
  for (size_t i = 0; i < _charaListIcon.size(); ++i)
    parameters[Format("support_{0}_user_unit_id", int(i) + 1)] =
        i < _selectUnitIdList.size() ? _selectUnitIdList[i] : 0;
  SoundManager::Inst()->PlayCommonSE("se_sys_button_go");
  // The window closes after the reply, so it stays open while the choice is being saved.
  co_await Server::Change("UnitDiary", "setSupportUnit", std::move(parameters)).With(token());
  Close();
}
