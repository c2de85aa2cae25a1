/*
 * Shows a rank as a word image, with stars for what exceeds the highest word. Show sets stars and
 * alignment at once, and the word follows when its sprite has loaded.
 */
#include "Scripts/Common/Unit/UnitRarityView.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(UnitRarityView)
FIELDS_IN(UnitRarityView, Component, _root, _rarityWord, _gridLayoutGroup, _spriteStar)

static constexpr int HIGHEST_WORD = int(AppConstData::Unit::Rank::MYTH);

Task<> UnitRarityView::Show(int rank, FrameType frameType, bool isShowStar, float iconScale,
                            int interiorSkillLevel) {
  if (iconScale > 0) Get<Element>()->scale = {iconScale, iconScale};
  _root->SetActive(true);
  // Scale and visibility are set above, so they take effect even when rank and skill level are
  // unchanged.
  if (rank == _rankCache && interiorSkillLevel == _interiorSkillLevelCache) co_return;
  _rankCache = rank;
  _interiorSkillLevelCache = interiorSkillLevel;
  if (isShowStar) SetStarView(rank - HIGHEST_WORD, interiorSkillLevel);
  Align(frameType);

  // The word stays invisible during the load, so the old one is not seen beside the new stars.
  _rarityWord->color = Color::Clear();
  const Token latest = _loading.Renew(token());
  auto word =
      Common::Inst()->AssetLoader->RankWord.LoadRankWordAsync(std::min(rank, HIGHEST_WORD), frameType);
  _rarityWord->sprite = co_await word.With(latest);
  _rarityWord->color = {};
}
void UnitRarityView::SetStarView(int count, int starSpriteIndex) {
  // The clamp keeps the index in range: with 3 sprites, level 7 takes the last.
  const auto& sprite = _spriteStar.at(size_t(std::clamp(starSpriteIndex, 0, int(_spriteStar.size()) - 1)));
  for (auto& star : _gridLayoutGroup->object()->children()) {
    star->Get<Image>()->sprite = sprite;
    // Count 2 lights the first two stars; zero or less lights none.
    star->SetActive(count-- > 0);
  }
}
void UnitRarityView::Align(FrameType frameType) {
  const bool isLeft = frameType == FrameType::LEFT;
  _gridLayoutGroup->along = isLeft ? Place::START : Place::CENTRE;
  auto word = _rarityWord->element();
  word->anchorMin = word->anchorMax = word->pivot = {isLeft ? 0 : .5f, .5f};
  word->position = {};
}
