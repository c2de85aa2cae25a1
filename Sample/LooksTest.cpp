#include "Engine/Ui/TemplateFile.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Sample/Looks.h"

using namespace Engine;

namespace {
struct WithLooks : testing::Environment {  // all tests see what players see
  void SetUp() override { Sample::LoadLooks(); }
};
const auto* withLooks = testing::AddGlobalTestEnvironment(new WithLooks);
}  // namespace

TEST(Looks, everyTemplateFitsItsClass) {
  World world;
  auto check = [](const std::string& name, auto build) {
    try {
      build();
    } catch (const std::exception& error) {
      ADD_FAILURE() << name << ": " << error.what();
    }
  };
  for (auto& name : TemplateFile::Classes())
    if (Templates::Exists(name)) check(name, [&] { Templates::Get(name); });
  for (auto& made : MadeTemplate::All())
    check(made.first, [&] { made.second(SceneObject::Create("Root", world.Templates())); });
}
