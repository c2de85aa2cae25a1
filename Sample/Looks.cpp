#include "Sample/Looks.h"

#include "Engine/Device/Files.h"
#include "Engine/Ui/Make.h"

using namespace Engine;

void Sample::LoadLooks() {
  for (auto* folder : {"Engine/Ui", "Libraries", "Scripts", "Screens", "Sample"})
    LoadLayouts(ProgramFolder() + folder);
}
void Sample::ShowLook(const std::string& className) {
  auto ground = Make::Box("Ground", {}, BoxStyle::Flat({150, 140, 170}))->object();
  ground->Add<Canvas>();
  Templates::Get(className)->Clone(ground)->SetActive(true);
}
