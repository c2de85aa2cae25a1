/*
 * Loads the layouts from five folders under the program's own, and can put a copy of one template
 * on a flat ground with a canvas of its own.
 */
#include "Sample/Looks.h"

#include "Engine/Device/Files.h"
#include "Engine/Figure/FigureStore.h"
#include "Engine/Ui/Make.h"

using namespace Engine;

void Sample::LoadLooks() {
  Figures::motions = ProgramFolder() + "Sample/Content/motions.txt";  // small figures stand in many screens
  for (auto* folder : {"Engine/Ui", "Libraries", "Scripts", "Screens", "Sample"})
    LoadLayouts(ProgramFolder() + folder);
}
void Sample::ShowLook(const std::string& className) {
  auto ground = Make::Box("Ground", {}, BoxStyle::Flat({150, 140, 170}))->object();
  ground->Add<Canvas>();
  Templates::Get(className)->Clone(ground)->SetActive(true);
}
