/*
 * Connects the charm slot of a page with the windows for charms. Construct has to come first, then
 * EntryNewUnit, as both the fill and the tap use the view and the idol stored by them. After a
 * window, the slot is filled again before the owner is told.
 */
#include "Screens/Unit/Equipment/UnitReinforceArtifactEntryProcess.h"

#include "Screens/Artifact/ArtifactDetailWindow.h"
#include "Screens/Artifact/EquipArtifactWindow.h"
#include "Screens/Artifact/UserArtifactManager.h"
#include "Screens/Unit/Equipment/UnitEquipArtifactView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

void UnitReinforceArtifactEntryProcess::Construct(Ptr<UnitEquipArtifactView> view, Action<> onArtifactChanged,
                                                  GearAccess access, bool isOpenFromBattleScene) {
  _equipArtifactView = view;
  _onArtifactChanged = std::move(onArtifactChanged);
  _access = access;
  _isOpenFromBattleScene = isOpenFromBattleScene;
}
void UnitReinforceArtifactEntryProcess::EntryNewUnit(std::shared_ptr<UserUnit> userUnit) {
  _userUnit = std::move(userUnit);
  ShowArtifact();
}
void UnitReinforceArtifactEntryProcess::ShowArtifact() {
  // Only EDIT shows the badge on the icon, but the event carries the result of Show in both modes.
  OnNoticeBadgeEnableChanged(_equipArtifactView->Show(
      *_userUnit, {this, &UnitReinforceArtifactEntryProcess::OpenArtifactMenu}, _access == GearAccess::EDIT));
}
void UnitReinforceArtifactEntryProcess::OpenArtifactMenu() {
  // Copied so that both readings of WornBy concern the same idol, even if EntryNewUnit brings
  // another meanwhile.
  const int64_t userUnitId = _userUnit->user_unit_id;
  const int before = UserArtifactManager::WornBy(userUnitId);
  const bool canEdit = _access == GearAccess::EDIT;
  const Action<> showChange(this, [=, this] {
    ShowArtifact();
    _onArtifactChanged();
    // The effect is for a newly worn charm only: from 5 to 8 it plays, while from 5 to 0 (taken
    // off) or 5 to 5 (perhaps reinforced) it does not.
    if (const int now = UserArtifactManager::WornBy(userUnitId); now && now != before)
      _equipArtifactView->PlayEquipEffect();
  });
  if (before)
    ShowWindow<ArtifactDetailWindow, &ArtifactDetailWindow::InitUnitEquipMode>(before, {}, userUnitId,
                                                                               canEdit, canEdit, canEdit)
        .Then(showChange);
  else if (canEdit)
    ShowWindow<EquipArtifactWindow>(userUnitId, !_isOpenFromBattleScene).Then(showChange);
}
