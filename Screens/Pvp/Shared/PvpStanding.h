// How the results of all leagues show that a figure has moved.
#pragma once
#include "Engine/Engine.h"

namespace PvpStanding {
// -1: worse, 0: the same, 1: better. No rank, any below 1, is worse than every rank.
int CompareRanks(int before, int after);
// A label that stays the same keeps its colour.
void ColorChange(const Engine::Ptr<Engine::Label>& label, int64_t gain);
// The number with its unit, or the words for having none.
void ShowRank(const Engine::Ptr<Engine::Label>& value, const Engine::Ptr<Engine::SceneObject>& unit, int rank,
              const char* none = "ランク外");
}  // namespace PvpStanding
