// One load of a screen's template, and who does it.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenEnums.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

// Records the state and outcome of one template load. A loader receives it as a shared pointer and
// reports through the Notify methods, normally from Prepared over Loading to Success or Failed,
// though the order is not enforced. LoadedTemplate counts in the Success state and FailedReason in
// the Failed state.
struct LoadScreenOperation {
  LoadOperationState State = LoadOperationState::Undefined;
  Engine::Ptr<ScreenInstance> LoadedTemplate;
  std::string FailedReason;
  int SceneID = 0;

  explicit LoadScreenOperation(int sceneID) { PrepareOperation(sceneID); }
  // Also readies a used operation for another load. FailedReason is left as it was, so read it
  // only while State is Failed.
  void PrepareOperation(int sceneID) {
    LoadedTemplate = nullptr;
    SceneID = sceneID;
    State = LoadOperationState::Prepared;
  }
  void NotifyBeginLoading() { State = LoadOperationState::Loading; }
  void NotifySuccess(Engine::Ptr<ScreenInstance> loadedTemplate) {
    // The result is stored before State changes, so Success implies that the template has been
    // set.
    LoadedTemplate = loadedTemplate;
    State = LoadOperationState::Success;
  }
  void NotifyFailure(std::string reason) {
    FailedReason = std::move(reason);
    State = LoadOperationState::Failed;
  }
};

// Does the work behind a LoadScreenOperation. The task returns no value; the outcome is read from
// the operation.
class IScreenLoader {
 public:
  virtual ~IScreenLoader() = default;
  // Reports through the operation's notifications.
  virtual Engine::Task<> Load(std::shared_ptr<LoadScreenOperation> operation,
                              Engine::Token cancellationToken) = 0;
  virtual void Unload(int sceneID) = 0;  // releases what `Load` holds for it
};

struct FileLoadException : std::runtime_error {
  using runtime_error::runtime_error;
};
