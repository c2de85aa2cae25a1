// How the skill of a costume grows with its level.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Skill/SkillDescriptionSet.h"

namespace CostumeSkill {

int StageAt(int level);  // 0 below the first
std::optional<int> LevelThatOpens(int stage);
std::vector<SkillDescriptionSet> Stages(const std::string& description, bool isReleased, int level);

}  // namespace CostumeSkill
