/*
 * Turns Euler angles in degrees into quaternions and back; the turn about z applies first, then x,
 * then y.
 */
#include "Engine/Data/Vector.h"

namespace Engine {
Quaternion FromEuler(Vector3 d) {
  float x = d.x * DEGREE / 2, y = d.y * DEGREE / 2, z = d.z * DEGREE / 2;
  return Quaternion{0, std::sin(y), 0, std::cos(y)} * Quaternion{std::sin(x), 0, 0, std::cos(x)} *
         Quaternion{0, 0, std::sin(z), std::cos(z)};
}
Vector3 ToEuler(Quaternion q) {
  Vector3 forward = Turn(q, {0, 0, 1}), right = Turn(q, {1, 0, 0}), up = Turn(q, {0, 1, 0});
  // Rounding may push the value slightly past 1, where asin would give NaN.
  float x = std::asin(std::clamp(-forward.y, -1.f, 1.f)), y, z;
  if (std::fabs(forward.y) < .99999f) {
    y = std::atan2(forward.x, forward.z);
    z = std::atan2(right.y, up.y);
  } else {  // looking straight up or down: all of the turn counts as y
    y = std::atan2(-right.z, right.x);
    z = 0;
  }
  auto whole = [](float r) {
    float v = r / DEGREE;
    // Negative angles move up by a full turn: -90 becomes 270.
    return v < 0 ? v + 360 : v;
  };
  return {whole(x), whole(y), whole(z)};
}
}  // namespace Engine
