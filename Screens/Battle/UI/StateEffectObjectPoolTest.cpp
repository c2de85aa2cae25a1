/*
 * Checks how many pictures two effect pools show for one unit of a simulated battle. The first
 * test raises and lowers stacks on the unit and lets the world step before it counts. The second
 * calls the pool directly and lets time run out.
 */
#include "Screens/Battle/StateEffect/StateEffectFixture.h"
#include "Screens/Battle/UI/StateEffectObjectPool.h"

using namespace Engine;

namespace {
struct StateEffectPools : testing::Test {
  World world;
  StateEffectFixture f{""};
  BattleUnit& unit = f.Begin().PlayerBattleUnitList[0][0];
  Ptr<SceneObject> root = SceneObject::Create("Root");
  // Counts active direct children of the root by the start of their name, so pictures under a
  // nested "Back" object are left out.
  int Shown(const char* name) const {
    int count = 0;
    for (auto& object : root->children()) count += object->name.starts_with(name) && object->active();
    return count;
  }
};
}  // namespace

TEST_F(StateEffectPools, ShowOneObjectForEachStackUpToTheMost) {
  StateEffectObjectSettings settings;
  settings.Buff.MaxStack = 3;
  auto pool = root->Add<StateEffectObjectPool>();
  pool->Init(unit, settings);
  pool->AttachBuffPool(root, root);
  auto stack = [&](int change) {
    for (; change > 0; --change) unit.StateEffect.UpStack(StateEffectObjectPool::ObjectType::BUFF);
    for (; change < 0; ++change) unit.StateEffect.DownStack(StateEffectObjectPool::ObjectType::BUFF);
    world.Step(.02f);
    return Shown("Effect2");
  };
  EXPECT_EQ(stack(5), 3);
  // Five stacks less two leave three, which still fills the limit of 3. Only the next one taken
  // away hides a picture.
  EXPECT_EQ(stack(-2), 3);
  EXPECT_EQ(stack(-1), 2);
  pool->IsOffHitEffect = true;
  EXPECT_EQ(stack(1), 2) << "switched off: no more are shown";
  pool->IsOffHitEffect = false;
  pool->AttachBuffPool({}, {});
  EXPECT_EQ(stack(0), 0);
  pool->AttachBuffPool(root, root);
  // 5 - 2 - 1 + 1 leaves three stacks on the unit, including the one raised while the pool was
  // switched off.
  EXPECT_EQ(stack(0), 3) << "what lasts is seen after a return";
}

TEST_F(StateEffectPools, FlashesTakeTurnsAndEnd) {
  StateEffectOneShotObjectSettings settings;
  settings.Hit = {.MaxStack = 2, .Duration = 1, .SoundPath = "hit"};
  settings.Heal = {.MaxStack = 3, .Duration = 1, .IsFrontSolo = true};
  auto back = SceneObject::Create("Back", root);
  auto pool = root->Add<StateEffectOneShotObjectPool>();
  pool->Init(unit, settings, root, back);
  // Joins the names of all lit back pictures, so equality with a single name also proves that just
  // one is lit.
  auto lit = [&] {
    std::string names;
    for (auto& object : back->children())
      if (object->active()) names += object->name;
    return names;
  };
  using enum HitEffectObjectType;
  for (int i = 0; i < 3; ++i) EXPECT_EQ(*pool->UpStack(HIT), "hit");
  EXPECT_EQ(Shown("Flash1"), 2);
  EXPECT_EQ(lit(), "Flash1");
  pool->UpStack(HEAL), pool->UpStack(HEAL);
  EXPECT_EQ(Shown("Flash3"), 1) << "only the latest one";
  EXPECT_EQ(lit(), "Flash3") << "one back picture at a time";
  // 60 steps of .02 make 1.2 seconds, past the duration of 1.
  for (int i = 0; i < 60; ++i) world.Step(.02f);
  EXPECT_EQ(Shown("Flash") + int(lit().size()), 0);
  pool->UpStack(HIT);
  pool->CleanAll();
  EXPECT_EQ(Shown("Flash"), 0);
}
