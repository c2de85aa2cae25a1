#include "Screens/Unit/Detail/OpenUnitReinforceSceneEvent.h"

#include "Screens/Unit/Detail/UnitDetailEntryPoint.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AwaitedClick.h"

using namespace Engine;

void OpenUnitReinforceSceneEvent::Set(Ptr<UnitListIcon> icon, SceneParametersPtr parameters) {
  OnAwaitedClick(icon->Btn(), this, [icon, parameters]() -> Task<> {
    if (!icon || !icon->UnitId()) co_return;
    SoundManager::Inst()->PlayButtonSE();
    co_await Open(*parameters, icon->UserUnitRefId(), icon->UserUnitRefType());
  });
}
Task<> OpenUnitReinforceSceneEvent::Open(SceneParameters parameters, int64_t userUnitRefId,
                                         int userUnitRefType) {
  parameters.SetValue("sceneMode", UnitDetailEntryPoint::SceneMode::UnitReinforce);
  parameters.SetValue("focusUserUnitRefId", userUnitRefId);
  parameters.SetValue("focusUserUnitRefType", userUnitRefType);
  return ScreenFlows::Open(ScreenName::UnitDetail, std::move(parameters));
}
