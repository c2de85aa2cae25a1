/*
 * Loads and shows the scout's portrait and her posters. AwaitInit is to run once, before
 * SetPoster, because it only appends to `_texPosters`.
 */
#include "Screens/Gacha/Effect/GachaEffectPuppet.h"

#include "Screens/Gacha/Page/GachaPortrait.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

COMPONENT(GachaEffectPuppet)
FIELDS_IN(GachaEffectPuppet, Component, _root, _portrait, _posterRenderer, _posterExpressions)

static constexpr const char* POSTER_PATH =
    "UnitPuppet/unit_puppet_{0}/unit_puppet_{0}.4096/texture_{1:D2}.png";

Task<> GachaEffectPuppet::AwaitInit() {
  co_await OrWithout(_portrait->Show(TARGET_UNIT_ID));
  Hide();
  // A poster without a picture still takes its place in the list, so that poster 2 stays at index
  // 1, beside its expression.
  for (int posterId = 1; posterId <= std::ssize(_posterExpressions); ++posterId)
    _texPosters.push_back(
        co_await OrWithout(LoadSprite(Format(POSTER_PATH, TARGET_UNIT_ID, posterId), token())));
}
void GachaEffectPuppet::SetPoster(int posterId) {
  // Checked against the posters loaded so far, so a call during loading changes nothing.
  if (posterId < 1 || posterId > std::ssize(_texPosters)) return;
  _posterRenderer->sprite = _texPosters[posterId - 1];
  _posterRenderer->SetEnabled(bool(_posterRenderer->sprite));
  _portrait->SetExpression(_posterExpressions[posterId - 1]);
}
