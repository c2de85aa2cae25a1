/*
 * Puts a still illustration and the idol's small figure on a background chosen by camp. Play
 * returns the figure's task alone, so its end says nothing about whether the illustration has
 * loaded.
 */
#include "Screens/PvpSurvival/View/PvpSurvivalAnimationRankB.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

using namespace Engine;

COMPONENT(PvpSurvivalAnimationRankB)
FIELDS_IN(PvpSurvivalAnimationRankB, BasePvpSurvivalAnimation, _imgUnit, _imgBg, _skeletonView, _modelScale)

void PvpSurvivalAnimationRankB::HideAll() {
  BasePvpSurvivalAnimation::HideAll();
  Hide(_imgUnit);
  Hide(_imgBg);
  _skeletonView->object()->SetActive(false);
}
Task<> PvpSurvivalAnimationRankB::Play(int unitId, Token) {
  ShowBg(_imgBg, "ScreenPrefab/PvpSurvival/Texture/arena_survival_frame_rankbbg{0:D2}.png", unitId);
  ImageAttach::Load(_imgUnit, ImageAttach::Hide::COMPONENT, Format(UnitIllustLoader::ILLUST_PATH, unitId));
  // HideAll switches this object off, so it is switched on again before ShowFigure uses it.
  _skeletonView->object()->SetActive(true);
  return ShowFigure(_skeletonView, unitId, _modelScale);
}
