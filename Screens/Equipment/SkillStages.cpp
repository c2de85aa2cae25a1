/*
 * Splits a skill description at its stage marks, drops each stage's number and emphasises the
 * numbers left in the text.
 */
#include "Screens/Equipment/SkillStages.h"

#include "Screens/Unit/Skill/SkillDescriptionSet.h"

using namespace Engine;

std::vector<std::string> SkillStages::Texts(const std::string& description) {
  std::vector<std::string> texts;
  for (auto& piece : Split(WithLineBreaks(description), "<level>")) {
    // Only the first colon counts: "2:Power: 5" becomes "Power: 5", and a piece without a colon
    // stays whole.
    const size_t colon = piece.find(':');
    texts.push_back(
        SkillDescriptionSet::EmphasizeNumberInString(colon == piece.npos ? piece : piece.substr(colon + 1)));
  }
  return texts;
}
