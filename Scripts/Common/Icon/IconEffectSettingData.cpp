#include "Scripts/Common/Icon/IconEffectSettingData.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

void IconEffectSettingData::PlayEffect(Token cancellation) {
  auto setup = SetupEffect(cancellation);
  for (auto& effect : {_effectBack, _effectFront}) {
    effect->isWanted = true;
    Show(*effect);
  }
  setup.Forget();
}
void IconEffectSettingData::Show(const Effect& effect) {
  if (!effect.isWanted || !effect.view) return;
  effect.view->object()->SetActive(true);
  effect.view->Play();
}
Task<> IconEffectSettingData::SetupEffect(Token cancellation) {
  if (!_effectBack) _effectBack = std::make_shared<Effect>(), _effectFront = std::make_shared<Effect>();
  std::vector<Task<>> loads;
  if (!_effectBack->view)
    loads.push_back(LoadEffect(_effectBack, EffectBackAddress, _effectBackParent, cancellation));
  if (!_effectFront->view)
    loads.push_back(LoadEffect(_effectFront, EffectFrontAddress, _effectFrontParent, cancellation));
  return WhenAll(std::move(loads));
}
Task<> IconEffectSettingData::LoadEffect(std::shared_ptr<Effect> effect, std::string address,
                                         Ptr<SceneObject> parent, Token cancellation) {
  if (address.empty() || !parent || effect->isLoading || !AssetCatalogManager::Inst()) co_return;
  struct Loading {
    Effect& effect;
    Loading(Effect& e) : effect(e) { effect.isLoading = true; }
    ~Loading() { effect.isLoading = false; }
  } loading(*effect);
  auto load = AssetCatalogManager::Inst()->LoadAsset<Ptr<SceneObject>>(address);
  Finally release([&] { load.Dispose(); });  // the copy is all that is needed
  Ptr<SceneObject> view;
  try {
    auto found = co_await load.AsTask(cancellation);
    if (found && parent) view = found->Clone(parent);
  } catch (const std::exception&) {  // an icon without its effect is whole enough
  }
  if (!view) co_return;
  view->GetOrAdd<Element>()->Fill();
  view->SetActive(false);
  effect->view = view->GetInChildren<UIParticle>(true);
  if (effect->view) effect->view->PlayOnAwake = false;
  Show(*effect);
}
void IconEffectSettingData::StopEffect() {
  for (auto& effect : {_effectBack, _effectFront}) {
    if (!effect) continue;
    effect->isWanted = false;
    if (!effect->view) continue;
    effect->view->Stop();
    effect->view->object()->SetActive(false);
  }
}
void IconEffectSettingData::DisposeEffect() {
  for (auto& effect : {_effectBack, _effectFront})
    if (effect && effect->view) effect->view->object()->Destroy();
}
