// Further steps of the picture that a camera paints, in the order of their numbers.
#pragma once
#include <map>

#include "Engine/Draw/Camera.h"

namespace Engine {
class RenderPass {
 public:
  virtual ~RenderPass() = default;
  int renderPassEvent = 500;
  virtual void Configure([[maybe_unused]] const Picture& target) {}  // before the camera's first step
  virtual void Execute(Camera& camera, Picture& target) = 0;
  virtual void FrameCleanup() {}  // after its last one
};

class PassQueue {  // of one camera, for one frame
 public:
  static constexpr int OBJECTS = 500,
                       FINISH = 600;  // earlier ones come before what the camera sees, its last pass
  PassQueue(Camera& camera, Picture& target);
  ~PassQueue();
  void Enqueue(RenderPass& pass) { _passes.push_back(&pass); }
  bool empty() const { return _passes.empty(); }
  void RunUntil(int event);
  Camera& camera;
  Picture& target;

 private:
  std::vector<RenderPass*> _passes;
  size_t _next = 0;
};

class RendererFeature : public Component {  // while it is enabled, each camera asks it for its passes
 public:
  RendererFeature();
  ~RendererFeature() override;
  virtual void AddRenderPasses(PassQueue& queue) = 0;
};

// Pictures that passes hand to what is drawn after them.
inline std::map<std::string, Picture> globalTextures;
}  // namespace Engine
