#include "Screens/Unit/UnitListVisualView.h"

#include "Engine/Data/Random.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Puppet/PuppetImage.h"

using namespace Engine;

void UnitListVisualView::Construct(bool, bool) {
  HidePuppet();
  _showCancellation.Renew(token());
}
void UnitListVisualView::HidePuppet() { _puppet_unit->object()->SetActive(false); }
static Task<Ptr<SceneObject>> TryLoadPuppet(int unitId, Token token) {  // the others come without her, too
  return OrWithout(Common::Inst()->AssetLoader->UnitPuppet.LoadPuppetAsync(unitId, std::move(token)));
}
Task<> UnitListVisualView::LoadUnitView(int unitId, BeforeRender onBeforeRender) {
  if (unitId < 1) co_return;
  _showCancellation.Renew(token());  // whoever was still on her way must not join
  _puppet_unit->Cleanup();
  if (onBeforeRender) _puppet_unit->OnShowRenderBefore.Add(this, std::move(onBeforeRender));
  auto puppet = co_await TryLoadPuppet(unitId, _showCancellation.token());
  _puppet_unit->object()->SetActive(true);
  _puppet_unit->Show(puppet, 1, unitId);
}
Task<> UnitListVisualView::AddLoadUnitView(int unitId, Vector3 offset) {
  if (unitId < 1) co_return;
  auto puppet = co_await TryLoadPuppet(unitId, _showCancellation.token());
  _puppet_unit->object()->SetActive(true);
  _puppet_unit->AddUnit(puppet, offset, Random::Shared().Unit(), unitId);
}
