#include "Scripts/Debug/SDMotionCaptureSceneManager.h"

COMPONENT(SDMotionCaptureSceneManager)
FIELDS_IN(SDMotionCaptureSceneManager, BaseSceneManager, MotionName, PlayTime, ShadowAngle, Size, Root,
          Camera, RenderTexture, RawImage)
