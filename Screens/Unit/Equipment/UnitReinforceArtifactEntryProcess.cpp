#include "Screens/Unit/Equipment/UnitReinforceArtifactEntryProcess.h"

#include "Screens/Unit/Equipment/UnitEquipArtifactView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"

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
  OnNoticeBadgeEnableChanged(_equipArtifactView->Show(
      *_userUnit, {this, &UnitReinforceArtifactEntryProcess::OpenArtifactMenu}, _access == GearAccess::EDIT));
}
int UnitReinforceArtifactEntryProcess::WornArtifactId() const {
  auto worn = UserData::Inst().USER_ARTIFACT_EQUIP_LIST.Find(_userUnit->user_unit_id);
  return worn ? worn->artifact_id : 0;
}
Task<> UnitReinforceArtifactEntryProcess::OpenArtifactMenu() {
  const int before = WornArtifactId();
  if (!before && _access != GearAccess::EDIT) co_return;
  auto window = co_await Common::Inst()->WindowManager->OpenAsync<VantorWindow>(
      LayerName::MAIN, before ? WindowName::ARTIFACT_DETAIL : WindowName::ARTIFACT_EQUIP);
  if (!window) co_return;
  co_await window->WaitForCloseAsync(token());
  ShowArtifact();
  _onArtifactChanged();
  if (const int now = WornArtifactId(); now && now != before) _equipArtifactView->PlayEquipEffect();
}
