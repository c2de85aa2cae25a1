// The size of the screen and the order in which its layers are drawn.
#pragma once

namespace RenderingConst {
namespace Quality {
inline constexpr int HIGH = 30, MIDDLE = 20, LOW = 10;
}
namespace Screen {
inline constexpr int WIDTH = 1920, HEIGHT = 1080, TargetHeight = 1080, TargetHeightForLowQuality = 720;
inline constexpr float TargetHeightLowAspectRatio = 2.f / 3;
}  // namespace Screen
namespace AnimationTime {
inline constexpr float FADE_IN = 0.05f, FADE_OUT = 0.05f;  // seconds
}
namespace OrderInLayer {
inline constexpr int BATTLE_EX_SD_BACK_FADE = 100, WINDOW = 2000, TUTORIAL = 5000;
}
// From back to front.
namespace SortingLayerID {
inline constexpr int Default = 0, GlobalUI = 1, AdditiveScreen = 2, CommonUI = 3, AppWindow = 4, SystemUI = 5,
                     SystemWindow = 6, TouchEffect = 7, LetterBox = 8;
}
namespace LayerMaskID {
inline constexpr int UI = 5;
}
}  // namespace RenderingConst
