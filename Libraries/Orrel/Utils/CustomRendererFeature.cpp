/*
 * Holds a list of passes and hands them to the queue of each camera that asks. The first feature
 * enabled is the shared instance until it is disabled.
 */
#include "Libraries/Orrel/Utils/CustomRendererFeature.h"

using namespace Engine;

COMPONENT(CustomRendererFeature)

void CustomRendererFeature::OnEnable() {
  if (!_instance) _instance = this;
}
void CustomRendererFeature::OnDisable() {
  if (_instance == this) _instance = {};
}
void CustomRendererFeature::RemovePass(const std::shared_ptr<RenderPass>& pass) {
  // Removes one entry: a pass that was added twice stays once.
  if (auto it = std::ranges::find(_renderPasses, pass); it != _renderPasses.end()) _renderPasses.erase(it);
}
void CustomRendererFeature::AddRenderPasses(PassQueue& queue) {
  for (auto& pass : _renderPasses)
    if (auto* custom = dynamic_cast<CustomRenderPass*>(pass.get()))
      EnqueueCustomPass(queue, *custom);
    else
      queue.Enqueue(*pass);
}
void CustomRendererFeature::EnqueueCustomPass(PassQueue& queue, CustomRenderPass& pass) {
  if (!pass.Enabled || (pass.TargetCamera && pass.TargetCamera.get() != &queue.camera)) return;
  // Set anew for each queue, as one pass may serve several cameras.
  pass.CameraTargetID = queue.target;
  queue.Enqueue(pass);
}
