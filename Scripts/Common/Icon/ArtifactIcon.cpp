/*
 * Draws an artifact's picture, rank frame and level pips, or an empty slot when there is no
 * artifact. The `Set` with a level builds on the plain one, which hides the pips, and then
 * switches them on again; the player's own level comes in through `SetUserArtifactIcon`.
 */
#include "Scripts/Common/Icon/ArtifactIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

COMPONENT(ArtifactIcon)
FIELDS_IN(ArtifactIcon, CollectionIcon, ReinforceEffect, EquipEffect, _img_part, _hideLevelImages,
          _showLevelImages)

Ptr<ArtifactIcon> ArtifactIcon::Create(Ptr<SceneObject> parent, float scale) {
  return CreateIcon<ArtifactIcon>(parent, scale);
}

void ArtifactIcon::ShowPicture(bool isShow) {
  _imageIcon->object()->SetActive(isShow);
  if (isShow)
    Common::Inst()->AssetLoader->Artifact.AttachImageIcon(_imageIcon, ArtifactId);
  else
    SetPicture({});
}
void ArtifactIcon::Set(int artifactId) {
  ArtifactId = artifactId;
  ShowPicture(artifactId > 0);
  SetLevelTextActive(false, 0);
  SetRankImage(artifactId > 0);
}
void ArtifactIcon::Set(int artifactId, int level) {
  Set(artifactId);
  // This part is seen only in the empty slot.
  _img_part->object()->SetActive(artifactId < 1);
  SetLevelTextActive(artifactId > 0 && level >= 1, level);
}
void ArtifactIcon::SetUserArtifactIcon(int artifactId) {
  auto owned = UserData::Inst().USER_ARTIFACT_LIST.Find(artifactId);
  Set(owned ? artifactId : 0, owned ? owned->level : 0);
  // For an artifact the player lacks, `Set` was given 0 and stored that, so the id asked for is
  // put back.
  ArtifactId = artifactId;
}
void ArtifactIcon::SetRankImage(bool isShow) { SetFrameImageFromRank(isShow ? ARTIFACT_RANK_FRAME_ID : 0); }
void ArtifactIcon::SetLevelTextActive(bool isActive, int level) {
  // Each pip is a pair of images, lit and unlit. Level 3 of 5 lights the first three and shows the
  // last two unlit; when inactive, both images of a pair are off. Both lists must be equally long.
  for (int i = 0; i < int(_hideLevelImages.size()); ++i) {
    _showLevelImages[size_t(i)]->object()->SetActive(isActive && i < level);
    _hideLevelImages[size_t(i)]->object()->SetActive(isActive && i >= level);
  }
}
