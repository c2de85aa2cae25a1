#include "Scripts/Common/UI/Render3DImageController.h"

#include "Engine/Draw/Camera.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/RenderingConst.h"

using namespace Engine;

COMPONENT(Render3DImageController)
FIELDS_IN(Render3DImageController, Component, _3DCamera, _targetImage, _AutoStartRendering)

Rect Render3DImageController::GetRenderTextureRect() {
  using namespace RenderingConst;
  auto* settings = Common::HasInstance() ? Common::Inst()->AppData() : nullptr;
  int height = settings && settings->ImageQuality <= Quality::MIDDLE ? Screen::TargetHeightForLowQuality
                                                                     : Screen::TargetHeight;
  return {0, 0, std::floor(Interface::WIDTH * (float(height) / Interface::HEIGHT)), float(height)};
}
Engine::Size Render3DImageController::GetRenderTextureResolutions() {
  auto rect = GetRenderTextureRect();
  return {rect.w, rect.h};
}
float Render3DImageController::GetScreenRenderScaleRate() {
  return Interface::WIDTH / GetRenderTextureRect().w;
}

void Render3DImageController::OnStart() { AutoStart().Forget(); }
Task<> Render3DImageController::AutoStart() {
  co_await Common::CheckLaunched(token());
  while (!Common::Inst()->TitleInitialized) co_await NextFrame(token());
  if (!_AutoStartRendering) co_return;
  StartRendering();
  if (_3DCamera) _3DCamera->SetEnabled(true);
}
void Render3DImageController::StartRendering() {
  auto size = GetRenderTextureResolutions();
  Render3DTexture = Picture(int(size.w), int(size.h));
  if (_3DCamera) _3DCamera->targetTexture = Render3DTexture;
  if (_targetImage) _targetImage->texture = Render3DTexture;
}
void Render3DImageController::FinishRendering() {
  if (!Render3DTexture) return;
  if (_3DCamera) _3DCamera->targetTexture = {};
  if (_targetImage) _targetImage->texture = {};
  Render3DTexture = {};
}
