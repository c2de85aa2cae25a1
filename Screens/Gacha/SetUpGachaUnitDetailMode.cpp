#include "Screens/Gacha/SetUpGachaUnitDetailMode.h"

#include "Screens/Unit/Detail/UnitDetailSceneComponents.h"
#include "Screens/Unit/Equipment/UnitExclusiveEquipmentView.h"
#include "Screens/Unit/Skill/UnitDetailSkillEntryProcess.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Screens/Unit/UnitStatusView.h"
#include "Screens/UnitPotential/UnitPotentialLevelBuffDescriptionWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;
using namespace AppConstData::Unit;

COMPONENT(SetUpGachaUnitDetailMode)

Task<> SetUpGachaUnitDetailMode::SetUp(Ptr<ScreenInstance> host, Ptr<UnitDetailSceneComponents> components,
                                       SceneParametersPtr parameters, Token) {
  UnitNavigation::ClearFrame("");
  components->HideOwnedUnitParts();
  components->BackButton()->OnlyOnClick(this, [this, host] { return Back(host, ScreenName::Gacha); });
  auto* unit = parameters->GetValue<const MstUnit*>("unit");
  if (!unit) co_return;
  const int rank = int(parameters->GetValue<Rank>("rank")), level = parameters->GetValue<int>("level");

  components->ShowInformationFromUnitId(unit->unit_id, rank, level);
  components->MaxRankAndMaxLevelView()->SetActive(true);
  components->StatusView()->ShowBaseStatus(unit->unit_id, rank, level);
  UnitDetailSkillEntryProcess(components->SkillView())
      .EntryNewUnit(*unit, rank, level, parameters->GetValue<int>("interiorSkillLevel"), 0);
  components->MaxEquipmentView()->ShowAtBest(*unit);
  components->RootUnitPotentialButton()->SetActive(Grade(unit->grade) == Grade::Grade3);
  components->UnitPotentialButton()->OnlyOnClick(this, [unit] {
    UnitPotentialLevelBuffDescriptionWindow::Create(unit->grade, unit->unit_id, UnitPotentialConst::MaxLevel);
  });
}
