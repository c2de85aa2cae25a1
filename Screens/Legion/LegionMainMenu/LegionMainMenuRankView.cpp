/*
 * Fills the class panel from the current class and, if there is one, the next. Without a next
 * class, the button that would show it is hidden.
 */
#include "Screens/Legion/LegionMainMenu/LegionMainMenuRankView.h"

#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionClassMission/LegionNextClassWindow.h"
#include "Scripts/Common/MasterData/MstLegionClass.h"

using namespace Engine;

FIELDS_IN(LegionMainMenuRankView, Component, _textRankName, _textOccupyCurrentCount, _textOccupyMaxCount,
          _textSlotCount, _textWeaponMaxLevel, _imageRankIcon, _buttonRankUp, _buttonNextClass,
          _objClassMissionBadge, _objTextRankUpWarningMessage)

void LegionMainMenuRankView::Set(const MstLegionClass& current, const MstLegionClass* next,
                                 int userOccupiedCellCount) {
  _textRankName->text = current.name;
  _textOccupyCurrentCount->text = std::to_string(userOccupiedCellCount);
  _textOccupyMaxCount->text = Format("/{0}", current.occupancy_num);
  _textSlotCount->text = std::to_string(current.slot_num);
  _textWeaponMaxLevel->text = std::to_string(current.weapon_level);
  LegionSpriteLoader::AttachClassIconImage(_imageRankIcon, current.class_id);
  // This runs before the null check below, so IsNextClassStatusUp receives a null pointer when
  // there is no next class.
  _objTextRankUpWarningMessage->SetActive(current.IsNextClassStatusUp(next));
  _buttonNextClass->object()->SetActive(next);
  // The handler keeps its own copy of the row, so a later click does not depend on the pointer
  // passed in here.
  if (next)
    _buttonNextClass->OnlyOnClick(this, [shown = *next] { ShowWindow<LegionNextClassWindow>(shown); });
}
