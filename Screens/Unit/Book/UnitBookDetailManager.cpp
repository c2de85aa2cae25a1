#include "Screens/Unit/Book/UnitBookDetailManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Unit/Detail/SwitchUnitControlViewByUnitId.h"
#include "Screens/Unit/Equipment/UnitExclusiveEquipmentView.h"
#include "Screens/Unit/Skill/UnitDetailSkillEntryProcess.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Screens/Unit/UnitProfileView.h"
#include "Screens/Unit/UnitStatusView.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Screens/UnitPotential/UnitPotentialLevelBuffDescriptionWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Unit/UnitRarityView.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;
using namespace AppConstData::Unit;

FIELDS_IN(UnitBookDetailManager, BaseLoadWaitScreen, _background, _switchUnitControlView, _unitVisualView,
          _unitProfileView, _unitRarityView, _unitStatusView, _unitSkillView, _exclusiveEquipmentView,
          _textDescription, _btnBack, _btnPotential, _btnTheater, _btnGallery, _objTheaterLock,
          _objTheaterBadge)
REGISTER ScreenTemplate<UnitBookDetailManager>(ScreenName::UnitBookDetail);

Task<> UnitBookDetailManager::Init(SceneParametersPtr parameters) {
  _parameters = parameters;
  SetFrame();
  SetPanelTitleView("名鑑詳細", HeaderColorMode::UNIT);
  _btnBack->OnlyOnClick(
      this, [] { return UnitNavigation::ReturnToUnitScreen(UnitSceneContentVariety::UnitTrust); });
  const int unitId = parameters->GetValue<int>("unitId");
  _unitVisualView->Construct(true, false);
  _switchUnitControlView->Construct(parameters->GetValue<std::vector<int>>("unitIdList"), unitId,
                                    {this, &UnitBookDetailManager::SetUI});
  co_return SetUI(unitId);
}
void UnitBookDetailManager::SetFrame() { UnitNavigation::ClearFrame("UnitBook"); }

void UnitBookDetailManager::SetUI(int unitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (!unit) return;
  _parameters->SetValue("unitId", unitId);  // whoever comes back finds the same page
  SetUnitView(*unit);
  SetButton(*unit);
}
void UnitBookDetailManager::SetUnitView(const MstUnit& unit) {
  const Rank best = MaxRank_Grade.GetOrDefault(unit.grade, Rank::NONE);
  const int rank = int(best), level = MaxLevel_RankDict.GetOrDefault(best, 1);
  _background->address = UnitVisualView::BackgroundOf(unit.camp_id);
  _unitVisualView->Show(unit.unit_id);
  _unitProfileView->Show(unit, rank, level);
  _unitRarityView->ShowWord(rank);
  _unitStatusView->ShowBaseStatus(unit.unit_id, rank, level);
  UnitDetailSkillEntryProcess(_unitSkillView)
      .EntryNewUnit(unit, rank, level, MstUnitPotential::GetMaxSkillLevel(unit.unit_id), 0);
  _exclusiveEquipmentView->ShowAtBest(unit);
  if (Grade(unit.grade) < Grade::Grade3) _exclusiveEquipmentView->object()->SetActive(false);
  _textDescription->text = unit.description;
}
void UnitBookDetailManager::SetButton(const MstUnit& unit) {
  const bool isTheaterOpen =
      ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_THEATER_ROOM);
  _objTheaterLock->SetActive(!isTheaterOpen);
  _objTheaterBadge->SetActive(isTheaterOpen && UnitBadgeUtil::CanTrustLevelUp(unit.character_id));
  _btnTheater->OnlyOnClick(this,
                           [&unit] { return UnitNavigation::GotoEpisodes(unit.character_id, unit.unit_id); });
  _btnPotential->OnlyOnClick(this, [&unit] {
    UnitPotentialLevelBuffDescriptionWindow::Create(unit.grade, unit.unit_id, UnitPotentialConst::MaxLevel);
  });
  _btnGallery->OnlyOnClick(this, [this, &unit] { OpenGallery(unit.unit_id); });
}
// The gallery covers the whole page, whose portrait need not be drawn meanwhile.
void UnitBookDetailManager::OpenGallery(int unitId) {
  SceneParameters parameters{{"unitId", unitId}};
  parameters.SetValue("onBack", Action<>(this, [this] {
                        SetFrame();
                        _unitVisualView->object()->SetActive(true);
                      }));
  _unitVisualView->object()->SetActive(false);
  Get<ScreenInstance>()->SceneChanger->Add(ScreenName::UnitGallery, std::move(parameters));
}
