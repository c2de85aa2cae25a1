#include "Scripts/Common/Sound/SoundManager.h"

#include "Libraries/Orrel/Framework/WaitForQueueRoutine.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundService/VantorSoundService.h"

using namespace Engine;

COMPONENT(SoundManager)

// Who speaks a generated voice: "voice_c007_..." is a character, "voice_c000123_..." an idol of hers.
static SoundHints WhoSpeaks(const std::string& address) {
  auto at = address.rfind("/voice_c");
  if (at == address.npos) return {};
  at += 8;
  size_t digits = std::min(address.find_first_not_of("0123456789", at), address.size()) - at;
  int id = ToInt(address.substr(at, digits));
  if (auto* unit = digits == 6 ? MasterData::Inst().MASTER_UNIT_LIST.Find(id) : nullptr)
    id = unit->character_id;
  return {.speaker = uint64_t(id)};
}

SoundManager::SoundManager() = default;
SoundManager::~SoundManager() = default;
void SoundManager::OnCreate() {
  SceneSingleton::OnCreate();
  AssetType<ClipRef>::hints = WhoSpeaks;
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
