// Base of what the hunt and the raid keep between their screens. There is one of each: it lives as long as
// the scene in which it was first needed, and beyond that until the battles that report to it have ended.
#pragma once
#include "Engine/Engine.h"

class GuildModeStoreKeeper : public Engine::Component {
 public:
  static void Keep(std::shared_ptr<void> store);

 private:
  std::shared_ptr<void> _store;
};

template <class Store>
class GuildModeStore : public Engine::Object, public std::enable_shared_from_this<Store> {
 public:
  using Shared = std::shared_ptr<Store>;
  static Shared Inst() {
    static std::weak_ptr<Store> known;
    if (auto store = known.lock()) return store;
    auto store = std::make_shared<Store>();
    known = store;
    GuildModeStoreKeeper::Keep(store);
    return store;
  }
};
