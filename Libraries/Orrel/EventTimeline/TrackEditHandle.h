// For those who edit timelines: which parameters of an operation place something in the scene.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventParameters.h"

enum class GizmoType { TRANSFORM, CAMERA, LIGHT };

struct TrackEditHandle {
  std::string RefPosID, BoneName, Position, Rotation, Scale, Direction, Anchor;  // names; empty: none
  bool SendEvent = false;
  GizmoType Gizmo = GizmoType::TRANSFORM;
  bool Parent2D = false;

  // The place of one of those names among an operation's parameters, or -1.
  static int HasParamName(const std::vector<TrackParameter>& parameters, const std::string& name) {
    auto found = std::ranges::find(parameters, name, &TrackParameter::Name);
    return name.empty() || found == parameters.end() ? -1 : int(found - parameters.begin());
  }
};
