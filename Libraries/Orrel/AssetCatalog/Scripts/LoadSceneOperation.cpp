/*
 * Loads a scene through the world's scene list and shows the result as a tracked load like that of
 * an asset. The constructor makes the entry, hooks up the callbacks and starts Load without
 * waiting; Load ends the entry with the scene's name or with the error. Waiting and unloading both
 * work from that entry through GetAsset.
 */
#include "Libraries/Orrel/AssetCatalog/Scripts/LoadSceneOperation.h"

using namespace Engine;

template <>
struct AssetType<SceneInstance> {};

// Scenes are built by the program itself; the catalog's key names them by its last part.
static Task<> Load(std::shared_ptr<ContentAssets<SceneInstance>> entry, std::string key, SceneMode mode) {
  // The error is kept until after the try block, so End is reached once on either path, with null
  // for success.
  std::exception_ptr error;
  try {
    // "Stages/Town.unity" becomes "Town". Without a slash, rfind gives npos, and npos + 1 is 0, so
    // the whole key is used.
    std::string name = key.substr(key.rfind('/') + 1);
    name = name.substr(0, name.find('.'));
    co_await World::current->scenes.Load(name, mode);
    entry->assets.push_back({name});
  } catch (...) {
    error = std::current_exception();
  }
  entry->End(error);
}
LoadSceneOperation::LoadSceneOperation(std::string key, SceneMode mode,
                                       std::function<void(SceneInstance)> onCompleted,
                                       std::function<void(std::exception_ptr)> onError) {
  auto entry = std::make_shared<ContentAssets<SceneInstance>>();
  _handle = ContentRequest(entry);
  // Registered before Load starts, since the load may end at once. The callback holds the entry
  // weakly, so the entry does not keep itself alive through its own listener.
  _handle.OnCompleted([entry = std::weak_ptr(entry), onCompleted = std::move(onCompleted),
                       onError = std::move(onError)](std::exception_ptr failure) {
    if (failure ? bool(onError) : bool(onCompleted))
      failure ? onError(failure) : onCompleted(entry.lock()->assets[0]);
  });
  Load(entry, std::move(key), mode).Forget();
}
SceneInstance LoadSceneOperation::GetAsset() const {
  auto* all = _handle.Assets<SceneInstance>();
  return all && !all->empty() ? all->front() : SceneInstance();
}
// Takes the operation by value: the coroutine keeps its own copy while it waits, even if the
// caller's is gone.
static Task<SceneInstance> WaitFor(LoadSceneOperation op, Token token) {
  co_await op.Handle().Wait(std::move(token));
  co_return op.GetAsset();
}
Task<SceneInstance> LoadSceneOperation::AsTask(Token token) const { return WaitFor(*this, std::move(token)); }
static Task<bool> Close(SceneInstance scene, Token token) {
  auto& scenes = World::current->scenes;
  // An empty scene, or one already closed, counts as closed, so a repeated call gives true.
  if (!scene || !scenes.IsLoaded(scene.name)) co_return true;
  try {
    co_await scenes.Unload(scene.name, std::move(token));
  } catch (const std::exception&) {  // the active scene cannot go
    co_return false;
  }
  co_return true;
}
Task<bool> LoadSceneOperation::Unload(Token token) const { return Close(GetAsset(), std::move(token)); }
