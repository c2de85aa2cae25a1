// A charm that an idol wears, with its level as a row of pips; also the slot for one.
#pragma once
#include "Scripts/Common/Icon/CollectionIcon.h"
#include "Scripts/Common/Icon/IconEffectSettingData.h"

class ArtifactIcon : public CollectionIcon {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Common/Icon/ArtifactIcon.template";
  static constexpr int ARTIFACT_RANK_FRAME_ID = 6;
  static Engine::Ptr<ArtifactIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);

  void Set(int artifactId);
  void Set(int artifactId, int level);       // below 1: an empty slot
  void SetUserArtifactIcon(int artifactId);  // as the player has it
  void SetRankImage(bool isShow);
  void SetLevelTextActive(bool isActive, int level);
  int ArtifactId = 0;
  IconEffectSettingData ReinforceEffect, EquipEffect;

 private:
  void ShowPicture(bool isShow);
  Engine::Ptr<Engine::Image> _img_part;
  std::vector<Engine::Ptr<Engine::Image>> _hideLevelImages, _showLevelImages;
};
