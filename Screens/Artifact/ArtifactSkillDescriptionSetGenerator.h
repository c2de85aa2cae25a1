// Cuts the description of a charm's skill into one row for each stage, under the level of the charm that
// opens it.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Skill/SkillDescriptionSet.h"

struct MstArtifact;
class SkillDescriptionTable;

struct ArtifactSkillDescriptionSetGenerator {
  static std::vector<SkillDescriptionSet> Generate(const std::string& originDescription, int artifactLevel,
                                                   bool isForJob);
  static void Show(SkillDescriptionTable& table, const MstArtifact& artifact, int artifactLevel,
                   bool highlightsLocked);
};
