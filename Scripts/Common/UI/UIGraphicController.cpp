#include "Scripts/Common/UI/UIGraphicController.h"

using namespace Engine;

COMPONENT(UIGraphicController)

void UIGraphicController::SetColor(Color color) {
  for (auto& graphic : object()->GetAll<Graphic>(true)) graphic->color = color;
}
