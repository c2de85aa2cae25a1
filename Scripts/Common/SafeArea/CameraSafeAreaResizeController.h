// Lets a camera see only the safe part of the screen.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Engine.h"

class CameraSafeAreaResizeController : public Engine::Component {
 public:
  FIELDS(resizeWidth, resizeHeight)
  struct Size {
    int Width = -1, Height = -1;
    bool operator==(const Size&) const = default;
    struct Landscape;
    struct Portrait;
  };
  static Size targetResolution;
  bool resizeWidth = true, resizeHeight = true;
  // What a screen is drawn at: the target's height if it is wider than the target, else its width.
  static Size ResolutionFor(Size screen, Size target);
  void Resize();

 protected:
  void OnStart() override;
};
struct CameraSafeAreaResizeController::Size::Landscape {
  static constexpr Size HD{1280, 720}, FullHD{1920, 1080};
};
struct CameraSafeAreaResizeController::Size::Portrait {
  static constexpr Size HD{720, 1280}, FullHD{1080, 1920};
};
inline CameraSafeAreaResizeController::Size CameraSafeAreaResizeController::targetResolution =
    Size::Landscape::HD;
