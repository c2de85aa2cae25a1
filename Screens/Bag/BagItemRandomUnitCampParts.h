// One of the labels from which a random idol can be asked for.
#pragma once
#include "Engine/Engine.h"

class BagItemRandomUnitCampParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int campId, Engine::Action<> onClickSelectEvent);
  void SetSelected(bool isSelected) { checkImage->SetActive(isSelected); }

 private:
  Engine::Ptr<Engine::Image> imgCampIcon;
  Engine::Ptr<Engine::Label> campName;
  Engine::Ptr<Engine::Button> btnSelectCamp;
  Engine::Ptr<Engine::SceneObject> checkImage;
};
