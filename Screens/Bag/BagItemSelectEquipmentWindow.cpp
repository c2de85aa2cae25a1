#include "Screens/Bag/BagItemSelectEquipmentWindow.h"

#include "Screens/Bag/BagItemHeadView.h"
#include "Screens/Bag/ItemLots.h"
#include "Screens/Bag/ItemUse.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using enum AppConstData::Item::ItemType;

COMPONENT(BagItemSelectEquipmentWindow)
FIELDS_IN(BagItemSelectEquipmentWindow, VantorWindow, _head, objSelectCamp, objSelectType,
          textDirectionSelectEquip, textNotExistUnits, _campChoices, _typeChoices, _equipmentChoices,
          objSelectEquipmentIcon, objUnitListIcon, btnYesButton)

void BagItemSelectEquipmentWindow::Init(int itemId, Action<> onClick) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  if (!item) return;
  _itemId = itemId;
  _itemType = item->type;
  _head->Show(*item, ItemUse::OwnedAmount(*item));
  objSelectCamp->SetActive(Is(GET_SELECT_EQUIPMENT_CAMP));
  objSelectType->SetActive(!Is(GET_SELECT_EQUIPMENT_NO_TYPE));
  SetTypeIconActivate(!Is(GET_SELECT_EQUIPMENT_CAMP));
  if (Is(GET_SELECT_EQUIPMENT_CAMP))
    textDirectionSelectEquip->text = "レーベル・" + textDirectionSelectEquip->text;

  for (int camp = 1; auto& choice : _campChoices)
    choice.button->OnlyOnClick(this, [this, camp = camp++] { SelectCamp(camp); });
  for (int type = 1; auto& choice : _typeChoices)
    choice.button->OnlyOnClick(this, [this, type = type++] { SelectJobType(type); });
  for (int index = 0; auto& choice : _equipmentChoices)
    choice.button->OnlyOnClick(this, [this, index = index++] { SelectEquipment(index); });
  btnYesButton->OnlyOnClick(this, [this, onClick] { return Confirm(onClick); });
  UpdateConfirmButton();
}
Task<> BagItemSelectEquipmentWindow::Prepare(Token) {
  if (Is(GET_SELECT_EQUIPMENT_NO_TYPE)) co_await LoadChoices();
}

void BagItemSelectEquipmentWindow::Mark(const std::vector<Choice>& choices, int index) {
  for (int i = 0; auto& choice : choices) choice.frame->SetActive(i++ == index);
}

void BagItemSelectEquipmentWindow::SetTypeIconActivate(bool canSelect) {
  for (auto& choice : _typeChoices) choice.button->interactable = canSelect;
}

void BagItemSelectEquipmentWindow::SelectCamp(int campId) {
  const bool isChanged = std::exchange(_campId, campId) != campId;
  Mark(_campChoices, campId - 1);
  SetTypeIconActivate(true);
  if (!isChanged || _jobTypeId == 0) return;
  LoadChoices().Forget();
  SelectUnitList();
}

void BagItemSelectEquipmentWindow::SelectJobType(int jobTypeId) {
  if (std::exchange(_jobTypeId, jobTypeId) != jobTypeId || _equipments.empty()) LoadChoices().Forget();
  Mark(_typeChoices, jobTypeId - 1);
  SelectUnitList();
}

// The chosen slot stays; until the reply has filled it there is nothing to confirm.
Task<> BagItemSelectEquipmentWindow::LoadChoices() {
  textDirectionSelectEquip->object()->SetActive(false);
  _equipments.clear();
  for (auto& choice : _equipmentChoices) choice.button->object()->SetActive(false);
  UpdateConfirmButton();

  const bool isAnyType = Is(GET_SELECT_EQUIPMENT_NO_TYPE);
  for (auto& lot : co_await ItemLots::Load(_itemId, _loading.Renew(token()))) {
    const MstEquipment* equipment = lot.MstEquipment();
    if (!equipment || (!isAnyType && equipment->equip_type != _jobTypeId)) continue;
    const int index = equipment->position_index - 1;
    if (index < 0 || index >= std::ssize(_equipmentChoices) || !_equipments.TryAdd(index, equipment))
      continue;
    _equipmentChoices[index].button->object()->SetActive(true);
    objSelectEquipmentIcon[index]->Set(lot.gift_id, 1, 0, 0, isAnyType ? lot.detail_id_1 : _campId);
  }
  UpdateConfirmButton();
}

void BagItemSelectEquipmentWindow::SelectEquipment(int index) {
  _selectEquipmentIndex = index;
  Mark(_equipmentChoices, index);
  UpdateConfirmButton();
  if (!Is(GET_SELECT_EQUIPMENT_NO_TYPE)) return;
  _jobTypeId = _equipments.At(index)->equip_type;
  _campId = objSelectEquipmentIcon[index]->CampID;
  SelectUnitList();
}

void BagItemSelectEquipmentWindow::UpdateConfirmButton() {
  btnYesButton->interactable = _equipments.Contains(_selectEquipmentIndex);
}

std::vector<std::shared_ptr<UserUnit>> BagItemSelectEquipmentWindow::Wearers(int equipType, int campId) {
  auto units = UserData::Inst().USER_UNIT_LIST.Records();
  SortBy(units, Descending{[](auto& unit) { return unit->Grade() + unit->level; }},
         [](auto& unit) { return unit->unit_id + unit->rank; });
  Map<int, std::shared_ptr<UserUnit>> byKind;
  for (auto& unit : units)
    if (int(unit->TypeId()) == equipType && (campId == 0 || int(unit->CampId()) == campId))
      byKind.TryAdd(unit->unit_id, unit);
  return byKind.Values();
}

void BagItemSelectEquipmentWindow::SelectUnitList() {
  const auto units = Wearers(_jobTypeId, _campId);
  _unitIcons.HideAll();
  for (auto& unit : units) _unitIcons.Next(objUnitListIcon)->Set(unit);
  textNotExistUnits->SetActive(units.empty());
}

Task<> BagItemSelectEquipmentWindow::Confirm(Action<> onClick) {
  Value::Map parameters{{"item_id", _itemId},
                        {"get_equipment_Id", _equipments.At(_selectEquipmentIndex)->equipment_id}};
  const bool hasCamp = Is(GET_SELECT_EQUIPMENT_CAMP);
  if (hasCamp) parameters.Set("get_equipment_camp_Id", _campId);
  co_await ItemUse::Send(hasCamp ? "GetCustomizeEquipmentCamp" : "GetCustomizeEquipment", parameters, onClick,
                         token());
  Close();
}
