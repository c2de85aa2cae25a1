// The caller's handle of one screen change.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

// Carries the progress of one screen change between the code that performs it and the code that
// waits for it. The Notify methods set flags, which the awaiters test through Await; Open is the
// signal in the other direction. Flags are only ever raised, so one object serves a single change.
// It must be owned by a shared_ptr, because Await calls shared_from_this.
class ChangeScreenInstanceOperation : public std::enable_shared_from_this<ChangeScreenInstanceOperation> {
  auto Await(bool ChangeScreenInstanceOperation::* flag, Engine::Token token) {
    // The test holds a shared pointer, so the operation stays alive as long as somebody waits on
    // it.
    auto test = [me = shared_from_this(), flag] {
      // The awaited flag goes first: a step that was reached ends the wait normally even if the
      // change was given up afterwards.
      if (!((*me).*flag) && me->_isGivenUp) throw Engine::Cancelled{};
      return (*me).*flag;
    };
    return Engine::Until(test, std::move(token));
  }

 public:
  bool IsLoadFinished() const { return _isLoadFinished; }
  bool IsInstantiateFinished() const { return _isInstantiateFinished; }
  bool IsOpenRequested() const { return _isOpenRequested; }
  Engine::Ptr<ScreenInstance> SceneInstance() const { return _sceneInstance; }  // none after going back

  void NotifyFinishLoad() { _isLoadFinished = true; }
  void NotifyFinishInstantiate(Engine::Ptr<ScreenInstance> instance) {
    // Stored before the flag is raised, so whoever sees the flag also finds the instance.
    _sceneInstance = instance;
    _isInstantiateFinished = true;
  }
  void NotifyGivenUp() { _isGivenUp = true; }  // whoever awaits it ends as cancelled
  void Open() { _isOpenRequested = true; }     // a change started without autoInstantiate goes on

  auto AwaitLoadFinished(Engine::Token token = {}) {
    return Await(&ChangeScreenInstanceOperation::_isLoadFinished, token);
  }
  auto AwaitInstantiateFinished(Engine::Token token = {}) {
    return Await(&ChangeScreenInstanceOperation::_isInstantiateFinished, token);
  }

 private:
  bool _isLoadFinished = false, _isInstantiateFinished = false, _isOpenRequested = false, _isGivenUp = false;
  Engine::Ptr<ScreenInstance> _sceneInstance;
};
