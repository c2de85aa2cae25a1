#include "Screens/Unit/Detail/OpenUnitReinforceSceneEvent.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Unit/Detail/UnitDetailEntryPoint.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

void OpenUnitReinforceSceneEvent::Set(Ptr<UnitListIcon> icon, SceneParametersPtr parameters) {
  icon->Btn()->OnlyOnClick(this, [this, icon, parameters]() -> Task<> {
    if (!icon || icon->IsEmpty() || std::exchange(_isOpening, true)) co_return;
    Finally done([this] { _isOpening = false; });
    SoundManager::Inst()->PlayButtonSE();
    co_await Open(*parameters, icon->UserUnitRefId(), icon->UserUnitRefType());
  });
}
Task<> OpenUnitReinforceSceneEvent::Open(SceneParameters parameters, int64_t userUnitRefId,
                                         int userUnitRefType) {
  auto changer = ScreenChanger::Current();
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::UnitDetail);
  parameters.SetValue("sceneMode", UnitDetailEntryPoint::SceneMode::UnitReinforce);
  parameters.SetValue("focusUserUnitRefId", userUnitRefId);
  parameters.SetValue("focusUserUnitRefType", userUnitRefType);
  changer->Execute(int(ScreenName::UnitDetail), std::move(parameters));
}
