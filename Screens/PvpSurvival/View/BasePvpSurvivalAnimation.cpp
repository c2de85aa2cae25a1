/*
 * Plays the scene of one unit at a time and gives its parts: a background picked by the unit's
 * camp and an animated figure. ShowUnit cancels the scene that is running and starts Play with a
 * fresh token.
 */
#include "Screens/PvpSurvival/View/BasePvpSurvivalAnimation.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Const/SDMotionConst.h"

using namespace Engine;

void BasePvpSurvivalAnimation::ShowUnit(int unitId) {
  HideAll();
  Play(unitId, _showCancellation.Renew(token())).Forget();
}
void BasePvpSurvivalAnimation::HideAll() { _showCancellation.Cancel(); }
void BasePvpSurvivalAnimation::ShowBg(const Ptr<Image>& image, const char* addressFormat, int unitId) {
  // For an id that isn't in the master list the image is left as it was.
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId))
    ImageAttach::Load(image, ImageAttach::Hide::COMPONENT, Format(addressFormat, int(unit->camp_id)));
}
void BasePvpSurvivalAnimation::Hide(const Ptr<Image>& image) {
  ImageAttach::Clear(image, ImageAttach::Hide::COMPONENT);
}
Task<> BasePvpSurvivalAnimation::ShowFigure(Ptr<SimpleUiSkeletonView> figure, int unitId, float scale) {
  using namespace SDUnitMotionFileNameConst;
  const auto mode = Random::Shared().Range(0, 2) ? CommonMotionMode::HAPPY : CommonMotionMode::WAIT;
  figure->Construct({}, scale);
  // A dance type below 1 is raised to 1 for the motion's name.
  return figure->Show(unitId, GetMotionName(mode, std::max(GetDanceType(unitId), 1)));
}
