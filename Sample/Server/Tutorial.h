// New players and the first tutorial.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
// With SAMPLE_TUTORIAL a new player begins without idols at the first step, else, and when seasoned, with a
// party and no tutorial.
Content::Map NewPlayer();
void PassTutorial(Content::Map& player);  // and knows the present news, and how to form a party
void SendTutorialStep(Call& call);        // where the player stands, and its story
// For who begins after the tutorial: the title asks for neither the terms nor the graphics.
void PassTitleQuestions(int64_t accountId);
std::string Story(const std::string& name);  // a text of Sample/Content/Story
// One about an idol: her name, her level of trust, her character and her unit go into its text, and so do her
// words at a new level, on the walk home (two), and of what she lives for.
std::string StoryWith(int unit, const std::string& name, int trustLevel = 0);
}  // namespace Sample
