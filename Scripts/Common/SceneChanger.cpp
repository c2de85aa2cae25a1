#include "Scripts/Common/SceneChanger.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/TipsController.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserContentRelease.h"

using namespace Engine;

static constexpr const char* SHOT_KEY = "IsScreenShotFade";

void SceneChanger::ChangeSceneFromLocal(std::string next, float fadeTime, bool showNowLoading,
                                        bool isUnloadAssets) {
  auto hub = Common::Inst();
  _currentSceneObj->SetParam(SHOT_KEY,
                             hub->Fade->CurrentFadeType() == FadeController::FadeImageType::SCREEN_SHOT);
  auto* contentId = AppConstData::ContentRelease::SceneNameKeyContentIDValueDic.Find(next);
  if (contentId && !UserContentRelease::IsContentRelease(*contentId)) next = "Main";
  hub->ClearMissionInfo.CanDisplay = next != "Battle" && next != "Title";
  Change(std::move(next), fadeTime, showNowLoading, isUnloadAssets, _change.Renew(token())).Forget();
}
Task<> SceneChanger::Change(std::string next, float fadeTime, bool showNowLoading, bool isUnloadAssets,
                            Token token) {
  _processing = true;
  co_await Load(next, fadeTime, showNowLoading, isUnloadAssets, token);
  _processing = false;
  if (next == _currentSceneObj->SceneName) {
    _currentSceneObj->Parameters = _sceneParams;
    co_return;
  }
  _prevSceneName = _currentSceneObj->SceneName;
  _currentSceneObj = std::make_shared<SceneObject>(next, _sceneParams);
  _sceneStack.push_back(_currentSceneObj);
  Common::Inst()->RefreshCameraList();
}

void SceneChanger::ReturnPrevScene(std::string defaultSceneName, bool isFade) {
  std::string scene = std::move(defaultSceneName);
  if (!_sceneStack.empty()) {
    _sceneStack.pop_back();
    while (!_sceneStack.empty() && _sceneStack.back()->SceneName == _currentSceneObj->SceneName)
      _sceneStack.pop_back();
    Record target = std::make_shared<SceneObject>("Main", _sceneParams);
    if (!_sceneStack.empty()) {
      target = _sceneStack.back();
      _sceneStack.pop_back();
    }
    for (auto& [key, value] : target->Parameters) _sceneParams.Set(key, value);
    _currentSceneObj = target;
    _sceneStack.push_back(target);
    scene = target->SceneName;
  }
  bool isShot = _currentSceneObj->GetParam<bool>(SHOT_KEY);
  RemoveParamIfNeeded(SHOT_KEY);
  Return(std::move(scene), isShot, isFade, _change.Renew(token())).Forget();
}
Task<> SceneChanger::Return(std::string scene, bool isShot, bool isFade, Token token) {
  auto hub = Common::Inst();
  _processing = false;  // a change that was under way has been given up
  if (isShot)
    hub->Fade->SetupFadeImageType(FadeController::FadeImageType::SCREEN_SHOT).Forget();
  else
    hub->LoadingPanel->Tips()->SetNextTipsBySceneName(scene);
  co_await Load(scene, isFade ? 0.1f : 0, !isShot, true, token);
}

Task<> SceneChanger::Load(std::string next, float fadeTime, bool showNowLoading, bool isUnloadAssets,
                          Token token) {
  auto hub = Common::Inst();
  if (showNowLoading) co_await EndOfFrame(token);
  hub->LoadingPanel->Tips()->SetNextTipsBySceneName(next);
  hub->Fade->Out(fadeTime, showNowLoading, hub->Fade->IsShowTips()).Forget();
  if (fadeTime > 0) {
    co_await Seconds(fadeTime, Clock::UNSCALED, token);  // a paused battle is left, too
    co_await LoadSceneAsync(next, isUnloadAssets, token);
  } else {
    if (showNowLoading) hub->Fade->ShowNowLoadingDelay(0.2f);
    TouchGuardScope guard;
    co_await LoadSceneAsync(next, isUnloadAssets, token);
    if (showNowLoading) hub->Fade->SetNowLoadingFlag(false);
  }
  if (next == "Home") {  // the way back begins there
    _sceneStack.clear();
    _currentSceneObj = std::make_shared<SceneObject>(next);
  }
  _currentSceneName = next;
}
Task<> SceneChanger::LoadSceneAsync(std::string sceneName, bool isUnloadAssets, Token token) {
  auto catalog = Common::Inst()->AssetCatalog;
  auto sound = SoundManager::Inst();
  _nextSceneName = sceneName;
  co_await catalog->LoadScene(GetSceneAddress("EmptyForUnload")).AsTask(token);
  if (isUnloadAssets) co_await SweepAssets(token);
  sound->OnSceneChange();
  auto load = catalog->LoadScene(GetSceneAddress(sceneName));
  co_await load.AsTask(token);
  _loadSceneOperation.Dispose();
  _loadSceneOperation = load;
  sound->UnloadCacheAll();
  if (isUnloadAssets) co_await SweepAssets(token);
}
std::string SceneChanger::GetSceneAddress(const std::string& sceneName) {
  for (auto* embedded : {"AppLaunch", "Title", "Common", "EmptyForUnload"})
    if (sceneName == embedded) return sceneName;
  return sceneName + ".scene";
}
std::string SceneChanger::ConvertSceneAssetName(std::string_view srcSceneName) {
  return StringUtil::UpperCamelToSnakeCase(srcSceneName) + "_scene";
}

void SceneChanger::RemoveParamIfNeeded(std::string_view key, bool absoluteDelete) {
  _sceneParams.Remove(key);
  if (!absoluteDelete) return;
  _currentSceneObj->Parameters.Remove(key);
  for (auto& record : _sceneStack) record->Parameters.Remove(key);
}
void SceneChanger::Clean() {
  _sceneStack.clear();
  _currentSceneObj = std::make_shared<SceneObject>(_currentSceneName);
  _sceneParams = {};
}
