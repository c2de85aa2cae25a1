/*
 * Shows the icon and rounded amount of one item for a given time, fades them out and then destroys
 * its own object, which must not be used after Play ends.
 */
#include "Screens/Sugoroku/SugorokuSimpleItemGetUI.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

Task<> SugorokuSimpleItemGetUI::Play(int itemID, int64_t amount, float duration) {
  constexpr float FADE_TIME = .1f;
  // Invisible until the icon has loaded, so picture and amount appear together.
  _canvasGroup->alpha = 0;
  const Picture icon = co_await Common::Inst()->AssetLoader->Item.LoadNoframeIconAsync(itemID).With(token());
  _imageItem->sprite = icon;
  _imageItem->SetEnabled(bool(icon));
  _textAmount->text = Format("x{0}", VantorTextFormat::ToRoundedItemAmountText(amount));
  _canvasGroup->alpha = 1;
  co_await Seconds(duration, token());
  co_await Animate(this, 1.f, 0.f, FADE_TIME, [this](float alpha) {
    _canvasGroup->alpha = alpha;
  }).With(token());
  object()->Destroy();
}
