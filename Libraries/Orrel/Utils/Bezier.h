// Curves of any degree over points and over rotations.
#pragma once
#include <vector>

#include "Engine/Data/Vector.h"

class Vector3Bezier {
 public:
  explicit Vector3Bezier(const std::vector<Engine::Vector3>& points) : _points(points) {}
  Engine::Vector3 Evaluate(float t) const;

 private:
  const std::vector<Engine::Vector3>& _points;  // the creator's own list
};
class QuaternionBezier {
 public:
  explicit QuaternionBezier(const std::vector<Engine::Quaternion>& rotations) : _rotations(rotations) {}
  Engine::Quaternion Evaluate(float t) const;

 private:
  const std::vector<Engine::Quaternion>& _rotations;
};
