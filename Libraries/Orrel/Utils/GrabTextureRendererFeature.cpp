/*
 * Copies the picture drawn so far into a texture under a global name, then draws the objects of
 * the chosen modes over it. OnCreate must come before AddRenderPasses, which dereferences the two
 * passes made there.
 */
#include "Libraries/Orrel/Utils/GrabTextureRendererFeature.h"

using namespace Engine;

COMPONENT(GrabTextureRendererFeature)
FIELDS_IN(GrabTextureRendererFeature, Component, _renderPass, _grabTexName, _useTexLightModes)

void GrabTexturePass::Configure(const Picture& target) {
  // The buffer is kept until the target's size changes.
  if (_grabTexHandle.width() != target.width() || _grabTexHandle.height() != target.height())
    _grabTexHandle = Picture(target.width(), target.height());
  // Set again at each Configure, because FrameCleanup erases the name.
  globalTextures[_grabTexName] = _grabTexHandle;
}
void GrabTexturePass::Execute(Camera&, Picture& target) {
  for (int y = 0; y < target.height(); ++y) std::copy_n(target.Row(y), target.width(), _grabTexHandle.Row(y));
  _grabTexHandle.Touch();
}

void GrabTextureRendererFeature::OnCreate() {
  _grabTexturePass.emplace(_renderPass, _grabTexName);
  // Takes the same event but adds one to it, 501 after 500 by default.
  _useGrabTexturePass.emplace(_renderPass, _useTexLightModes);
}
void GrabTextureRendererFeature::AddRenderPasses(PassQueue& queue) {
  queue.Enqueue(*_grabTexturePass);
  queue.Enqueue(*_useGrabTexturePass);
}
