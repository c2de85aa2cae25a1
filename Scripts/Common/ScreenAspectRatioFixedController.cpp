#include "Scripts/Common/ScreenAspectRatioFixedController.h"

#include <errno.h>
#include <unistd.h>

#include "Engine/Data/Format.h"

using namespace Engine;

COMPONENT(ScreenAspectRatioFixedController)

void ScreenAspectRatioFixedController::OnEnable() {
  _windowHandle = WinNative::GetWindowHandle(getpid());
  if (_windowHandle)
    _hookInstance = WinNative::AddHookForSizing(_windowHandle, FixedAspectRatio);
  else
    Log::Write(LogType::LOG,
               Format("WindowHandle is null <{0}>", std::string(program_invocation_short_name)));
}
void ScreenAspectRatioFixedController::OnDisable() {
  if (_hookInstance) WinNative::UnhookForSizing(std::exchange(_hookInstance, nullptr));
}
