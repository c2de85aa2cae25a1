#include "Libraries/Orrel/Utils/UiWorldConnector.h"

#include "Engine/Ui/Interface.h"

using namespace Engine;

COMPONENT(UiWorldConnector)
FIELDS_IN(UiWorldConnector, Component, _camera, _tfTarget)

void UiWorldConnector::Init(Ptr<SceneObject> target, Ptr<Camera> camera) {
  _tfTarget = target;
  if (camera) _camera = camera;
}
void UiWorldConnector::Clear() {
  _tfTarget = nullptr;
  _camera = nullptr;
}
void UiWorldConnector::OnLateUpdate() {
  if (!_tfTarget) return;
  if (!_camera) _camera = World::current->First<Camera>();
  if (!_camera) return;
  auto point = _camera->WorldToScreenPoint(_tfTarget->worldPosition());
  // A camera counts pixels of its target, the interface points of the screen.
  Get<Element>()->SetWorldPosition({point.x * Interface::WIDTH / float(_camera->pixelWidth()),
                                    point.y * Interface::HEIGHT / float(_camera->pixelHeight())});
}
