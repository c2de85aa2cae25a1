// The skill of a charm or a costume is described stage by stage: "1:...<level>2:...".
#pragma once
#include "Engine/Engine.h"

namespace SkillStages {

std::vector<std::string> Texts(const std::string& description);  // with their numbers emphasised

}  // namespace SkillStages
