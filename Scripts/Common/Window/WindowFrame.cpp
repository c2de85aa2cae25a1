#include "Scripts/Common/Window/WindowFrame.h"

using namespace Engine;

static Ptr<SceneObject> Panel(const Ptr<SceneObject>& original, const Ptr<SceneObject>& canvas) {
  auto panel = original->Clone(canvas);
  panel->SetActive(true);
  return panel;
}

WindowFrame::WindowFrame(Ptr<SceneObject> canvas, const AbstractWindowPartsContainer& parts) {
  const auto content = canvas->children();
  Background = Panel(parts.BackgroundPanelTemplate, canvas)->Get<Button>();
  ScaleRoot = SceneObject::Create("ScaleRoot", canvas)->Add<Element>();
  ScaleRoot->Fill();
  for (auto& child : content) child->SetParent(ScaleRoot->object());
  Barrier = Panel(parts.BarragePanelTemplate, canvas)->Get<Image>();
  Barrier->raycastTarget = false;
}
