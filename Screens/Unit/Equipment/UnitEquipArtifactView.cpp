/*
 * Fills the charm slot of an idol and answers whether her charm can be reinforced or whether some
 * owned charm would fit her. The answers are worked out from the player's data at each call, with
 * nothing kept here but the icon.
 */
#include "Screens/Unit/Equipment/UnitEquipArtifactView.h"

#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitEquipArtifactView)
FIELDS_IN(UnitEquipArtifactView, Component, _artifactIcon)

static constexpr int FOR_ANY_JOB = 0;

// The window takes a charm's own material only.
static bool CanReinforce(int artifactId) {
  auto charm = UserData::Inst().USER_ARTIFACT_LIST.Find(artifactId);
  if (!charm) return false;
  const auto check = charm->CheckCanReinforce();
  return check.possible && !check.needsGenericMaterial;
}
// Several idols can wear one charm; its level sets how many. With slot_num 3, two wearers leave a
// place and three do not. A level without a row counts as full.
static bool HasFreeSlot(const UserArtifact& charm) {
  auto* slots = MasterData::Inst().MASTER_ARTIFACT_SLOT_UNLOCK_LIST.Find(charm.level);
  auto wearers =
      UserData::Inst().USER_ARTIFACT_EQUIP_LIST.All(&UserArtifactEquip::artifact_id, charm.artifact_id);
  return slots && std::ranges::distance(wearers.begin(), wearers.end()) < slots->slot_num;
}

bool UnitEquipArtifactView::Show(const UserUnit& unit, Action<> onIconClicked, bool isShowBadge) {
  // A sample idol skips the lookup, so her slot is empty and cannot be reinforced.
  auto worn = unit.IsSample() ? nullptr : UserData::Inst().USER_ARTIFACT_EQUIP_LIST.Find(unit.user_unit_id);
  if (worn)
    _artifactIcon->SetUserArtifactIcon(worn->artifact_id);
  else
    _artifactIcon->Set(0, 0);
  const bool canReinforce = worn && CanReinforce(worn->artifact_id);
  _artifactIcon->ShowGrayoutView(unit.IsSample());
  _artifactIcon->SetButtonEnabled(!unit.IsSample());
  _artifactIcon->SetOnClickEvent(std::move(onIconClicked));
  _artifactIcon->SetBadgeActive(canReinforce && isShowBadge);
  // Does not depend on isShowBadge: the caller learns of it even where the badge is hidden.
  return canReinforce;
}
void UnitEquipArtifactView::PlayEquipEffect() {
  _artifactIcon->EquipEffect.PlayEffect(_artifactIcon->token());
}
bool UnitEquipArtifactView::CanEquipAnyArtifact(const UserUnit& unit) {
  // Charms without a master row are passed over.
  return !unit.IsSample() && std::ranges::any_of(UserData::Inst().USER_ARTIFACT_LIST, [&](auto& charm) {
    auto* master = charm->MstArtifact();
    return master && (master->category == FOR_ANY_JOB || master->category == int(unit.JobId())) &&
           HasFreeSlot(*charm);
  });
}
