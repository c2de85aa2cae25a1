// Owns the chat for the whole run: its store, the age of its data, and its pictures.
#pragma once
#include "Libraries/Orrel/Utils/SceneSingleton.h"

class ChatAPI;
class VuvirNativeSdkHandler;

class ChatManager : public SceneSingleton<ChatManager> {
 public:
  using Pictures = Engine::Map<int, Engine::Picture>;

  void Init(Engine::Ptr<VuvirNativeSdkHandler> platform);  // at every arrival at the title
  bool IsInitialized() const { return _isInitialized; }
  Engine::Ptr<ChatAPI> API() const { return _api; }
  Engine::Event<>& PostUpdateEvent() const;  // after every change of the chat's data

  static float UPDATE_TIME();  // seconds for which the data count as fresh
  bool IsUpdatable() const { return UPDATE_TIME() <= _timer; }
  void SetUpdateEvent() { _timer = UPDATE_TIME(); }
  void ResetUpdatableTimer() { _timer = 0; }

  // The loads belong to the manager: a token ends only the wait for them.
  Engine::Task<> LoadStampIconsIfNeeded(Engine::Token cancel);
  Engine::Task<> LoadGroupStatusIconIfNeeded(Engine::Token cancel);
  const Pictures& StampDict() const { return _stamps.pictures; }
  const Pictures& StatusIconSpriteList() const { return _statusIcons.pictures; }  // by `UserStatus`

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  using Addresses = Engine::Map<int, std::string>;
  struct Cache {
    Pictures pictures;
    std::optional<Engine::Completion<>> filled;  // from the beginning of its load
  };
  Engine::Task<> FillOnce(Cache* cache, Addresses addresses, Engine::Token cancel);
  Engine::Task<> Fill(Cache* cache, Addresses addresses);

  Engine::Ptr<ChatAPI> _api;
  bool _isInitialized = false;
  float _timer = 0;
  Cache _stamps, _statusIcons;
  Engine::CancelSource _untilTitle;  // releases the pictures
};
