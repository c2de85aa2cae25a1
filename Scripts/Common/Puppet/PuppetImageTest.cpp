/*
 * Tests the puppet images, their taps and the puppets' lip movement in a simulated world. Time
 * passes only through world.Step, so each test steps the world where routines or destructions have
 * to take effect. The fixture builds a canvas, images on it and templates that the images clone.
 */
#include "Engine/Testing.h"
#include "Engine/Ui/Input.h"
#include "Libraries/Orrel/Skerry/Scripts/Puppet/AudioSourcePuppetMouthInput.h"
#include "Scripts/Common/Puppet/PuppetImageEventHandler.h"

using namespace Engine;

namespace {
struct Puppets : testing::Test {
  World world;
  Ptr<SceneObject> canvas = SceneObject::Create("Canvas");
  Puppets() {
    canvas->Add<Element>();
    canvas->Add<Canvas>();
  }
  // The fixed size of 600 by 800 gives the picture and the tap positions a real rectangle to work
  // with.
  Ptr<PuppetImage> Image(float x = 0) {
    auto o = SceneObject::Create("Image", canvas);
    o->Add<Element>()->SetSize({600, 800});
    o->Get<Element>()->position.x = x;
    return o->Add<PuppetImage>();
  }
  // The figures of the sample world stand in for stored ones.
  Ptr<SceneObject> Template(const char* name = "puppet") {
    auto t = SceneObject::Create(name, world.Templates());
    t->Add<PuppetController>()->address = "UnitPuppet/unit_puppet_100101/unit_puppet_100101.template";
    return t;
  }
};
}  // namespace

TEST_F(Puppets, EachImageFilmsAtAPlaceOfItsOwn) {
  auto puppet = Template();
  Ptr<PuppetImage> images[5];
  auto place = [&](int i) {
    images[i] = Image();
    images[i]->Show(puppet);
    return images[i]->GetRenderCamera()->object()->worldPosition().y;
  };
  // Slots 0, 1 and 2 are handed out in turn, 20 apart.
  EXPECT_EQ(place(0), 0);
  EXPECT_EQ(place(1), 20);
  EXPECT_EQ(place(2), 40);
  images[0]->object()->Destroy();
  images[1]->object()->Destroy();
  // After this, slots 0 and 1 are empty but not trimmed, since slot 2 above them is still taken.
  // The search from the top therefore meets slot 1 first.
  world.Step(.1f);
  EXPECT_EQ(place(3), 20);  // the highest free place
  // Cleanup does not give the place back, so the next Show films at 40 again.
  images[2]->Cleanup();
  images[2]->Show(puppet);
  EXPECT_EQ(images[2]->GetRenderCamera()->object()->worldPosition().y, 40);
}

TEST_F(Puppets, TapsNameThePartAndTheIdolBehindAPlaceholder) {
  auto image = Image();
  image->SetCameraSize(6);
  image->AddUnit(Template("unitDummy2D"), {}, 0, 7);
  image->AddUnit(Template(), {}, 0, 100101);
  EXPECT_EQ(image->GetControllerByUnitId(100101)->UnitId, 100101);
  // The placeholder has an id but no entry in Controllers.
  EXPECT_FALSE(image->GetControllerByUnitId(7));
  PuppetImageEventHandler touch;
  std::string hit;
  touch.Construct(image);
  touch.OnTouchMultiUnitImageEvent = [&](std::string part, int unitId) {
    hit = part + " " + std::to_string(unitId);
  };
  // Comes after both AddUnit calls, because the watch copies the list of controllers.
  touch.StartTouchMultiUnitImageEvent();
  const Vector3 head = image->GetHeadPosOnCanvas(100101, canvas->Get<Canvas>());
  auto tap = [&](Vector2 at) {
    // Cleared first, so that a tap without a hit reads as an empty text.
    hit.clear();
    Input::Move(at);
    Input::Press();
    // The watching routine looks for a press once a frame, so the press needs a step before the
    // release.
    world.Step(.1f);
    Input::Release();
    world.Step(.1f);
    return hit;
  };
  // The head comes in the canvas's own coordinates, while the pointer is set in world ones.
  const Vector2 middle = canvas->Get<Element>()->ToWorld({head.x, head.y});
  EXPECT_EQ(tap(middle), "HitArea_Head 100101");
  EXPECT_EQ(tap({20, 20}), "");
}

TEST_F(Puppets, LipsMoveForTheirTimeAndClose) {
  auto puppet = Template()->Clone({})->Get<PuppetController>();
  puppet->SetKuchipakuDuration(3);
  float widest = 0;
  // 80 steps of 0.05 make 4, which goes past the duration of 3, so the mouth has to be shut again
  // by the end.
  for (int i = 0; i < 80; ++i) {
    world.Step(.05f);
    widest = std::max(widest, puppet->MouthOpening());
  }
  EXPECT_GT(widest, .1f);
  EXPECT_FALSE(puppet->IsEnableAutoKuchipaku());
  EXPECT_EQ(puppet->MouthOpening(), 0);
}
