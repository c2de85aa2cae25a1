// The story behind a charm.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ArtifactIcon;
struct MstArtifact;

class ArtifactFlavorWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstArtifact& target);

 private:
  // Init sets these three and the window keeps nothing of the charm itself, so showing another
  // charm takes another Init.
  Engine::Ptr<ArtifactIcon> _icon;
  Engine::Ptr<Engine::Label> _txt_name, _txt_status;
};
