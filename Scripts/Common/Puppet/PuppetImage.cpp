/*
 * Films puppets with a private orthographic camera into a picture that an interface element shows.
 * Show and AddUnit both lead to Place, which positions the camera, clones the template under it,
 * creates the picture if there is none and turns the element on. Puppets add up until Cleanup,
 * which empties the lists and drops the picture but keeps the camera and its place; those go in
 * OnDestroy. The images share one allocator, which spaces their cameras out along y.
 */
#include "Scripts/Common/Puppet/PuppetImage.h"

#include "Engine/Motion/Animator.h"
#include "Engine/Ui/Interface.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/RenderingConst.h"

using namespace Engine;
COMPONENT(PuppetImage)

PuppetImage::RenderSpaceAllocator PuppetImage::_renderSpaceAllocator;

// An image keeps its slot until it releases it, and y is the slot number times 20. A newcomer
// takes the highest empty slot: with slots 0 and 3 of four taken, the walk down stops at free = 3,
// which gives slot 2 and y = 40.
Vector3 PuppetImage::RenderSpaceAllocator::RentSpace(const PuppetImage* image) {
  constexpr float DISTANCE = 20;
  auto& slots = _rentSpaceImages;
  auto slot = std::ranges::find(slots, image);
  if (slot == slots.end()) {
    size_t free = slots.size();  // the highest one
    while (free > 0 && slots[free - 1]) --free;
    if (!free) slots.push_back(nullptr), free = slots.size();
    // Found anew, since push_back may have moved the elements. The value of free is one above the
    // slot.
    slot = slots.begin() + ptrdiff_t(free) - 1;
    *slot = image;
  }
  return {0, DISTANCE * float(slot - slots.begin()), 0};
}
// Only empty slots at the end are dropped. One in between stays, because removing it would shift
// the places of the images behind it.
void PuppetImage::RenderSpaceAllocator::ReleaseSpace(const PuppetImage* image) {
  auto& slots = _rentSpaceImages;
  if (auto slot = std::ranges::find(slots, image); slot != slots.end()) *slot = nullptr;
  while (!slots.empty() && !slots.back()) slots.pop_back();
}

void PuppetImage::OnCreate() {
  if (!_targetImage) _targetImage = object()->GetOrAdd<RawImage>();
  _targetImage->SetEnabled(false);
  GetRenderCamera();
}
Ptr<Camera> PuppetImage::GetRenderCamera() {
  if (!_renderCamera) {
    _renderCamera = SceneObject::Create("RenderCamera", object())->Add<Camera>();
    _renderCamera->orthographic = true;
    _renderCamera->SetEnabled(false);
  }
  // 0 stands for a layer that has not been set.
  if (!_useLayer) _useLayer = Layers::Number("Puppet");
  _renderCamera->cullingMask = 1u << _useLayer;
  Camera::ownLayers |= _renderCamera->cullingMask;
  return _renderCamera;
}
void PuppetImage::SetUpCamera() {
  auto camera = GetRenderCamera()->object();
  // The camera has a parent only until its first use, so the place is rented once and survives
  // Cleanup.
  if (camera->parent()) {
    camera->SetParent({});
    camera->position = _renderSpaceAllocator.RentSpace(this);
    camera->rotation = {};
    camera->scale = {1, 1, 1};
    _renderCamera->orthographic = true;
  }
  _renderCamera->SetEnabled(true);
}
void PuppetImage::CreateRenderTexture() {
  if (_renderTexture) return;
  auto* settings = Common::HasInstance() ? Common::Inst()->AppData() : nullptr;
  // An image of 600 by 800 gets a picture of 400 by 533 below HIGH, and a full one while there are
  // no settings. A later change of size or quality shows only after Cleanup.
  const float quality = !settings || settings->ImageQuality == RenderingConst::Quality::HIGH ? 1 : .6666667f;
  const Vector2 size = _targetImage->element()->RectSize();
  _renderTexture = Picture(std::max(1, int(quality * size.x)), std::max(1, int(quality * size.y)));
  _renderCamera->targetTexture = _renderTexture;
  _renderCamera->background = {255, 255, 255, 0};
  _targetImage->texture = _renderTexture;
  _targetImage->color = {255, 255, 255, 255};
}

void PuppetImage::Show(Template puppet, float timeScale, int unitId) {
  Place(puppet, {}, timeScale, 0, unitId);
}
void PuppetImage::AddUnit(Template puppet, Vector3 addOffsetPos, float animationNormalizedOffset,
                          int unitId) {
  Place(puppet, addOffsetPos, 1, animationNormalizedOffset, unitId);
}
void PuppetImage::Place(Template puppet, Vector3 offset, float timeScale, float animationNormalizedOffset,
                        int unitId) {
  if (!puppet) return;
  SetUpCamera();
  auto model = puppet->Clone(_renderCamera->object());
  model->SetLayer(_useLayer);
  model->position = Vector3{0, 0, 1} + _modelPositionOffset + offset;
  model->scale = model->scale * _modelScale;
  TargetObjects.push_back(model);
  UnitIds.push_back(unitId);
  constexpr const char* PLACEHOLDER = "unitDummy2D";
  // A placeholder is not listed in Controllers, so that list can be shorter than TargetObjects and
  // UnitIds, and their indexes do not fit it.
  if (puppet->name.find(PLACEHOLDER) == std::string::npos) {
    auto controller = model->GetOrAdd<PuppetController>();
    controller->UnitId = unitId;
    controller->SetSortingOrder(int(model->position.z));
    Controllers.push_back(controller);
    if (timeScale != 1) {
      controller->Renderer()->timeScale = timeScale;
      for (auto& animator : model->GetAll<Animator>(true)) animator->speed = timeScale;
    }
    ShowLater(model, animationNormalizedOffset).Forget();
  }
  CreateRenderTexture();
  _targetImage->SetEnabled(true);
}
// Her first frame already shows her in her pose.
Task<> PuppetImage::ShowLater(Template puppet, float animationNormalizedOffset) {
  auto controller = puppet->Get<PuppetController>();
  auto renderer = controller->Renderer();
  // The offset is a share of the motion's length: 0.25 of a motion of 4 seconds starts it at
  // second 1.
  if (animationNormalizedOffset > 0 && renderer->figure)
    if (auto motion = renderer->figure->Now(0); motion && motion->motion)
      motion->time = animationNormalizedOffset * motion->motion->length;
  renderer->Advance(0);
  renderer->SetEnabled(false);
  OnShowRenderBefore(puppet);
  co_await NextFrame(token());
  // Cleanup may have destroyed the puppet while this waited.
  if (renderer) renderer->SetEnabled(true);
}

void PuppetImage::Cleanup() {
  if (_renderTexture) {
    if (_renderCamera) _renderCamera->targetTexture = {};
    if (_targetImage) {
      _targetImage->texture = {};
      _targetImage->SetEnabled(false);
    }
    _renderTexture = {};
  }
  if (_renderCamera) _renderCamera->SetEnabled(false);
  for (auto& o : TargetObjects)
    if (o) o->Destroy();
  TargetObjects.clear();
  Controllers.clear();
  UnitIds.clear();
  // Listeners go as well and have to be added again before the next Show.
  OnShowRenderBefore.Clear();
}
void PuppetImage::OnDestroy() {
  Cleanup();
  // SetUpCamera has detached the camera from this object, so it needs a destruction of its own.
  if (_renderCamera) _renderCamera->object()->Destroy();
  _renderSpaceAllocator.ReleaseSpace(this);
}

void PuppetImage::SetCameraSize(float orthographicSize) {
  GetRenderCamera()->orthographicSize = orthographicSize;
}
// A screen narrower than 9:16 scales the size by its width over 1080, a wider one by its height
// over 1920. At 1080 by 1440, r is 1.33 and w is 1, so 6 becomes 4.5.
float PuppetImage::CalcOrthographicSize(float size) {
  constexpr float WIDTH = Interface::WIDTH, HEIGHT = Interface::HEIGHT;
  const float r = WIDTH / HEIGHT / .5625f, w = WIDTH / 1080;
  return r < 1 ? size * w : r > 1 ? size * w / r : size;
}
Vector3 PuppetImage::CalculateHeadPos() {
  auto puppet = TargetObject();
  auto controller = puppet ? puppet->Get<PuppetController>() : Ptr<PuppetController>();
  if (!controller) return {};
  // For a puppet placed by Show with the present offset, all but depth cancels out and the head's
  // distance from the puppet's origin remains, negated: a head 2 above it gives y = -2.
  const Vector3 p = puppet->worldPosition(),
                head = controller->GetAreaPosition(PuppetController::HITNAME_HEAD) - p,
                d = p - _modelPositionOffset - _renderCamera->object()->worldPosition() - head;
  return {d.x, d.y, 0};
}
Vector3 PuppetImage::GetHeadPosOnCanvas(int unitId, Ptr<Canvas> canvas) {
  auto controller = GetControllerByUnitId(unitId);
  if (unitId < 1 || !controller || !canvas) return {};
  const Vector3 view =
      GetRenderCamera()->WorldToViewportPoint(controller->GetAreaPosition(PuppetController::HITNAME_HEAD));
  // The picture fills the image's rectangle.
  auto image = _targetImage->element();
  // The view runs from 0 to 1, local points count from the pivot: 0.75 across a width of 600 with
  // pivot 0.5 is 150.
  const Vector2 size = image->RectSize(), pivot = image->pivot,
                world = image->ToWorld({(view.x - pivot.x) * size.x, (view.y - pivot.y) * size.y});
  const Vector2 local = canvas->object()->Get<Element>()->ToLocal(world);
  return {local.x, local.y, 0};
}
// Id 0 means that none was given and finds nothing. Of equal ids the first puppet wins.
Ptr<PuppetController> PuppetImage::GetControllerByUnitId(int unitId) const {
  if (unitId)
    for (auto& c : Controllers)
      if (c && c->UnitId == unitId) return c;
  return {};
}
// The index fits UnitIds and TargetObjects; -1 if the id is absent.
int PuppetImage::GetIndexFromUnitId(int unitId) const {
  auto found = std::ranges::find(UnitIds, unitId);
  return found == UnitIds.end() ? -1 : int(found - UnitIds.begin());
}
