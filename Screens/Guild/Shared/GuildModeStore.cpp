#include "Screens/Guild/Shared/GuildModeStore.h"

using namespace Engine;

void GuildModeStoreKeeper::Keep(std::shared_ptr<void> store) {
  SceneObject::Create("GuildModeStore")->Add<GuildModeStoreKeeper>()->_store = std::move(store);
}
