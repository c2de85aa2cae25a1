// Lies over the still of a series as it was before, and gives way to the present one in a white flash.
#pragma once
#include "Engine/Engine.h"

class MemorySeriesIconL;

class UnitMemoryDetailSeriesIconForAnime : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> CreateIcon(int seriesId, std::vector<int> beforeMemoryIdList);
  Engine::Task<> PlayAnimeFlow();

 private:
  Engine::Task<> FadeWhite(float from, float to);
  Engine::Ptr<MemorySeriesIconL> _memorySeriesIcon;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupWhite;
  float _fadeDuration = 0;
};
