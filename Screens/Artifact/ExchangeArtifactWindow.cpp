/*
 * Lists the wearers of a charm as icons, each of which hands the charm to the same receiver. Init
 * ties both ids to the click of each icon, and HandOver sends them as giver and receiver. Once the
 * server call is done it closes all windows, not just this one.
 */
#include "Screens/Artifact/ExchangeArtifactWindow.h"

#include "Screens/Artifact/UserArtifactManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(ExchangeArtifactWindow)
FIELDS_IN(ExchangeArtifactWindow, VantorWindow, _artifactIcon, _txt_artifactName, _contentHost)

void ExchangeArtifactWindow::Init(int artifactId, int64_t toUserUnitId) {
  _artifactIcon->SetUserArtifactIcon(artifactId);
  if (auto* artifact = MasterData::Inst().MASTER_ARTIFACT_LIST.Find(artifactId))
    _txt_artifactName->text = artifact->name;
  for (int64_t wearer : UserArtifactManager::WearersOf(artifactId)) {
    auto icon = UnitListIcon::Create(_contentHost, 1);
    icon->Set(wearer);
    // wearer and toUserUnitId are captured by value, since the loop variable and the argument are
    // gone by the time of a click.
    icon->RegisterOnClickAction([=, this] { HandOver(wearer, toUserUnitId).Forget(); });
  }
}

Task<> ExchangeArtifactWindow::HandOver(int64_t fromUserUnitId, int64_t toUserUnitId) {
  co_await UserArtifactManager::ExchangeArtifact(fromUserUnitId, toUserUnitId).With(token());
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
}
