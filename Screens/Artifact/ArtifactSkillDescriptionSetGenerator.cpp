/*
 * Turns a charm's skill description into rows for the table. Show finds the skill, Generate splits
 * its text by stage, and OpeningLevel gives each stage the lowest charm level that opens it. An
 * unknown skill leaves the table untouched.
 */
#include "Screens/Artifact/ArtifactSkillDescriptionSetGenerator.h"

#include "Screens/Equipment/SkillStages.h"
#include "Screens/Unit/Skill/SkillDescriptionTable.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstSkill.h"

using namespace Engine;

// Several rows may open the same stage, and the smallest level wins: 20, 10 and 30 give 10.
// Without a matching row there is no level.
static std::optional<int> OpeningLevel(int stage, bool isForJob) {
  std::optional<int> lowest;
  for (auto& row : MasterData::Inst().MASTER_ARTIFACT_SKILL_UNLOCK_LIST)
    if (row.skill_level == stage && (row.for_job > 0) == isForJob)
      lowest = std::min(row.level, lowest.value_or(row.level));
  return lowest;
}

std::vector<SkillDescriptionSet> ArtifactSkillDescriptionSetGenerator::Generate(
    const std::string& originDescription, int artifactLevel, bool isForJob) {
  std::vector<SkillDescriptionSet> sets;
  for (int stage = 1; auto& text : SkillStages::Texts(originDescription)) {
    const auto level = OpeningLevel(stage++, isForJob);
    // The stage number has already moved on, so a text without an unlock row is left out and later
    // texts keep their own numbers.
    if (!level) continue;
    auto& set = sets.emplace_back(SkillDescriptionSet{.Level = *level, .Description = text});
    if (artifactLevel >= *level) continue;
    set.ToUnlockCondition = {.UnlockLevel = *level};
    set.IsShowUnlockCondition = set.IsUnlockByNextReinforce = true;
  }
  return sets;
}

void ArtifactSkillDescriptionSetGenerator::Show(SkillDescriptionTable& table, const MstArtifact& artifact,
                                                int artifactLevel, bool highlightsLocked) {
  if (auto* skill = MasterData::Inst().MASTER_SKILL_LIST.Find(artifact.skill_id))
    table.Show(skill->skill_name, Generate(skill->description, artifactLevel, artifact.category > 0),
               highlightsLocked);
}
