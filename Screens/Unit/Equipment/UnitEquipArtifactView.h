// The charm slot of an idol.
#pragma once
#include "Engine/Engine.h"

class ArtifactIcon;
struct UserUnit;

class UnitEquipArtifactView : public Engine::Component {
 public:
  HAS_FIELDS
  // Whether her charm can be reinforced.
  bool Show(const UserUnit& userUnit, Engine::Action<> onIconClicked, bool isShowBadge);
  void PlayEquipEffect();
  static bool CanEquipAnyArtifact(const UserUnit& userUnit);
  Engine::Ptr<::ArtifactIcon> ArtifactIcon() const { return _artifactIcon; }

 private:
  Engine::Ptr<::ArtifactIcon> _artifactIcon;
};
