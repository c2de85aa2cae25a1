// Tells of one skill slot of a lesson: its name, its kind, and each level with the lesson level that opens
// it.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Skill/SkillDescriptionSet.h"

class SkillDescriptionTable;
class SkillTypeDetailView;
struct MstJobBuffSkill;

class JobBuffSkillInfoPopup : public Engine::Component {
 public:
  HAS_FIELDS
  using Skills = std::vector<const MstJobBuffSkill*>;
  void SetupView(const Skills& skills, int currentSkillLevel, int currentJobBuffCount);
  static std::vector<SkillDescriptionSet> CreateDescriptionSets(const Skills& skills,
                                                                int currentJobBuffCount);

 private:
  Engine::Ptr<SkillDescriptionTable> _skillDescriptionTable;
  Engine::Ptr<SkillTypeDetailView> _skillTypeDetailView;
};
