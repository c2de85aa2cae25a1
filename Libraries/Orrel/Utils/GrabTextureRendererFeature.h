// Lets things show what lies behind them: they are drawn after the rest of the picture, which they find as a
// global texture.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Passes.h"

class GrabTexturePass : public Engine::RenderPass {
 public:
  GrabTexturePass(int event, std::string name) : _grabTexName(std::move(name)) { renderPassEvent = event; }
  void Configure(const Engine::Picture& target) override;
  void Execute(Engine::Camera& camera, Engine::Picture& target) override;
  void FrameCleanup() override { Engine::globalTextures.erase(_grabTexName); }

 private:
  std::string _grabTexName;
  Engine::Picture _grabTexHandle;
};

class UseGrabTexturePass : public Engine::RenderPass {
 public:
  UseGrabTexturePass(int event, std::vector<std::string> modes) : _shaderTagIds(std::move(modes)) {
    renderPassEvent = event + 1;
  }
  void Execute(Engine::Camera& camera, Engine::Picture& target) override {
    camera.DrawModes(target, _shaderTagIds);
  }

 private:
  std::vector<std::string> _shaderTagIds;
};

class GrabTextureRendererFeature : public Engine::RendererFeature {
 public:
  HAS_FIELDS
  void AddRenderPasses(Engine::PassQueue& queue) override;

 protected:
  void OnCreate() override;

 private:
  int _renderPass = 500;
  std::string _grabTexName = "_GrabTex";
  std::vector<std::string> _useTexLightModes{"UseGrabTexture"};
  std::optional<GrabTexturePass> _grabTexturePass;
  std::optional<UseGrabTexturePass> _useGrabTexturePass;
};
