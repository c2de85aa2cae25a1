/*
 * Prepares what the modes of the detail screen have in common, then hands the screen over to one
 * of them. Init sets up the visual view, the sample view and the title, reads the mode from the
 * scene parameters, and waits for that mode's SetUp to fill in the rest.
 */
#include "Screens/Unit/Detail/UnitDetailEntryPoint.h"

#include "Screens/Gacha/SetUpGachaUnitDetailMode.h"
#include "Screens/Unit/Detail/SampleUnitInfoView.h"
#include "Screens/Unit/Detail/SetUpUnitReinforceMode.h"
#include "Screens/Unit/Detail/UnitDetailSceneComponents.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

FIELDS_IN(UnitDetailEntryPoint, BaseLoadWaitScreen)
REGISTER ScreenTemplate<UnitDetailEntryPoint>(ScreenName::UnitDetail);

Task<> UnitDetailEntryPoint::Init(SceneParametersPtr parameters) {
  auto host = Get<ScreenInstance>();
  auto components = Get<UnitDetailSceneComponents>();
  // Registered before the wait below, so the visual view is already tied to the host's disposal
  // while a mode is still setting up.
  host->OnDisposed.Add(components->VisualView(), &UnitVisualView::Dispose);
  components->VisualView()->Construct(true, true);
  components->SampleUnitInfoView()->Construct();
  SetPanelTitleView("アイドル詳細", HeaderColorMode::UNIT);
  // Without a sceneMode parameter the screen opens as UnitReinforce.
  co_await ModeOf(parameters->GetValue("sceneMode", SceneMode::UnitReinforce))
      ->SetUp(host, components, parameters, token());
}
Ptr<BaseSetUpUnitDetailScene> UnitDetailEntryPoint::ModeOf(SceneMode mode) const {
  switch (mode) {
    case SceneMode::UnitReinforce:
      return Get<SetUpUnitReinforceMode>();
    case SceneMode::GachaUnitDetail:
      return Get<SetUpGachaUnitDetailMode>();
  }
  // Reached when the parameter holds a number outside the enum; it stops Init before any mode is
  // set up.
  throw std::logic_error("the detail screen has no such mode");
}
