// The voice lines of one unit.
#pragma once
#include <string>
#include <vector>

#include "Scripts/Const/UnitSerifConst.h"

class APIResult;

namespace Engine {
class Value;
}

struct VoiceParams {
  struct Record {
    int UnitId = 0;
    UnitSerifConst::SerifType SerifType{};
    int SerifIndex = 0;
    std::string Serif, VoicePath;
    void Apply(const APIResult& map);
  };
  std::vector<Record> RecordList;
  void Apply(const APIResult& list);
  std::vector<const Record*> Of(UnitSerifConst::SerifType type) const;
  // One of the lines of a type, by the general random source: no battle depends on it. None without lines.
  const Record* DrawLots(UnitSerifConst::SerifType type) const;
};
