/*
 * Goes through the whole master list and copies one item into the owned or the unowned host for
 * each charm that it shows. The items receive the unit and work out the rest themselves. Labels
 * are switched last, from what the hosts then hold. Init adds to the hosts without clearing them,
 * so it counts on running once per window.
 */
#include "Screens/Artifact/EquipArtifactWindow.h"

#include "Screens/Artifact/ArtifactExchangeScrollItem.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(EquipArtifactWindow)
FIELDS_IN(EquipArtifactWindow, VantorWindow, _ownedArtifactLabel, _ownedArtifactContentHost, _nonPossessTips,
          _unownedArtifactLabel, _unownedArtifactContentHost, _itemTemplate, _btn_info)

void EquipArtifactWindow::Init(int64_t userUnitId, bool isEnableGotoGet) {
  _btn_info->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("EquipArtifact"); });
  auto unit = UserData::Inst().GetUserUnitById(userUnitId);
  if (!unit) return;
  for (auto& artifact : MasterData::Inst().MASTER_ARTIFACT_LIST) {
    const bool isOwned = UserData::Inst().USER_ARTIFACT_LIST.Contains(artifact.artifact_id);
    // Skips charms with a category, and unowned ones without a dungeon_id. With dungeon_id 0, an
    // owned charm is still listed and an unowned one is not.
    if (artifact.category != 0 || (!isOwned && artifact.dungeon_id < 1)) continue;
    auto item = CopyView(_itemTemplate, isOwned ? _ownedArtifactContentHost : _unownedArtifactContentHost);
    item->object()->name = Format("Charm{0}", artifact.artifact_id);
    item->Set(artifact, *unit, isEnableGotoGet);
  }
  const bool ownsAny = _ownedArtifactContentHost->childCount() > 0;
  _ownedArtifactLabel->SetActive(ownsAny);
  _nonPossessTips->SetActive(!ownsAny);
  _unownedArtifactLabel->SetActive(_unownedArtifactContentHost->childCount() > 0);
}
