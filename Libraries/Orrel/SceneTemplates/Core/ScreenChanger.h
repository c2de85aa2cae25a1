// Changes the screens of a scene: opens one in place of the others or on top of them, and goes back. Screens
// that are left are not kept alive but built again from their blueprints.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ChangeScreenInstanceOperation.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneInstanceContainer.h"

class ScreenChanger : public Engine::Object {
 public:
  using Operation = std::shared_ptr<ChangeScreenInstanceOperation>;
  using ChangeEvent = Engine::Event<int, SceneChangeType>;

  ScreenChanger(std::unique_ptr<IScreenLoader> screenLoader, Engine::Ptr<Engine::SceneObject> parent);
  ~ScreenChanger();

  // These return at once; the operation tells how far the change is. The screen gets a bag of its own.
  Operation Execute(ScreenId sceneID, SceneParameters parameters = {},
                    LoadSceneMode loadSceneMode = LoadSceneMode::Stack, bool autoInstantiate = true,
                    Engine::Token cancellationToken = {});
  Operation Add(ScreenId sceneID, SceneParameters parameters = {}, bool autoInstantiate = true,
                bool isStackTarget = true, Engine::Token cancellationToken = {});
  Operation BackToStackedScene(ScreenId fallbackSceneID, SceneParameters addParameters = {},
                               bool autoInstantiate = true, Engine::Token cancellationToken = {});
  // `Add` for those who await the change itself.
  Engine::Task<> AddSceneFlow(ScreenId sceneID, SceneParameters parameters, Operation operation = {},
                              bool autoInstantiate = true, bool isStackTarget = true,
                              Engine::Token cancellationToken = {});

  void Remove(ScreenId sceneID, bool isLast = false);  // closes an open screen at once, never the only one
  // A third screen is lifted over the others. One that takes the place of another must not stay so: in time
  // its successors would rise over the title bar.
  void TakeLiftBack(Engine::Ptr<ScreenInstance> screen) { _container.TakeLiftBack(screen); }
  int GetPeekSceneId() const;  // what going back would show on top; -1 without
  void SetAliveSceneParam(ScreenId sceneId, const SceneParameters& addParameters);

  static Engine::Ptr<ScreenChanger> Current();       // that of the live host
  const SceneInstanceInfo* CurrentTopScene() const;  // the base screen, not the one that was added last
  const std::vector<SceneInstanceInfo>& AliveSceneInstances() const {
    return _container.AliveInstanceInfos();
  }
  const IReadOnlySceneInstanceContainer& SceneInstanceContainer() const { return _container; }
  bool IsChangingScene() const { return _changes > 0; }
  void Dispose();

  // Of all changers.
  static ChangeEvent OnChangeGlobalSceneBefore, OnChangeGlobalSceneBegun, OnChangeGlobalSceneEnd;
  // A change that broke off, with its error; none when it was cancelled.
  static Engine::Event<int, std::exception_ptr> OnChangeGlobalSceneFailed;
  ChangeEvent OnChangeSceneBegun, OnChangeSceneEnd;
  Engine::Event<Engine::Ptr<ScreenInstance>> OnSceneInstantiated;
  Engine::Event<int> OnSceneDisposed;
  Engine::Event<int> OnAnySceneDisposedInFrame;  // the last one of a frame, in the next

  // May lead a change elsewhere: gets and gives screen and mode.
  std::function<std::pair<int, LoadSceneMode>(int, LoadSceneMode)> ExecuteTargetSceneFilterFunc;

  // A component that owns a changer, so that others find it.
  class ScreenFinder : public Engine::Component {
   public:
    ScreenFinder();
    virtual Engine::Ptr<ScreenChanger> SceneChanger() const = 0;

   protected:
    virtual void SetSceneChanger(std::unique_ptr<ScreenChanger> changer) = 0;
  };

 private:
  using Instance = Engine::Ptr<ScreenInstance>;
  // One change with its events around what `flow` does; gives the new screen, if it is one.
  Engine::Task<> Change(int sceneID, SceneChangeType type, Operation operation,
                        std::function<Engine::Task<Instance>()> flow);
  Engine::Task<> ExecuteSceneFlow(int sceneID, SceneParametersPtr parameters, Operation operation,
                                  LoadSceneMode mode, bool autoInstantiate, Engine::Token token);
  Engine::Task<> RestoreSceneFlow(SceneBlueprintGroup group, SceneParameters addParameters,
                                  Operation operation, bool autoInstantiate, Engine::Token token);
  Engine::Task<Instance> LoadScene(int sceneID, Engine::Token token);
  Engine::Task<Instance> InstantiateScene(int sceneID, Instance blueprint, SceneParametersPtr parameters,
                                          bool isStackTarget, Engine::Token token);
  Engine::Task<> AddAdditiveScenes(Instance instance, SceneParametersPtr parameters, Engine::Token token);
  void TellDisposed(int sceneID);
  Engine::Task<> SampleDisposed();

  std::unique_ptr<IScreenLoader> _screenLoader;
  ::SceneInstanceContainer _container;
  Engine::Ptr<Engine::SceneObject> _parentTransform;
  int _changes = 0;
  std::optional<int> _disposedInFrame;
  static Engine::PtrList<ScreenFinder> _finders;
};
