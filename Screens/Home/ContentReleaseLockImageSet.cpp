/*
 * Plays the unlocking of a content: the lock is moved to the global menu's stage, an effect is put
 * in its place and the grey covers fade out. Waits and tweens run on Common's token or object, not
 * on this component, so they can outlast the screen.
 */
#include "Screens/Home/ContentReleaseLockImageSet.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

// The burst at the lock's place. Its template has all of it.
class UnlockEffect : public Component {};
COMPONENT(UnlockEffect)
REGISTER TemplateAddress(ContentReleaseLockImageSet::UnlockEffectKey, "UnlockEffect");

static constexpr float GREY_FADE_SECONDS = .8f;

Task<> ContentReleaseLockImageSet::PlayContentReleaseAnim(float duration) {
  auto hub = Common::Inst();
  auto lock = ImageLock->object(), parent = lock->parent(), stage = hub->GlobalMenu()->RootUnlockStaging();
  // Taken before the lock changes parent, and given back to both axes at the end.
  auto size = ImageLock->element()->scale.x;
  if (TextCondition) TextCondition->object()->SetActive(false);
  lock->SetParent(stage, true);
  auto blueprint = co_await OrWithout(
      AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(UnlockEffectKey, hub->token()));
  Ptr<SceneObject> effect = blueprint ? blueprint->Clone(stage) : nullptr;
  const auto corners = ImageLock->element()->WorldCorners();
  // Halfway between two opposite corners lies the lock's centre.
  if (auto place = effect ? effect->Get<Element>() : nullptr)
    place->SetWorldPosition((corners[0] + corners[2]) * .5f);
  for (auto& grey : ImageGrayoutList)
    Animate(hub.get(), int(grey->color.a), 0, GREY_FADE_SECONDS, [grey](int alpha) {
      // The cover may be destroyed during the fade, so each callback tests it.
      if (grey) grey->color.a = uint8_t(alpha);
    }).OnComplete([grey] {
      if (grey) grey->object()->SetActive(false);
    });
  lock->SetActive(false);
  co_await Seconds(duration, hub->token());
  if (effect) effect->Destroy();
  if (!lock || !parent) co_return;  // the screen has gone meanwhile
  lock->SetParent(parent, true);
  SetRootActive(false);
  ImageLock->element()->scale = {size, size};
}
