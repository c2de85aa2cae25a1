/*
 * Draws one poster place from its master row and the player's data, as released, occupied or
 * blank. A release goes before a posted idol and also takes away the tap.
 */
#include "Screens/Unit/Diary/UnitDiaryUnitIcon.h"

#include "Screens/Unit/Diary/UnitDiaryRules.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"

using namespace Engine;

COMPONENT(UnitDiaryUnitIcon)
FIELDS_IN(UnitDiaryUnitIcon, Component, _unitIcon, _openIcon, _textName)

void UnitDiaryUnitIcon::Show(const MstUnitDiaryUnit& slot, std::function<void()> onClick) {
  const bool isOpen = UnitDiaryRules::IsOpenForGood(slot);
  const auto posted = UnitDiaryRules::Posted(slot.diary_unit_id);
  if (isOpen)
    _unitIcon->Set(slot.unit_id, int(AppConstData::Unit::Rank::EPIC_PLUS), 1);
  else if (posted)
    _unitIcon->Set(posted->unit_id, posted->rank, posted->level);
  else
    _unitIcon->SetBlank();
  // The plus sign appears only when the place is blank.
  _unitIcon->SetPlusIndicator(!isOpen && !posted);
  _unitIcon->SetBadgeActive(UnitDiaryRules::HasSlotBadge(slot));
  _unitIcon->RegisterOnClickAction(isOpen ? nullptr : std::move(onClick));
  _openIcon->SetActive(isOpen);
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(slot.unit_id);
  // The name comes from the place itself, so a blank one still tells whose it is; an unknown unit
  // leaves it empty.
  _textName->text = unit ? unit->name : "";
}
