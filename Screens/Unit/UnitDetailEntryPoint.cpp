/*
 * Build puts the parts and the reinforce mode on the screen object, and Init later fetches both
 * from that same object, so Build has to run first. Init readies the picture and the title, then
 * waits for the mode's SetUp, which gets the screen, the parts and the parameters.
 */
#include "Screens/Unit/UnitDetailEntryPoint.h"

#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Unit/SampleUnitInfoView.h"
#include "Screens/Unit/SetUpUnitReinforceMode.h"
#include "Screens/Unit/UnitDetailSceneComponents.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

FIELDS_IN(UnitDetailEntryPoint, BaseLoadWaitScreen)
static const ScreenTemplate<UnitDetailEntryPoint> unitDetail(ScreenName::UnitDetail);

// The picture stays covered until the idol stands there.
Task<> UnitDetailEntryPoint::Init(SceneParametersPtr parameters) {
  auto parts = Get<UnitDetailSceneComponents>();
  Get<ScreenInstance>()->OnDisposed.Add(this, [parts] { parts->VisualView->Dispose(); });
  parts->VisualView->Construct(true, true);
  parts->SampleUnitInfoView->Construct();
  SetPanelTitleView("アイドル詳細", int(GlobalPanelTitleView::HeaderColorMode::UNIT));
  // Parameters without a sceneMode count as UnitReinforce. GachaUnitDetail ends here with an
  // exception, before any mode was set up.
  if (parameters->GetValue("sceneMode", SceneMode::UnitReinforce) != SceneMode::UnitReinforce)
    throw std::logic_error("the detail screen has no such mode");
  co_await Get<SetUpUnitReinforceMode>()->SetUp(Get<ScreenInstance>(), parts, parameters);
}
void UnitDetailEntryPoint::Build(Ptr<UnitDetailEntryPoint> screen) {
  UnitDetailSceneComponents::Build(screen->object());
  screen->object()->Add<SetUpUnitReinforceMode>();
}
