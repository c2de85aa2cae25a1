// All slots of a charm are taken: the player picks the wearer who gives it to another idol.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ArtifactIcon;

class ExchangeArtifactWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int artifactId, int64_t toUserUnitId);

 private:
  Engine::Task<> HandOver(int64_t fromUserUnitId, int64_t toUserUnitId);

  Engine::Ptr<ArtifactIcon> _artifactIcon;
  Engine::Ptr<Engine::Label> _txt_artifactName;
  Engine::Ptr<Engine::SceneObject> _contentHost;
};
