// The choice of a charm for one idol: those that the player owns, then those that can still be found. Charms
// that are bound to a job are given out from their own window.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ArtifactExchangeScrollItem;

class EquipArtifactWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int64_t userUnitId, bool isEnableGotoGet);

 private:
  Engine::Ptr<Engine::SceneObject> _ownedArtifactLabel, _ownedArtifactContentHost, _nonPossessTips,
      _unownedArtifactLabel, _unownedArtifactContentHost;
  Engine::Ptr<ArtifactExchangeScrollItem> _itemTemplate;
  Engine::Ptr<Engine::Button> _btn_info;
};
