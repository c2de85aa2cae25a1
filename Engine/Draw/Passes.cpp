#include "Engine/Draw/Passes.h"

#include <algorithm>

namespace Engine {
REGISTER OnReset([] { globalTextures.clear(); });
static std::vector<RendererFeature*> features;

RendererFeature::RendererFeature() { features.push_back(this); }
RendererFeature::~RendererFeature() { std::erase(features, this); }

PassQueue::PassQueue(Camera& camera, Picture& target) : camera(camera), target(target) {
  for (auto* feature : features)
    if (feature->running()) feature->AddRenderPasses(*this);
  std::ranges::stable_sort(_passes, {}, &RenderPass::renderPassEvent);
  for (auto* pass : _passes) pass->Configure(target);
}
PassQueue::~PassQueue() {
  for (auto* pass : _passes) pass->FrameCleanup();
}
void PassQueue::RunUntil(int event) {
  for (; _next < _passes.size() && _passes[_next]->renderPassEvent < event; ++_next)
    _passes[_next]->Execute(camera, target);
}
}  // namespace Engine
