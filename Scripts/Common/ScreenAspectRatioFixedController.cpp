#include "Scripts/Common/ScreenAspectRatioFixedController.h"

#include <unistd.h>

using namespace Engine;

COMPONENT(ScreenAspectRatioFixedController)

void ScreenAspectRatioFixedController::OnEnable() {
  _windowHandle = WinNative::GetWindowHandle(getpid());
  if (_windowHandle)
    _hookInstance = WinNative::AddHookForSizing(_windowHandle, FixedAspectRatio);
  else
    Log::Write(LogType::LOG, "WindowHandle is null");
}
void ScreenAspectRatioFixedController::OnDisable() {
  if (_hookInstance) WinNative::UnhookForSizing(std::exchange(_hookInstance, nullptr));
}
