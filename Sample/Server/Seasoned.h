// A player who has played for long: every content is released, and there are idols and means to try it.
#pragma once
#include "Sample/Server/Content.h"

namespace Sample {
bool IsSeasoned(const Content::Map& player);  // has begun as one
void Season(Content::Map& player);
}  // namespace Sample
