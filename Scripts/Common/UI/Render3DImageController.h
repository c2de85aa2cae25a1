// Shows what a camera sees in a picture of the interface.
#pragma once
#include "Engine/Engine.h"

namespace Engine {
class Camera;
}

class Render3DImageController : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Camera> TargetCamera() const { return _3DCamera; }
  Engine::Ptr<Engine::RawImage> TargetImage() const { return _targetImage; }
  Engine::Picture Render3DTexture;
  void StartRendering();
  void FinishRendering();

  // The picture is as large as the screen, and smaller at a lower quality.
  static Engine::Rect GetRenderTextureRect();
  static Engine::Size GetRenderTextureResolutions();
  static float GetScreenRenderScaleRate();  // pixels of the screen for one of the picture

 protected:
  void OnStart() override;
  void OnDestroy() override { FinishRendering(); }

 private:
  Engine::Task<> AutoStart();
  Engine::Ptr<Engine::Camera> _3DCamera;
  Engine::Ptr<Engine::RawImage> _targetImage;
  bool _AutoStartRendering = true;
};
