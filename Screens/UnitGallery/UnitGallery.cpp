#include "Screens/UnitGallery/UnitGallery.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Screens/UnitGallery/UnitGalleryPuppet.h"
#include "Screens/UnitGallery/UnitGallerySkeleton.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

FIELDS_IN(UnitGallery, BaseLoadWaitScreen, _displayUITouchTime, _background, _btnBack, _btnHideUI,
          _btnDisplayUI, _toggleTab, _unitViewerPuppet, _unitViewerSkeleton, _objUIArray)
REGISTER ScreenTemplate<UnitGallery>(ScreenName::UnitGallery);

static constexpr int TAB_PUPPET = 0, TAB_SKELETON = 1;

Task<> UnitGallery::Init(SceneParametersPtr parameters) {
  Common::Inst()->GlobalMenu()->HideHelpButton();
  _onBack = parameters->GetValue<Action<>>("onBack");
  _btnBack->OnlyOnClick(this, [this] { Back(); });
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(parameters->GetValue<int>("unitId"));
  if (!unit) co_return;

  _background->address = UnitVisualView::BackgroundOf(unit->camp_id);
  _btnHideUI->OnlyOnClick(this, [this] { ShowUI(false); });
  _btnDisplayUI->released.Add(this, [this](const Pointer& pointer) {
    if (World::current->now[int(Clock::REAL)] - pointer.pressedAt <= _displayUITouchTime) ShowUI(true);
  });
  _toggleTab->Initialize();
  _toggleTab->OnChangeTab = [this, unit](int index) { ShowTab(index, unit->unit_id); };
  ShowTab(TAB_PUPPET, unit->unit_id);
}
void UnitGallery::ShowTab(int index, int unitId) {
  _unitViewerPuppet->object()->SetActive(index == TAB_PUPPET);
  _unitViewerSkeleton->object()->SetActive(index == TAB_SKELETON);
  if (index == TAB_PUPPET)
    _unitViewerPuppet->SetView(unitId).Forget();
  else
    _unitViewerSkeleton->SetView(unitId);
}
void UnitGallery::ShowUI(bool isShown) {
  for (auto& part : _objUIArray) part->SetActive(isShown);
  _btnDisplayUI->object()->SetActive(!isShown);
  auto title = Common::Inst()->GlobalMenu()->panelTitleView;
  if (isShown)
    title->Show({"名鑑詳細", HeaderColorMode::UNIT}, true, false);
  else
    title->Hide().Forget();
}
void UnitGallery::Back() {
  if (_btnDisplayUI->object()->active()) ShowUI(true);  // the title bar is that of the screen below, too
  const auto onBack = _onBack;
  Get<ScreenInstance>()->SceneChanger->Remove(ScreenName::UnitGallery);
  onBack();
}
