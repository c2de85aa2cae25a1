/*
 * Keeps the open screens in order of opening, and a stack of blueprint groups from which closed
 * ones can be built again. RegisterScene adds a screen and lifts it above the others from the
 * third on. Closing one screen or all of them ends in RemoveInstance, which releases the screen
 * and reports its ID. Stacking only records blueprints; it closes nothing by itself.
 */
#include "Libraries/Orrel/SceneTemplates/Core/SceneInstanceContainer.h"

using namespace Engine;

// True for a canvas that overrides sorting or has no canvas above it; Lift shifts just these. The
// requires test lets this compile for a canvas type without overrideSorting.
static bool SortsAlone(const auto& canvas) {
  if constexpr (requires { canvas.overrideSorting; })
    if (canvas.overrideSorting) return true;
  auto parent = canvas.object()->parent();
  return !parent || !parent->template GetInParents<Canvas>();
}

static void Lift(SceneInstanceInfo& info, int shift) {
  // The total is kept so that the lift can be undone later by shifting with its negative.
  info.ShiftOrderInLayer += shift;
  for (auto& canvas : info.Scene->object()->GetAll<Canvas>(true))
    if (SortsAlone(*canvas)) canvas->sortingOrder += shift;
}

void SceneInstanceContainer::RegisterScene(int sceneID, Ptr<ScreenInstance> scene,
                                           SceneParametersPtr parameters, bool isStackTarget) {
  _aliveInstanceInfos.push_back({sceneID, scene, parameters, 0, isStackTarget});
  if (_aliveInstanceInfos.size() < 3) return;  // the first two are made to lie on each other
  int highest = 0;
  for (auto& info : _aliveInstanceInfos) highest = std::max(highest, info.ShiftOrderInLayer);
  // A new screen starts at 0, so with two unlifted screens below, the third gets 10 and the fourth
  // 20. If the third then closes, the next one gets 30, because the highest remaining lift counts.
  Lift(_aliveInstanceInfos.back(), highest + 10);
}
void SceneInstanceContainer::TakeLiftBack(Ptr<ScreenInstance> scene) {
  // Brings the screen's total back to 0, so a second call shifts nothing.
  for (auto& info : _aliveInstanceInfos)
    if (info.Scene == scene) Lift(info, -info.ShiftOrderInLayer);
}
void SceneInstanceContainer::DisposeAllInstances(bool isStackNowScene) {
  if (isStackNowScene) StackNowScene();
  // The list is emptied before the first screen is removed, so the disposal callback does not find
  // screens there that are on their way out.
  for (auto& info : std::exchange(_aliveInstanceInfos, {})) RemoveInstance(info);
}
void SceneInstanceContainer::StackNowScene() {
  if (_aliveInstanceInfos.empty()) return;
  // The group is pushed even if no open screen is a stack target; a later pop then yields an empty
  // group.
  auto& group = _stackedSceneInfos.emplace_back();
  for (auto& info : _aliveInstanceInfos)
    if (info.IsStackTarget) group.push_back(SceneInstanceToStackConvertProcess::ToRestoreableSceneInfo(info));
}
std::optional<SceneBlueprintGroup> SceneInstanceContainer::PopStackedSceneInfos() {
  if (_stackedSceneInfos.empty()) return {};
  auto group = std::move(_stackedSceneInfos.back());
  _stackedSceneInfos.pop_back();
  return group;
}
const SceneBlueprintGroup* SceneInstanceContainer::PeekStackedSceneInfos() const {
  return _stackedSceneInfos.empty() ? nullptr : &_stackedSceneInfos.back();
}
bool SceneInstanceContainer::RemoveAliveScene(int sceneID, bool isLast) {
  if (_aliveInstanceInfos.size() <= 1) return false;
  int found = -1;
  // For open IDs 4, 7, 4 and a wanted 4, this finds index 0, or index 2 with isLast, as later
  // matches then replace earlier ones.
  for (int i = 0; i < int(_aliveInstanceInfos.size()); ++i)
    if (_aliveInstanceInfos[i].SceneID == sceneID && (found < 0 || isLast)) found = i;
  if (found < 0) return false;
  // Copied because the erase below destroys the entry that RemoveInstance still needs.
  auto info = _aliveInstanceInfos[found];
  _aliveInstanceInfos.erase(_aliveInstanceInfos.begin() + found);
  RemoveInstance(info);
  return true;
}
void SceneInstanceContainer::Dispose() {
  DisposeAllInstances(false);
  EraseSceneStack();
}
void SceneInstanceContainer::RemoveInstance(const SceneInstanceInfo& info) {
  // The screen is disposed before its load is released, and its objects are destroyed after that.
  // The callback comes last, when the entry has already left the list of open screens.
  if (info.Scene) info.Scene->Dispose();
  _screenLoader.Unload(info.SceneID);
  if (info.Scene) info.Scene->DestroyObjects();
  _onSceneDisposed(info.SceneID);
}
