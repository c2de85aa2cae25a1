#include "Screens/Battle/Data/VoiceParams.h"

#include "Engine/Data/Random.h"
#include "Screens/Battle/Data/ReplyMap.h"

void VoiceParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  UnitId = map.Int("unit_id");
  map.Enum("serif_type", SerifType);
  SerifIndex = map.Int("serif_index");
  Serif = map.Text("serif");
  VoicePath = map.Text("voice_path");
}
void VoiceParams::Apply(const Engine::Value& from) {
  RecordList.clear();
  for (auto& map : ReplyMap::Entries(from)) RecordList.emplace_back().Apply(map);
}
std::vector<const VoiceParams::Record*> VoiceParams::Of(UnitSerifConst::SerifType type) const {
  std::vector<const Record*> found;
  for (auto& record : RecordList)
    if (record.SerifType == type) found.push_back(&record);
  return found;
}

const VoiceParams::Record* VoiceParams::DrawLots(UnitSerifConst::SerifType type) const {
  auto lines = Of(type);
  return lines.empty() ? nullptr : lines[size_t(Engine::Random::Shared().Range(0, int(lines.size())))];
}
