#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"

#include "Scripts/Common/AppSceneConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenLoader.h"
#include "Scripts/Common/UserData/UserContentRelease.h"

using namespace Engine;

FIELDS_IN(ScreenHostBase, Component, _defaultScene)
COMPONENT(MainSceneHost)

static std::pair<int, LoadSceneMode> HomeWhenLocked(int screenId, LoadSceneMode mode) {
  auto* contentId = AppConstData::ContentRelease::ScreenNameKeyContentIDValueDic.Find(ScreenName(screenId));
  if (contentId && !UserContentRelease::IsContentRelease(*contentId))
    return {int(ScreenName::Home), LoadSceneMode::Single};
  return {screenId, mode};
}

void ScreenHostBase::Construct(std::string firstSceneKey, SceneParametersPtr initialParameter) {
  auto hub = Common::Inst();
  SetSceneChanger(std::make_unique<ScreenChanger>(
      std::make_unique<ScreenLoader>(hub->AssetCatalog,
                                     std::make_unique<ScreenNameToPathConverter::ToAssetCatalogPath>()),
      object()));
  _sceneChanger->ExecuteTargetSceneFilterFunc = HomeWhenLocked;
  _sceneChanger->OnChangeSceneEnd.Add(hub, [hub](int, SceneChangeType) { hub->RefreshCameraList(); });
  auto first = _defaultScene;
  if (!firstSceneKey.empty()) {
    first = hub->SceneChanger->GetParam(firstSceneKey, _defaultScene);
    hub->SceneChanger->RemoveParamIfNeeded(firstSceneKey);
  }
  LoadFirstScene(first, initialParameter, token()).Forget();
}
Task<> ScreenHostBase::LoadFirstScene(ScreenName firstScene, SceneParametersPtr initialParameter,
                                      Token token) {
  Common::Inst()->Fade->Out(0.1f, false, true).Forget();
  auto operation = _sceneChanger->Execute(
      firstScene, initialParameter ? *initialParameter : SceneParameters(), LoadSceneMode::Single);
  operation->Open();
  co_await operation->AwaitInstantiateFinished(token);
}

void MainSceneHost::OnCreate() {
  auto changer = Common::Inst()->SceneChanger;
  auto parameters = changer->GetParam<SceneParametersPtr>(FirstSceneParamsKey);
  changer->RemoveParamIfNeeded(FirstSceneParamsKey);
  Construct(FirstSceneKey, parameters);
}
