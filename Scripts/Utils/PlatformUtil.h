// Which platform the client reports itself as.
#pragma once
#include "Engine/Core/Enum.h"

ENUM(AppPlatformKind, EngineEditor, Exe, WebGL, Android, iOS)
struct AppPlatformType {
  static constexpr int PLATFORM_TYPE_ANDROID = 1, PLATFORM_TYPE_IOS = 2, PLATFORM_TYPE_VUVIR = 3,
                       PLATFORM_TYPE_UNKNOWN = 99;
};

struct PlatformUtil {
  static AppPlatformKind GetPlatformKind() { return AppPlatformKind::Android; }
  static int GetPlatformType() { return AppPlatformType::PLATFORM_TYPE_VUVIR; }  // travels with every request
};
