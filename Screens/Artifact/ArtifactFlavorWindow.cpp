/*
 * Fills the window from one charm's master row, so the text is the same whatever the player owns
 * or has raised.
 */
#include "Screens/Artifact/ArtifactFlavorWindow.h"

#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/MasterData/MstArtifact.h"

using namespace Engine;

COMPONENT(ArtifactFlavorWindow)
FIELDS_IN(ArtifactFlavorWindow, VantorWindow, _icon, _txt_name, _txt_status)

void ArtifactFlavorWindow::Init(const MstArtifact& target) {
  _icon->Set(target.artifact_id);
  _txt_name->text = target.name;
  _txt_status->text = WithLineBreaks(target.description);
}
