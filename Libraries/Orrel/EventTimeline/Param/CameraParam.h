// The way of a camera from a pose to another.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventParameters.h"

ENUM(CameraFocusType, NONE = 0, LEFT_2 = 3, LEFT_1 = 4, RIGHT_2 = 5, RIGHT_1 = 6, CENTER = 7,
     AREA_CENTER = 10)

struct CameraPointParam {
  // While this is false the point leaves the pose untouched, whatever the other flags say.
  bool Enabled = false;
  // A relative position or angle is added to the pose found when the event begins; otherwise it
  // replaces it.
  bool EnabledPosition = false, IsRelativePosition = false;
  Vector3Param Position{0, 2, 0};
  bool EnabledEulerAngles = false, IsRelativeEulerAngles = false;
  Vector3Param EulerAngles{3.8f, 0, 0};
  // Once a focus target is found, the angles aim at it and EulerAngles has no effect.
  bool EnabledFocus = false;
  CameraFocusType FocusType = CameraFocusType::NONE;
  Vector3Param FocusOffset{0, 2, 0};
  bool EnabledFov = false;
  float Fov = 25;
  FIELDS(Enabled, EnabledPosition, IsRelativePosition, Position, EnabledEulerAngles, IsRelativeEulerAngles,
         EulerAngles, EnabledFocus, FocusType, FocusOffset, EnabledFov, Fov)
};
struct CameraParam {
  CameraPointParam StartPoint, EndPoint;
  CurveParam EasingCurve;
  FIELDS(StartPoint, EndPoint, EasingCurve)
};
