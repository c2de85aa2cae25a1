/*
 * Shows the idol's icon on a background chosen by camp, and hides both again in HideAll.
 */
#include "Screens/PvpSurvival/View/PvpSurvivalAnimationRankC.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"

using namespace Engine;

COMPONENT(PvpSurvivalAnimationRankC)
FIELDS_IN(PvpSurvivalAnimationRankC, BasePvpSurvivalAnimation, _imgUnit, _imgBg)

void PvpSurvivalAnimationRankC::HideAll() {
  BasePvpSurvivalAnimation::HideAll();
  Hide(_imgUnit);
  Hide(_imgBg);
}
Task<> PvpSurvivalAnimationRankC::Play(int unitId, Token) {
  ShowBg(_imgBg, "ScreenPrefab/PvpSurvival/Texture/arena_survival_frame_rankcbg{0:D2}.png", unitId);
  // The icon's load is the task that Play returns; ShowBg gives nothing to wait for.
  return ImageAttach::LoadAsync(_imgUnit, ImageAttach::Hide::COMPONENT,
                                Format(UnitIllustLoader::ICON_PATH, unitId));
}
