// Names the stars of a label beside their picture, on the page of the cheering event.
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Server/Content.h"
#include "Screens/EventTop/Cheering/EventCheeringMainContent.h"

using namespace Engine;
using Sample::Content;

// The template must bind _textNames, since ShowStars() writes to it without a check.
struct LabelStarsPlate : Component {
  FIELDS(_textNames)
  Ptr<Label> _textNames;
};
COMPONENT(LabelStarsPlate)

static void ShowStars(Ptr<SceneObject> root, int camp) {
  // One name to a line, in the order of StarsOf(). Each star needs its row in MstUnit, because the
  // result of Find() is used unchecked.
  std::vector<std::string> names;
  for (int star : StarsOf(camp))
    names.push_back(Content::Find("MstUnit", "unit_id", star)->At("name").ToText());
  root->Add<Element>()->Fill();
  Templates::Create<LabelStarsPlate>("LabelStarsPlate", root)->_textNames->text = Join("\n", names);
}
// With the camp as a template parameter the lambda has nothing to capture, and each camp gets a
// path of its own.
template <int CAMP>
static MadeTemplate Plate() {
  return {Format(EventCheeringMainContent::PATH_TEMPLATE_CHARA_NAME_PLATES, CAMP),
          [](Ptr<SceneObject> root) { ShowStars(root, CAMP); }};
}
static const MadeTemplate plates[] = {Plate<1>(), Plate<2>(), Plate<3>(), Plate<4>(), Plate<5>(), Plate<6>()};
