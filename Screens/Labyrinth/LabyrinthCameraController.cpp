#include "Screens/Labyrinth/LabyrinthCameraController.h"

using namespace Engine;

FIELDS_IN(LabyrinthCameraController, Component, _root, _followedPlace)

void LabyrinthCameraController::OnCreate() {
  _root->scrolled.Add(this, [this](Vector2 ratio) { OnChangedCameraRatio(std::clamp(ratio.x, 0.f, 1.f)); });
}
void LabyrinthCameraController::UpdateCameraPos(Vector2 followed) {
  const float view = _root->viewport->width(), range = _root->content->width() - view;
  const float ratio = range > 0 ? std::clamp((followed.x - view * _followedPlace) / range, 0.f, 1.f) : 0;
  _root->StopMovement();
  _root->SetHorizontalNormalizedPosition(ratio);
  OnChangedCameraRatio(ratio);
}
