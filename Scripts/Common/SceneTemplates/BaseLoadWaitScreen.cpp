#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"

using namespace Engine;

FIELDS_IN(BaseLoadWaitScreen, Component, _canvases)

void BaseLoadWaitScreen::OnCreate() { Common::Inst()->RefreshCameraList(); }
void BaseLoadWaitScreen::SetPanelTitleView(std::string title, HeaderColorMode color) {
  _panelTitleViewData = {std::move(title), color};
}
void BaseLoadWaitScreen::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  LoadSequence(hostScene, parameters).Forget();
}
Task<> BaseLoadWaitScreen::LoadSequence(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  std::exception_ptr error;
  try {
    co_await Init(parameters).With(token());
    OnLoaded();
  } catch (...) {
    error = std::current_exception();
  }
  // The picture is still covered: somebody has to lead the player on.
  if (error && !destroyed()) Common::Inst()->OnScreenFailed(hostScene, error);
  if (error) std::rethrow_exception(error);
  if (_panelTitleViewData)
    Common::Inst()->ShowPanelTitleView(_panelTitleViewData->first, _panelTitleViewData->second);
  co_await Common::Inst()->Fade->Reveal(token());
}
