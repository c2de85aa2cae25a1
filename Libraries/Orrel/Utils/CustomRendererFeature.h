// Passes that components add to the pictures of cameras while the program runs.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Passes.h"

class CustomRenderPass : public Engine::RenderPass {
 public:
  bool Enabled = true;
  Engine::Ptr<Engine::Camera> TargetCamera;  // none: every camera
  Engine::Picture CameraTargetID;            // what the camera paints on
};

class CustomRendererFeature : public Engine::RendererFeature {
 public:
  static Engine::Ptr<CustomRendererFeature> Instance() { return _instance; }
  void AddPass(std::shared_ptr<Engine::RenderPass> pass) { _renderPasses.push_back(std::move(pass)); }
  void RemovePass(const std::shared_ptr<Engine::RenderPass>& pass);
  template <class T>
  std::shared_ptr<T> GetPass() const {
    for (auto& pass : _renderPasses)
      if (auto found = std::dynamic_pointer_cast<T>(pass)) return found;
    return {};
  }
  void AddRenderPasses(Engine::PassQueue& queue) override;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  static void EnqueueCustomPass(Engine::PassQueue& queue, CustomRenderPass& pass);
  static inline Engine::Ptr<CustomRendererFeature> _instance;
  std::vector<std::shared_ptr<Engine::RenderPass>> _renderPasses;
};
