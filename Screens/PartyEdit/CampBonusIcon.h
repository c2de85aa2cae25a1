// Five lights that show which idols of a team share a label, and so earn a bonus together.
#pragma once
#include "Engine/Engine.h"
#include "Screens/PartyEdit/PartyEditSceneUtil.h"

class CampBonusIcon : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(PartType, None, First, Keldra, Second)
  static Engine::Ptr<CampBonusIcon> Build(Engine::Ptr<Engine::SceneObject> parent, std::string name);
  void SetCampAndMemberCount(PartyEditSceneUtil::CampAndCount first, PartyEditSceneUtil::CampAndCount second);
  void SetByFixed(int firstMemberCount, int secondMemberCount);
  Engine::Ptr<Engine::Button> Btn() const { return button; }

 private:
  void Show(int index, PartType type);
  std::vector<Engine::Ptr<Engine::Image>> bonusParts;  // three above, two below
  Engine::Ptr<Engine::Button> button;
};
