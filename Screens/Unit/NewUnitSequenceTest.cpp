#include "Engine/Testing.h"
#include "Screens/Unit/NewUnitSequence.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

TEST(NewUnitSequence, TheGradeChoosesTheGreetingUnlessAnEarlyDrawSaysOtherwise) {
  auto& units = MasterData::Inst().MASTER_UNIT_LIST;
  units = {{.unit_id = 2, .grade = 2}, {.unit_id = 3, .grade = 3}};
  const std::pair<SceneParameters, bool> cases[] = {
      {{{"unitID", 3}, {"rank", 1}}, true},
      {{{"unitID", 2}, {"rank", 9}}, false},
      {{{"unitID", 9}, {"rank", 9}}, false},
      {{{"unitID", 3}, {"is_preregister", false}}, false},
      {{{"unitID", 3}, {"is_preregister", true}, {"override_rank", 4}}, false},
      {{{"unitID", 2}, {"is_preregister", true}, {"override_rank", 5}}, true},
  };
  for (auto& c : cases) EXPECT_EQ(NewUnitSequence::IsHighRank(c.first), c.second) << "case " << &c - cases;
  units = {};
}
