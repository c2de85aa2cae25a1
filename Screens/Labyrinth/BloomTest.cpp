#include "Engine/Ui/Make.h"
#include "Screens/Labyrinth/Bloom.h"
#include "Screens/Labyrinth/SpriteAndImageRenderer.h"

using namespace Engine;
using namespace Drumlin;

namespace {
struct LabyrinthGlow : testing::Test {
  World world;
  Ptr<SceneObject> root = SceneObject::Create("Root");
  LabyrinthGlow() {
    root->Add<Element>();
    root->Add<Canvas>();
  }
  Ptr<Image> Show(Vector2 size) { return Make::Node("Picture", root, size)->object()->Add<Image>(); }
  Picture Drawn() {
    world.Step(1 / 60.f);
    Interface::Draw();
    return Interface::screen().Copy();
  }
};
int DifferentPixels(const Picture& one, const Picture& other) {
  int count = 0;
  for (int y = 0; y < one.height(); ++y)
    for (int x = 0; x < one.width(); ++x) count += one.At(x, y) != other.At(x, y);
  return count;
}
}  // namespace

TEST_F(LabyrinthGlow, surroundsWhatIsBrightBelowItAndIsPaintedOnlyWithIt) {
  constexpr uint32_t GROUND = 0xff283c5a;
  Show({1920, 1080})->color = {0x28, 0x3c, 0x5a};
  auto lamp = Show({48, 48})->Get<Element>();
  auto glow = Make::Node("Glow", root);
  glow->Fill();
  glow->object()->Add<Bloom>()->GetFields().Read(Value::Map{{"_threshold1", .8}, {"_threshold2", .8}});
  auto button = Show({48, 48})->Get<Element>();
  button->position = {400, 0};

  const Picture first = Drawn();
  EXPECT_EQ(first.At(960, 540), 0xffffffff);
  EXPECT_GT(first.At(960 + 30, 540) & 255, GROUND & 255);
  EXPECT_EQ(first.At(960 + 100, 540), GROUND);
  EXPECT_EQ(first.At(960 + 400 + 30, 540), GROUND);

  Drawn();
  EXPECT_TRUE(Interface::redrawn().empty());
  lamp->position = {37, -11};
  button->position.y = 5;
  const Picture moved = Drawn();
  EXPECT_LT(Interface::redrawn().h, 200);
  Interface::Reset();
  EXPECT_EQ(DifferentPixels(moved, Drawn()), 0);
}

TEST_F(LabyrinthGlow, oneColourReachesWhateverShowsTheObject) {
  auto picture = Show({48, 48});
  picture->color = {255, 128, 0};
  picture->object()->Add<SpriteAndImageRenderer>();
  auto idle = root->Add<SpriteAndImageRenderer>();
  world.Step(1 / 60.f);
  EXPECT_EQ(picture->color, Color());
  EXPECT_FALSE(idle->enabled());
}
