#include "Scripts/Common/UI/UIEffectController.h"

#include "Engine/Draw/Camera.h"

using namespace Engine;

COMPONENT(UIEffectController)

void UIEffectController::OnEnable() {
  for (auto& renderer : object()->GetAll<Renderer>()) renderer->sortingOrder = SORTING_ORDER;
}
