#include "Screens/BattleResult/BattleResultUnitActivityItemUI.h"

#include "Screens/Battle/UI/ShowByName.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"

using namespace Engine;

COMPONENT(BattleResultUnitActivityItemUI)
FIELDS_IN(BattleResultUnitActivityItemUI, Component, _imgIllust, _aniamtor, _tagSettingsList,
          _teamSettingsList)

Task<> BattleResultUnitActivityItemUI::Init(UnitConst::ActivityTagType activityTag, UnitConst::TeamType team,
                                            int unitId, bool isAgain) {
  _activityType = activityTag;
  if (!ShowByName(_tagSettingsList, activityTag) || !ShowByName(_teamSettingsList, team))
    co_return object()->SetActive(false);
  _imgIllust->SetEnabled(false);
  if (unitId != 0) co_await LoadUnitIllustAsync(_imgIllust, unitId, isAgain);
}
Task<> BattleResultUnitActivityItemUI::LoadUnitIllustAsync(Ptr<Image> img, int unitId, bool isAgain) {
  const UnitIllustLoader loader;
  img->sprite = co_await OrWithout(isAgain ? loader.LoadIllustAsync(unitId, _activityType, token())
                                           : loader.LoadIllustAsync(unitId, token()));
  img->SetEnabled(bool(img->sprite));
}
void BattleResultUnitActivityItemUI::Show(bool hasEffect) {
  if (object()->active()) _aniamtor->Play(hasEffect ? "SHOW" : "SHOW_QUICK");
}
