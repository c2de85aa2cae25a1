/*
 * Gives one idol a looped show in which a cut-in puppet and a portrait puppet take turns over a
 * background. Play runs its three loads together and waits for them, so the loop finds the
 * cut-in's object in _imagePuppetOrigin, or finds none and leaves the portrait up. Which half is
 * seen depends on the alphas of _canvasGroupExSkill and _portraitGroup, which Play, PlayExSkill
 * and HideAll all write.
 */
#include "Screens/PvpSurvival/View/PvpSurvivalAnimationRankA.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInClip.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/AssetCatalog/Loader/UnitOverlayCutInLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitPuppetLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitSignLoader.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

using namespace Engine;

COMPONENT(PvpSurvivalAnimationRankA)
FIELDS_IN(PvpSurvivalAnimationRankA, BasePvpSurvivalAnimation, _imgUnit, _imagePuppetOrigin, _skeletonView,
          _imgUnitSign, _imgBg, _canvasGroupExSkill, _portraitGroup, _showUnitDuration, _showUnitSignTime,
          _showUnitSignFadeDuration, _exSkillFadeOutDuration, _animationSlowNormalizedTime,
          _animationSlowSpeed, _puppetScale, _puppetAdjustHeight, _figureScale)

static constexpr float LAST_POSE = .99f;

void PvpSurvivalAnimationRankA::HideAll() {
  BasePvpSurvivalAnimation::HideAll();
  _imgUnit->Cleanup();
  _imagePuppetOrigin->Cleanup();
  // With both alphas at 0 neither half is seen until Play or PlayExSkill raises one.
  _canvasGroupExSkill->alpha = _portraitGroup->alpha = 0;
  Hide(_imgBg);
  Hide(_imgUnitSign);
}
Task<> PvpSurvivalAnimationRankA::Play(int unitId, Token shown) {
  ShowBg(_imgBg, "ScreenPrefab/PvpSurvival/Texture/arena_survival_frame_rankabg{0:D2}.png", unitId);
  // The path needs the character id, so a unit that is not in the master list gets no signature.
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId))
    ImageAttach::Load(_imgUnitSign, ImageAttach::Hide::COMPONENT,
                      UnitSignLoader::GetAssetPath(unit->character_id));
  std::vector<Task<>> loads;
  loads.push_back(LoadUnitIllustPuppet(unitId, shown));
  loads.push_back(LoadExSkill(unitId, shown));
  loads.push_back(ShowFigure(_skeletonView, unitId, _figureScale));
  co_await WhenAll(std::move(loads));
  // ShowFigure takes no token, so the showing may have been cancelled while the loads were
  // awaited.
  shown.Check();
  while (auto cutIn = _imagePuppetOrigin->TargetObject()) {
    // A cut-in without a motion returns at once; the wait for _showUnitDuration below still paces
    // the loop.
    co_await PlayExSkill(cutIn->Get<PuppetController>(), shown);
    _portraitGroup->alpha = 1;
    // Not awaited: the fade runs within the portrait's time, and the portrait is already opaque
    // when it starts.
    Animate(this, 1.f, 0.f, _exSkillFadeOutDuration,
            [this](float alpha) { _canvasGroupExSkill->alpha = alpha; })
        .SetEase(Ease::OUT_SINE)
        .SetToken(shown);
    co_await Seconds(_showUnitDuration, shown);
  }
  _portraitGroup->alpha = 1;
}
Task<> PvpSurvivalAnimationRankA::LoadUnitIllustPuppet(int unitId, Token shown) {
  auto puppet = co_await UnitPuppetLoader().LoadPuppetAsync(unitId, shown);
  ShowByHead(_imgUnit, puppet, unitId);
}
Task<> PvpSurvivalAnimationRankA::LoadExSkill(int unitId, Token shown) {
  // An exception caught here does not reach WhenAll, so the portrait and the figure are shown even
  // when the cut-in fails to load.
  try {
    auto clip = co_await UnitOverlayCutInLoader().LoadAssetAsync(unitId, shown);
    if (!clip) co_return;
    auto puppet =
        co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(clip->PuppetModel, shown);
    ShowByHead(_imagePuppetOrigin, puppet, unitId);
  } catch (const std::exception&) {  // not every idol has a cut-in
  }
}
// Tall or small, her head is at the same place.
void PvpSurvivalAnimationRankA::ShowByHead(const Ptr<PuppetImage>& image, Ptr<SceneObject> puppet,
                                           int unitId) {
  // The head is measured only after the scale is set, the offset is back at zero and the puppet is
  // shown.
  image->SetScale(_puppetScale);
  image->SetModelPositionOffset(0, 0, 0);
  image->Show(puppet, 1, unitId);
  const Vector3 head = image->CalculateHeadPos();
  if (auto model = image->TargetObject()) model->position = {head.x, head.y + _puppetAdjustHeight, 1};
}
// It slows down towards its end and holds its last pose.
Task<> PvpSurvivalAnimationRankA::PlayExSkill(Ptr<PuppetController> cutIn, Token shown) {
  auto renderer = cutIn ? cutIn->Renderer() : nullptr;
  auto motion = renderer && renderer->figure ? renderer->figure->Now(0) : nullptr;
  // Returns before an alpha is touched, so a puppet that cannot play leaves the picture as it was.
  if (!motion || !motion->motion) co_return;
  const float length = motion->motion->length;
  motion->time = 0;
  _portraitGroup->alpha = 0;
  _canvasGroupExSkill->alpha = 1;
  // The round before left the signature opaque, so it is cleared before its delayed fade.
  _imgUnitSign->color.a = 0;
  Animate(this, 0, 255, _showUnitSignFadeDuration,
          [this](int alpha) { _imgUnitSign->color.a = uint8_t(alpha); })
      .SetDelay(_showUnitSignTime)
      .SetEase(Ease::OUT_SINE)
      .SetToken(shown);
  // The last round ended with a time scale of 0.
  renderer->timeScale = 1;
  co_await Seconds(length * _animationSlowNormalizedTime, shown);
  renderer->timeScale = _animationSlowSpeed;
  // Dividing by the slow speed turns motion time into waiting time, so that speed must not be 0.
  // With the defaults a motion of 2 seconds runs 1.8 at full speed, then its next .18 take 1.2
  // seconds, and it stops at .99 of its length.
  co_await Seconds(length * (LAST_POSE - _animationSlowNormalizedTime) / _animationSlowSpeed, shown);
  renderer->timeScale = 0;
}
