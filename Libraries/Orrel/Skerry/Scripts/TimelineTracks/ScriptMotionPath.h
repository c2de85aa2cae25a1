// A path of Bézier pieces through points, each of which is passed at its own part of the way.
#pragma once
#include "Engine/Core/Fields.h"
#include "Engine/Data/Vector.h"

struct ScriptVector {  // as it is stored
  FIELDS(x, y, z)
  float x = 0, y = 0, z = 0;
  Engine::Vector2 Flat() const { return {x, y}; }
  Engine::Vector3 InSpace() const { return {x, y, z}; }
};

struct ScriptMotionPath {
  using Vector2 = Engine::Vector2;
  struct Point {
    FIELDS(Position, BackTangent, NextTangent, t)
    ScriptVector Position;
    ScriptVector BackTangent, NextTangent;  // the handles, seen from the point
    float t = 0;
  };
  static Vector2 GetPoint(const std::vector<Point>& points, float t, bool isLoop);  // off the path: (0, 0)
  static Vector2 CalcBezierPoint(const Point& p0, const Point& p1, float t);
  static float CalcDistanceBetweenPoints(const Point& p0, const Point& p1, float delta = .005f);
  // For who makes a path: gives each point the part of the whole length that lies before it.
  static void CalcDistanceInPoints(std::vector<Point>& points, bool isLoop);
};
