// A spark that flies from where something was won to what counts it, on a bow of its own.
#pragma once
#include "Engine/Engine.h"

struct SparkFlight {
  Engine::Vector2 from, to;  // in the world of the interface
  int sortingLayer = 0, sortingOrder = 0;
  int place = 0;     // in its swarm: each starts a little after the one before
  float rest = .5f;  // how long it takes to go out at the goal

  Engine::Tween Start(Engine::Token token) const;  // the spark goes when it has ended, or with the token
};
