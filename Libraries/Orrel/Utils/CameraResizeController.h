// Keeps what a camera paints at a fixed size and proportion of a design, on a screen of any size.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Camera.h"

class CameraResizeController : public Engine::Component {  // on the camera
 public:
  HAS_FIELDS
  struct Size {
    int Width = -1, Height = -1;
    FIELDS(Width, Height)
    bool operator==(const Size&) const = default;
    static const Size Invalid;
    struct Landscape {
      static const Size HD, FullHD;
    };
    struct Portrait {
      static const Size HD, FullHD;
    };
  };
  Size targetScreenSize{1920, 1080};
  Engine::Rect targetViewportRect{0, 0, 1920, 1080};  // of the design; y goes up

  static Size targetResolution;
  static inline bool isFullScreen = true;

  void SetResolution(Size resolution, bool fullScreen);  // it is fitted in the next frame
  // Scales the resolution so that one side is that of the design and the other not shorter.
  static void AdjustResolution(Size resolution, bool fullScreen);
  // The part of the screen for that part of the design, in the middle, with bars at the longer sides.
  static void AdjustCameraViewportRect(Engine::Camera& camera, Size screenSize, Engine::Rect viewportRect);

 protected:
  void OnLateUpdate() override;

 private:
  Size screenSize;  // the last one that was fitted
};
