#include "Screens/Unit/RankUp/UnitRankUpLogoEffect.h"

#include "Scripts/Common/UI/UIParticle.h"
#include "Scripts/Common/Unit/UnitRarityView.h"

using namespace Engine;

COMPONENT(UnitRankUpLogoEffect)
FIELDS_IN(UnitRankUpLogoEffect, Component, _word, _particleSystem, _imgAdd, _oneColors, _twoColors,
          _burstScale, _burstSeconds)

static constexpr uint8_t GLOW_ALPHA = 171;

Task<> UnitRankUpLogoEffect::Init(int rank) {
  const auto entry = size_t(std::clamp(rank, 1, int(_oneColors.size())) - 1);
  _particleSystem->From = _oneColors[entry];
  _particleSystem->To = _twoColors.at(entry);
  _imgAdd->color = _twoColors[entry].Alpha(GLOW_ALPHA);
  Animate(this, _burstScale, 1.f, _burstSeconds, [this](float scale) {
    Get<Element>()->scale = {scale, scale};
  }).SetEase(Ease::OUT_BACK);
  co_await _word->Show(rank, UnitRarityView::FrameType::CENTER);
}
