// What near and far fans are drawn with.
#pragma once
#include "Engine/Draw/Camera.h"

namespace FanLook {
constexpr float BEATS_PER_SECOND = 3;  // 180 a minute, where the time scale is 1
bool IsLit(const Engine::Tint& penlight);
}  // namespace FanLook
