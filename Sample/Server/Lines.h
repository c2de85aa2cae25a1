// What the idols say, in the form that the screens ask for.
#pragma once
#include "Sample/Server/Operation.h"
#include "Scripts/Const/UnitSerifConst.h"

namespace Sample {
// One line of each idol: for joining, victory or defeat.
Content::List IdolLines(const std::vector<int64_t>& unitIds, UnitSerifConst::SerifType occasion);
// What new idols say. Who is there in another dress needs no introduction.
Content::List FirstWords(Call& call, const std::vector<int64_t>& unitIds);
// All scenes of the idols who stand on the home screen, with their talks among each other.
Content::List HomeScenes(const std::vector<int64_t>& unitIds);
}  // namespace Sample
