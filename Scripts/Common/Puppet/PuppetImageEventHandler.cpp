/*
 * Watches the pointer each frame and reports which areas of a puppet a tap has hit. Both Start
 * methods hand a list of controllers to Watch, which replaces the former watch with a routine on
 * the image; on a press, Touch turns the pointer into a ray of the image's camera and tests the
 * controllers with it. The list is copied at the start, so puppets added later need a new Start.
 */
#include "Scripts/Common/Puppet/PuppetImageEventHandler.h"

#include "Engine/Ui/Input.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

void PuppetImageEventHandler::StartTouchUnitImageEvent() {
  if (_image && !_image->Controllers.empty()) Watch({_image->Controllers[0]}, false);
}
void PuppetImageEventHandler::StartTouchMultiUnitImageEvent() {
  if (_image) Watch(_image->Controllers, true);
}
void PuppetImageEventHandler::DisposeUnitTouchEvent() { _unitTouchHandle.Stop(); }
void PuppetImageEventHandler::Watch(std::vector<Controller> controllers, bool isMulti) {
  DisposeUnitTouchEvent();
  for (auto& c : controllers)
    if (c) c->EnableRaycaster();
  // All that the routine needs comes as parameters, which live in its own frame. Captures would be
  // gone once this method returns and the lambda with it.
  auto watch = [](PuppetImageEventHandler* me, std::vector<Controller> all, bool isMulti) -> Routine {
    for (;; co_await NextFrame())
      if (Input::Down()) me->Touch(all, isMulti);
  };
  _unitTouchHandle = _image->Run(watch(this, std::move(controllers), isMulti));
}
std::optional<Ray> PuppetImageEventHandler::RayUnderPointer(PuppetImage& image) {
  auto picture = image.GetRawImage()->element();
  auto camera = image.GetRenderCamera();
  const Vector2 at = picture->ToLocal(Input::position()), size = picture->RectSize(), pivot = picture->pivot;
  // The way back from GetHeadPosOnCanvas: 150 right of a pivot of 0.5 on a width of 600 is 0.75.
  // The lower bound of 1 keeps an empty rectangle from dividing by zero.
  const Vector2 view{at.x / std::max(1.f, size.x) + pivot.x, at.y / std::max(1.f, size.y) + pivot.y};
  if (view.x < 0 || view.x > 1 || view.y < 0 || view.y > 1) return {};
  return camera->ScreenPointToRay(
      {view.x * float(camera->pixelWidth()), view.y * float(camera->pixelHeight())});
}
void PuppetImageEventHandler::Touch(const std::vector<Controller>& controllers, bool isMulti) {
  auto windows = World::current->First<WindowManager>();
  if (windows && windows->IsWindowControl()) return;
  const auto ray = RayUnderPointer(*_image);
  if (!ray) return;
  for (auto& c : controllers) {
    if (!c) continue;
    auto hits = c->TryGetRaycaster(*ray);
    // A single watch ends with its puppet, hit or not.
    if (!isMulti) {
      if (!hits.empty() && OnTouchUnitImageEvent) OnTouchUnitImageEvent(std::move(hits));
      return;
    }
    // Puppets are tried in list order, not by depth, and the first one hit takes the tap.
    if (hits.empty()) continue;
    if (OnTouchMultiUnitImageEvent) OnTouchMultiUnitImageEvent(hits.front(), c->UnitId);
    return;
  }
}
