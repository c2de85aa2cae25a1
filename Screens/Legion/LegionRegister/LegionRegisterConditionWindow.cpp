#include "Screens/Legion/LegionRegister/LegionRegisterConditionWindow.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using ConstLegion::EntryType;

FIELDS_IN(LegionRegisterConditionItem, Component, _favoriteIcon, _textName, _textLevel, _textActivityValue,
          _rootImageLeader, _rootImageSubLeader)
COMPONENT(LegionRegisterConditionWindow)
FIELDS_IN(LegionRegisterConditionWindow, VantorWindow, _tab, _verticalList, _itemTemplate,
          _objNotExistIndicator)

void LegionRegisterConditionItem::Init(const LegionRegisterEntry& entry) {
  _textName->text = entry.name;
  _textLevel->text = std::to_string(entry.level);
  _textActivityValue->text = VantorTextFormat::ToRoundedItemAmountText(entry.active_value);
  _favoriteIcon->Init(entry.favorite_unit_id, entry.favorite_frame_id, 0, entry.favorite_skin_id);
  _favoriteIcon->SetClickEvent([id = entry.user_id] { ShowWindow<PlayerInfoWindow>(id); });
  _rootImageLeader->SetActive(entry.is_leader);
  _rootImageSubLeader->SetActive(entry.is_sub_leader);
}

Task<> LegionRegisterConditionWindow::Prepare(Token token) {
  _entries = co_await LegionAPI::Inst()->GetRegisterList().With(token);
  _verticalList->Init(_itemTemplate->object());
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    row->Get<LegionRegisterConditionItem>()->Init(_filteredList[index]);
  });
  _tab->OnChangeTab = [this](int index) { ShowEntries(index == 0 ? EntryType::SERIOUS : EntryType::CASUAL); };
  _tab->ChangeTabIndex(0);
}
void LegionRegisterConditionWindow::ShowEntries(EntryType type) {
  _filteredList = GroupBy(_entries, &LegionRegisterEntry::entry_type).Get(int(type));
  _verticalList->SetItemCount(int(_filteredList.size()));
  _objNotExistIndicator->SetActive(_filteredList.empty());
}
