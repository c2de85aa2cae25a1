#include "Scripts/Common/Sound/SoundManager.h"

#include "Libraries/Orrel/Framework/WaitForQueueRoutine.h"
#include "Scripts/Common/Sound/SoundService/VantorSoundService.h"

using namespace Engine;

COMPONENT(SoundManager)

SoundManager::SoundManager() = default;
SoundManager::~SoundManager() = default;
void SoundManager::OnCreate() {
  SceneSingleton::OnCreate();
  _service = std::make_unique<VantorSoundService>(Ptr<Component>(this));
}
static Routine PreloadOne(Ptr<SoundManager> sound, std::string fileName) {
  co_await sound->PreloadSE(fileName, false);
}
Task<> SoundManager::PreloadContentEventSE(Ptr<Component> executor) {
  std::deque<Routine> queue;
  queue.push_back(PreloadOne(this, SE::SE_UNLOCK_STAGING));
  WaitForQueueRoutine jobs(executor, queue, BattleMaxRunners);
  co_await jobs;
}
