// Requests for a motion or a face, to be kept and played later.
// Offered: nothing here uses it.
#pragma once
#include <string>

struct SDAnimationRuntimeClip {
  std::string AnimationName;
  bool Loop;
  int Priority;
  bool HoldEndPose, UseDanceType;
};
struct SDFacialRuntimeClip {
  enum class Part { Up, Low };
  SDFacialRuntimeClip(Part part, std::string animationName, float mixDuration, int priority, bool force)
      : TargetPart(part),
        AnimationName(std::move(animationName)),
        MixDuration(mixDuration),
        Priority(priority),
        Force(force) {}
  SDFacialRuntimeClip(Part part, float mixDuration) : TargetPart(part), MixDuration(mixDuration) {}
  Part TargetPart;
  bool IsResetClip = false;
  std::string AnimationName;
  float MixDuration;
  int Priority = 0;
  bool Force = false;
};
