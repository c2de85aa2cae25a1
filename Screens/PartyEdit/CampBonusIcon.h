// Five lights that show which idols of a team share a label, and so earn a bonus together.
#pragma once
#include "Engine/Engine.h"
#include "Screens/PartyEdit/PartyEditSceneUtil.h"

class CampBonusIconParts : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(PartType, None, First, Keldra, Second)
  void Set(PartType type);

 private:
  Engine::Ptr<Engine::Image> _image;
  std::vector<Engine::Color> _colors;  // by type
};

class CampBonusIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void SetCampAndMemberCount(PartyEditSceneUtil::CampAndCount first, PartyEditSceneUtil::CampAndCount second);
  void SetByFixed(int firstMemberCount, int secondMemberCount);
  Engine::Ptr<Engine::Button> Btn() const { return _button; }

 private:
  void Fill(int from, int count, CampBonusIconParts::PartType type);
  std::vector<Engine::Ptr<CampBonusIconParts>> _bonusPartsTop, _bonusPartsUnder;
  Engine::Ptr<Engine::Button> _button;
};
