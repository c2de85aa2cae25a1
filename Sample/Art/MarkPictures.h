// The signs of the interface that other pictures show, too.
#pragma once
#include "Engine/Draw/Sketch.h"

Engine::Ink JobColor(int job);
void JobSign(Engine::Sketch& p, int job, Engine::Ink c);  // round 50, 50
