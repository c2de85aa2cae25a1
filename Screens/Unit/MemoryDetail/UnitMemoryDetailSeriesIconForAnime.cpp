#include "Screens/Unit/MemoryDetail/UnitMemoryDetailSeriesIconForAnime.h"

#include "Scripts/Common/Icon/MemorySeriesIconL.h"

using namespace Engine;

COMPONENT(UnitMemoryDetailSeriesIconForAnime)
FIELDS_IN(UnitMemoryDetailSeriesIconForAnime, Component, _memorySeriesIcon, _canvasGroupWhite, _fadeDuration)

static constexpr double PAUSE_SECONDS = .5;

Task<> UnitMemoryDetailSeriesIconForAnime::CreateIcon(int seriesId, std::vector<int> beforeMemoryIdList) {
  return _memorySeriesIcon->InitByMemoryIdList(seriesId, std::move(beforeMemoryIdList));
}
Task<> UnitMemoryDetailSeriesIconForAnime::PlayAnimeFlow() {
  co_await Seconds(PAUSE_SECONDS, token());
  co_await FadeWhite(0, 1);
  _memorySeriesIcon->object()->SetActive(false);
  co_await FadeWhite(1, 0);
}
Task<> UnitMemoryDetailSeriesIconForAnime::FadeWhite(float from, float to) {
  return Animate(this, from, to, _fadeDuration, [this](float alpha) { _canvasGroupWhite->alpha = alpha; })
      .With(token());
}
