/*
 * Reads the voice lines of a unit from a server list and finds them again by type. Apply replaces
 * the whole list, Of filters it, and DrawLots picks from what Of found. Both hand out pointers
 * into RecordList, which hold only until the next Apply.
 */
#include "Screens/Battle/Data/VoiceParams.h"

#include "Engine/Data/Random.h"
#include "Scripts/Common/Network/APIResult.h"

void VoiceParams::Record::Apply(const APIResult& map) {
  UnitId = map["unit_id"].Or(0);
  SerifType = map["serif_type"].As<decltype(SerifType)>();
  SerifIndex = map["serif_index"].Or(0);
  Serif = map["serif"].Or("");
  VoicePath = map["voice_path"].Or("");
}
void VoiceParams::Apply(const APIResult& from) {
  RecordList.clear();
  for (auto& map : from.Rows()) RecordList.emplace_back().Apply(map);
}
std::vector<const VoiceParams::Record*> VoiceParams::Of(UnitSerifConst::SerifType type) const {
  std::vector<const Record*> found;
  for (auto& record : RecordList)
    if (record.SerifType == type) found.push_back(&record);
  return found;
}

const VoiceParams::Record* VoiceParams::DrawLots(UnitSerifConst::SerifType type) const {
  auto lines = Of(type);
  // With three lines the draw is Range(0, 3), so its upper end must be exclusive to keep the index
  // within 0 to 2.
  return lines.empty() ? nullptr : lines[size_t(Engine::Random::Shared().Range(0, int(lines.size())))];
}
