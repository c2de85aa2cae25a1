// Which platform the client reports itself as.
#pragma once
#include "Scripts/Common/Environment.h"

ENUM(AppPlatformKind, EngineEditor, Exe, ExeIsAdult, WebGL, WebGLIsAdult, AndroidIsAdult, Android, iOS)
struct AppPlatformType {
  static constexpr int PLATFORM_TYPE_ANDROID = 1, PLATFORM_TYPE_IOS = 2, PLATFORM_TYPE_VUVIR = 3,
                       PLATFORM_TYPE_UNKNOWN = 99;
};

struct PlatformUtil {
  static AppPlatformKind GetPlatformKind() {
    return Environment::IsAdult ? AppPlatformKind::AndroidIsAdult : AppPlatformKind::Android;
  }
  static int GetPlatformType() { return AppPlatformType::PLATFORM_TYPE_VUVIR; }  // travels with every request
};
