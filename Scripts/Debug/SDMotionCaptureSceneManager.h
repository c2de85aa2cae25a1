// The settings of a scene in which a tool from outside films one motion of a small figure into a texture.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Scripts/Common/BaseSceneManager.h"
#include "Scripts/Const/SDMotionConst.h"

class SDMotionCaptureSceneManager : public BaseSceneManager {
 public:
  HAS_FIELDS
  SDMotionConst::MotionName MotionName = SDMotionConst::MotionName::tresk_cmn_wait_XX;
  float PlayTime = 0.1f, ShadowAngle = 30;
  Engine::Vector2 Size{512, 512};
  Engine::Ptr<Engine::SceneObject> Root;  // of the figure
  Engine::Ptr<Engine::Camera> Camera;
  Engine::Picture RenderTexture;
  Engine::Ptr<Engine::RawImage> RawImage;

 protected:
  bool IsInitApp() const override { return true; }
  Engine::Task<> Init() override { co_return; }
};
