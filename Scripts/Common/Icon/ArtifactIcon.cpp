#include "Scripts/Common/Icon/ArtifactIcon.h"

#include "Engine/Ui/Make.h"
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
void ArtifactIcon::BuildMarks() {
  _img_part = AddImage("Part", 44);
  _img_part->object()->SetSiblingIndex(1);
  Make::Icon("Symbol", _img_part->object(), "add", 88, {190, 180, 206})->Get<Element>()->Fill();
  _hideLevelImages = AddPips("HideLevel", 5, false);
  _showLevelImages = AddPips("ShowLevel", 5, true);
  _img_part->object()->SetActive(false);
  for (auto* effect : {&ReinforceEffect, &EquipEffect}) {
    effect->SetParents({}, _body->object());
    effect->EffectFrontAddress = "Effect/Icon/UIParticle.template";
  }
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
  _img_part->object()->SetActive(artifactId < 1);
  SetLevelTextActive(artifactId > 0 && level >= 1, level);
}
void ArtifactIcon::SetUserArtifactIcon(int artifactId) {
  auto owned = UserData::Inst().USER_ARTIFACT_LIST.Find(artifactId);
  Set(owned ? artifactId : 0, owned ? owned->level : 0);
  ArtifactId = artifactId;
}
void ArtifactIcon::SetRankImage(bool isShow) { SetFrameImageFromRank(isShow ? ARTIFACT_RANK_FRAME_ID : 0); }
void ArtifactIcon::SetLevelTextActive(bool isActive, int level) {
  for (int i = 0; i < int(_hideLevelImages.size()); ++i) {
    _showLevelImages[size_t(i)]->object()->SetActive(isActive && i < level);
    _hideLevelImages[size_t(i)]->object()->SetActive(isActive && i >= level);
  }
}
