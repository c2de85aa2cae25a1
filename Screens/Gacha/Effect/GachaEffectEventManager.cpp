/*
 * Prepares the opening of a draw and reacts to calls from its animation. AsyncAwake picks an idol
 * from the results, loads her picture and then the puppet; it should be awaited before an effect
 * is played, as the posters are not there earlier. While the effect runs, the animation reaches
 * OnAnimationCall by name.
 */
#include "Screens/Gacha/Effect/GachaEffectEventManager.h"

#include "Screens/Gacha/Effect/GachaEffectPuppet.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Unit/UtilRankUp.h"

using namespace Engine;
using Rank = AppConstData::Unit::Rank;

COMPONENT(GachaEffectEventManager)
FIELDS_IN(GachaEffectEventManager, Component, _puppet, _mainAnimator, _srMainIdol, _objPresent)

static constexpr int STAGE_LAYER = 1;  // what all variants have in common

// The idol and her rank; nobody for an item that is no crystal.
static std::pair<int, int> IdolOf(const UserGachaResult& result) {
  if (result.gift_type == int(GiftData::GiftType::UNIT)) return {result.gift_id, result.detail_id_1};
  if (result.gift_type != int(GiftData::GiftType::ITEM) || !UtilRankUp::IsUnitRankUpItem(result.gift_id))
    return {};
  return {UtilRankUp::ItemUnitId(result.gift_id), UtilRankUp::ItemUnitRank(result.gift_id)};
}

int GachaEffectEventManager::GetHighlightUnitId(const std::vector<UserGachaResult>& results) {
  // The second round runs only if the first found nobody, so one ELITE idol among nine RARE ones
  // is certain to be chosen. An idol drawn twice is in the pool twice and has double the chance.
  for (Rank lowest : {Rank::ELITE, Rank::RARE}) {
    std::vector<int> pool;
    for (auto& result : results)
      if (auto [unitId, rank] = IdolOf(result); unitId && rank >= int(lowest)) pool.push_back(unitId);
    if (!pool.empty()) return pool[Random::Shared().Range(0, int(pool.size()))];
  }
  return 0;
}
Task<> GachaEffectEventManager::AsyncAwake(std::vector<UserGachaResult> results) {
  const int unitId = GetHighlightUnitId(results);
  Picture idol;
  if (unitId)
    idol = co_await OrWithout(Common::Inst()->AssetLoader->UnitIllust.LoadIllustAsync(unitId, token()));
  // An empty picture, be it for want of an idol or of her illustration, brings up the present
  // instead.
  _srMainIdol->sprite = idol;
  _srMainIdol->object()->SetActive(bool(idol));
  _objPresent->SetActive(!idol);
  co_await _puppet->AwaitInit();
}
bool GachaEffectEventManager::IsPlayingMainEffect() const {
  // During a transition the state being left may have run out already, so the one being entered
  // decides.
  return (_mainAnimator->InTransition() ? _mainAnimator->Next() : _mainAnimator->Current()).normalized < 1;
}
void GachaEffectEventManager::OnProcessMainAnimator() {
  _mainAnimator->SetTrigger(ANIMATOR_TRIGGER_NAME_ON_CLICK);
  // A step of no length lets the animator take up the trigger now and not at its next update.
  _mainAnimator->Step(0);
}
void GachaEffectEventManager::HidePuppet() { _puppet->Hide(); }
void GachaEffectEventManager::OnAnimationCall(std::string_view name, const Value& argument) {
  if (name == "Stage") _mainAnimator->Play(argument.ToText(), STAGE_LAYER);
  if (name == "ShowPuppet") _puppet->Show();
  if (name == "HidePuppet") _puppet->Hide();
  if (name == "SetPoster") _puppet->SetPoster(argument.To<int>());
}
