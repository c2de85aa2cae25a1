/*
 * Loads a screen's template, clones it under the parent object, registers it with the container
 * and hands its parts their parameters. The public calls that open screens make an operation and
 * start a flow without waiting for it. Inside Change, which raises the events, counts the changes
 * under way and passes errors on, a flow loads first, waits for leave to open and only then
 * touches the open screens. Nothing queues the flows, so they can overlap and meet in the shared
 * container and its stack.
 */
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"

using namespace Engine;

ScreenChanger::ChangeEvent ScreenChanger::OnChangeGlobalSceneBefore, ScreenChanger::OnChangeGlobalSceneBegun,
    ScreenChanger::OnChangeGlobalSceneEnd;
Event<int, std::exception_ptr> ScreenChanger::OnChangeGlobalSceneFailed;
PtrList<ScreenChanger::ScreenFinder> ScreenChanger::_finders;

ScreenChanger::ScreenFinder::ScreenFinder() { _finders.Add(this); }

// The container's initializer dereferences the loader, so _screenLoader must stay declared before
// _container in the class.
ScreenChanger::ScreenChanger(std::unique_ptr<IScreenLoader> screenLoader, Ptr<SceneObject> parent)
    : _screenLoader(std::move(screenLoader)),
      _container(*_screenLoader, [this](int sceneID) { TellDisposed(sceneID); }),
      _parentTransform(parent) {}
ScreenChanger::~ScreenChanger() = default;

// The first finder on an active object decides, even when its SceneChanger() gives none.
Ptr<ScreenChanger> ScreenChanger::Current() {
  for (auto& finder : _finders)
    if (finder->object()->activeInTree()) return finder->SceneChanger();
  return {};
}
const SceneInstanceInfo* ScreenChanger::CurrentTopScene() const {
  return AliveSceneInstances().empty() ? nullptr : &AliveSceneInstances().front();
}
int ScreenChanger::GetPeekSceneId() const {
  auto* group = _container.PeekStackedSceneInfos();
  return group && !group->empty() ? group->back().SceneID : -1;
}
static void WriteAll(const SceneParameters& from, SceneParameters& to) {
  for (auto& [key, value] : from.Parameters()) to.SetValue(key, value);
}
// Reaches the first open screen of that number, if there is one. Construct isn't run again, so a
// part that copied a value there won't notice.
void ScreenChanger::SetAliveSceneParam(ScreenId sceneId, const SceneParameters& addParameters) {
  for (auto& info : AliveSceneInstances())
    if (info.SceneID == sceneId) return WriteAll(addParameters, *info.Parameters);
}
void ScreenChanger::Remove(ScreenId sceneID, bool isLast) { _container.RemoveAliveScene(sceneID, isLast); }
// OnSceneDisposed is cleared last, as the container can still report screens through TellDisposed
// while it is disposed.
void ScreenChanger::Dispose() {
  OnChangeSceneBegun.Clear();
  OnChangeSceneEnd.Clear();
  _container.Dispose();
  OnSceneDisposed.Clear();
}
// Tells each screen at once but starts one sampler a frame: with 2, 3 and 4 disposed together, 2
// starts it, the others overwrite the value, and the next frame tells 4. The test is whether a
// value is held, so screen 0 counts too.
void ScreenChanger::TellDisposed(int sceneID) {
  OnSceneDisposed(sceneID);
  if (!std::exchange(_disposedInFrame, sceneID)) SampleDisposed().Forget();
}
Task<> ScreenChanger::SampleDisposed() {
  co_await NextFrame();
  // The value is emptied before the event goes out, so a listener that disposes a screen starts a
  // new sample.
  OnAnySceneDisposedInFrame(*std::exchange(_disposedInFrame, {}));
}

// ---------------------------------------------------------------- the changes
ScreenChanger::Operation ScreenChanger::Execute(ScreenId sceneID, SceneParameters parameters,
                                                LoadSceneMode loadSceneMode, bool autoInstantiate,
                                                Token cancellationToken) {
  int id = sceneID;
  // The filter comes first, so events, loading and stacking see just the number and mode it
  // returns.
  if (ExecuteTargetSceneFilterFunc)
    std::tie(id, loadSceneMode) = ExecuteTargetSceneFilterFunc(id, loadSceneMode);
  auto operation = std::make_shared<ChangeScreenInstanceOperation>();
  // The flow starts within this call: the begun events are out before the caller has the
  // operation.
  ExecuteSceneFlow(id, std::make_shared<SceneParameters>(std::move(parameters)), operation, loadSceneMode,
                   autoInstantiate, cancellationToken)
      .Forget();
  return operation;
}
ScreenChanger::Operation ScreenChanger::Add(ScreenId sceneID, SceneParameters parameters,
                                            bool autoInstantiate, bool isStackTarget,
                                            Token cancellationToken) {
  auto operation = std::make_shared<ChangeScreenInstanceOperation>();
  AddSceneFlow(sceneID, std::move(parameters), operation, autoInstantiate, isStackTarget, cancellationToken)
      .Forget();
  return operation;
}
ScreenChanger::Operation ScreenChanger::BackToStackedScene(ScreenId fallbackSceneID,
                                                           SceneParameters addParameters,
                                                           bool autoInstantiate, Token cancellationToken) {
  auto operation = std::make_shared<ChangeScreenInstanceOperation>();
  // Popped at once, not when the loads are done, so a second call meanwhile gets the group below.
  // The fallback gets an empty bag, and neither addParameters nor the filter of Execute applies to
  // it.
  auto group = _container.PopStackedSceneInfos();
  if (group && !group->empty())
    RestoreSceneFlow(std::move(*group), std::move(addParameters), operation, autoInstantiate,
                     cancellationToken)
        .Forget();
  else
    ExecuteSceneFlow(fallbackSceneID, std::make_shared<SceneParameters>(), operation, LoadSceneMode::Single,
                     autoInstantiate, cancellationToken)
        .Forget();
  return operation;
}

// `flow` is taken by value because a lambda coroutine reads its captures from the closure, which
// has to live in this frame until the flow ends.
Task<> ScreenChanger::Change(int sceneID, SceneChangeType type, Operation operation,
                             std::function<Task<Ptr<ScreenInstance>>()> flow) {
  struct GiveUp {  // also when this flow is freed with its changer: who awaits the change is released
    Operation operation;
    ~GiveUp() { operation->NotifyGivenUp(); }
  } giveUp{operation};

  // The global before event precedes the begun ones for Execute, follows them for Add and isn't
  // raised for Restore.
  if (type == SceneChangeType::Execute) OnChangeGlobalSceneBefore(sceneID, type);
  // A count, as changes can overlap. It rises before the begun events and falls before the end or
  // failed ones, whose listeners no longer find their own change in it.
  ++_changes;
  OnChangeSceneBegun(sceneID, type);
  OnChangeGlobalSceneBegun(sceneID, type);
  if (type == SceneChangeType::Add) OnChangeGlobalSceneBefore(sceneID, type);
  std::exception_ptr error;
  try {
    auto instance = co_await flow();
    operation->NotifyFinishInstantiate(instance);
  } catch (...) {
    error = std::current_exception();
  }
  --_changes;
  if (error) {
    OnChangeGlobalSceneFailed(sceneID, error);
    std::rethrow_exception(error);
  }
  OnChangeSceneEnd(sceneID, type);
  OnChangeGlobalSceneEnd(sceneID, type);
}

// The flows call this before they dispose anything, so with autoInstantiate off the old screens
// stay open until the operation is asked to open.
static Task<> AwaitOpen(ScreenChanger::Operation operation, bool autoInstantiate, Token token) {
  operation->NotifyFinishLoad();
  if (!autoInstantiate) co_await Until([operation] { return operation->IsOpenRequested(); }, token);
}
// A failed or cancelled load throws before the dispose and leaves the open screens alone. Stack
// puts them on the stack, Single empties it, Keep does neither: with 2 and 3 open over a stacked
// 1, Keep leaves 1 as the way back.
Task<> ScreenChanger::ExecuteSceneFlow(int sceneID, SceneParametersPtr parameters, Operation operation,
                                       LoadSceneMode mode, bool autoInstantiate, Token token) {
  co_await Change(sceneID, SceneChangeType::Execute, operation, [=, this]() -> Task<Instance> {
    auto blueprint = co_await LoadScene(sceneID, token);
    co_await AwaitOpen(operation, autoInstantiate, token);
    _container.DisposeAllInstances(mode == LoadSceneMode::Stack);
    if (mode == LoadSceneMode::Single) _container.EraseSceneStack();
    auto instance = co_await InstantiateScene(sceneID, blueprint, parameters, true, token);
    OnSceneInstantiated(instance);
    instance->Construct(this, parameters);
    co_await SweepAssets();
    co_return instance;
  });
}
Task<> ScreenChanger::AddSceneFlow(ScreenId screen, SceneParameters bag, Operation operation,
                                   bool autoInstantiate, bool isStackTarget, Token token) {
  // Without an operation nobody could ask for the opening, and the wait would last until
  // cancelled.
  if (!operation && !autoInstantiate) {
    Log::Write(
        LogType::ERROR,
        "追加するシーンを生成することができない呼び出し方です。changeSceneOperationにインスタンスを渡すか、"
        "autoInstantiate=trueにして自動生成にしてください。");
    co_return;
  }
  if (!operation) operation = std::make_shared<ChangeScreenInstanceOperation>();
  int sceneID = screen;
  auto parameters = std::make_shared<SceneParameters>(std::move(bag));
  co_await Change(sceneID, SceneChangeType::Add, operation, [=, this]() -> Task<Instance> {
    auto blueprint = co_await LoadScene(sceneID, token);
    co_await AwaitOpen(operation, autoInstantiate, token);
    auto instance = co_await InstantiateScene(sceneID, blueprint, parameters, isStackTarget, token);
    OnSceneInstantiated(instance);
    instance->Construct(this, parameters);
    co_return instance;
  });
}
// Loads all templates of the group together; one failure ends the change with the old screens
// still open. The group must not be empty, as its last screen gives the change its number.
Task<> ScreenChanger::RestoreSceneFlow(SceneBlueprintGroup group, SceneParameters addParameters,
                                       Operation operation, bool autoInstantiate, Token token) {
  co_await Change(group.back().SceneID, SceneChangeType::Restore, operation, [=, this]() -> Task<Instance> {
    std::vector<Task<Instance>> loads;
    for (auto& blueprint : group) loads.push_back(LoadScene(blueprint.SceneID, token));
    auto templates = co_await WhenAll(std::move(loads), token);
    co_await AwaitOpen(operation, autoInstantiate, token);
    _container.DisposeAllInstances(false);
    std::vector<Instance> instances;
    for (size_t i = 0; i < group.size(); ++i) {  // one screen a frame
      WriteAll(addParameters, *group[i].Parameters);
      instances.push_back(
          co_await InstantiateScene(group[i].SceneID, templates[i], group[i].Parameters, true, token));
      OnSceneInstantiated(instances.back());
      co_await NextFrame(token);
    }
    // A second pass, so that the whole group exists before any part is constructed; a screen
    // destroyed in the frames between is skipped.
    for (size_t i = 0; i < group.size(); ++i)
      if (instances[i]) instances[i]->Construct(this, group[i].Parameters);
    co_return Instance();
  });
}

Task<Ptr<ScreenInstance>> ScreenChanger::LoadScene(int sceneID, Token token) {
  auto load = std::make_shared<LoadScreenOperation>(sceneID);
  co_await _screenLoader->Load(load, token);
  if (load->State == LoadOperationState::Failed) throw FileLoadException(load->FailedReason);
  co_return load->LoadedTemplate;
}
Task<Ptr<ScreenInstance>> ScreenChanger::InstantiateScene(int sceneID, Instance blueprint,
                                                          SceneParametersPtr parameters, bool isStackTarget,
                                                          Token token) {
  Instance instance = blueprint->object()->Clone(_parentTransform)->Get<ScreenInstance>();
  bool isRegistered = false;
  Finally remove([&] {  // cancelled meanwhile, nobody else knows of it
    if (!isRegistered && instance) instance->DestroyObjects();
  });
  co_await AddAdditiveScenes(instance, parameters, token);
  _container.RegisterScene(sceneID, instance, parameters, isStackTarget);
  isRegistered = true;
  co_return instance;
}
Task<> ScreenChanger::AddAdditiveScenes(Instance instance, SceneParametersPtr parameters, Token token) {
  for (auto& blueprint : std::vector(instance->AdditiveScreens())) {
    // Without a parent the additive screen is a root of its own. It is registered with its host
    // before the first wait, or a cancelled change couldn't find it to destroy it.
    Instance additive = blueprint->object()->Clone(nullptr)->Get<ScreenInstance>();
    instance->RegisterAdditiveSceneInstance(additive);
    // Depth first: the innermost screens are constructed first and the host last, all with the
    // same bag.
    co_await AddAdditiveScenes(additive, parameters, token);
    additive->Construct(this, parameters);
    co_await NextFrame(token);
  }
}
