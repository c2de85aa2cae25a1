// A short scene of the idols on the home screen.
#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/APIResult.h"

struct MstHomeUnitSerifProgress {  // one line
  int id = 0, serif_progress_id = 0;
  int unit_id = 0;  // who says it
  std::string serif, expression, voice_path;
  std::string script;  // the signs over her head
  FIELDS(id, serif_progress_id, unit_id, serif, expression, voice_path, script)

  // The name of the file, as for all lines; a server may also send the whole address.
  std::string VoiceFilePath() const {
    return voice_path.starts_with("Sound/") ? voice_path
                                            : MstUnitSerif{.voice_path = voice_path}.VoiceFilePath();
  }
};
struct MstHomeUnitSerifGroup {
  int unit_id = 0;  // whose scene it is
  int serif_progress_id = 0;
  int serif_type = 0;  // its occasion
  std::vector<MstHomeUnitSerifProgress> MstHomeUnitSerifProgressList;
  FIELDS(unit_id, serif_progress_id, serif_type)

  static std::vector<MstHomeUnitSerifGroup> ReadAll(const APIResult& reply) {
    std::vector<MstHomeUnitSerifGroup> groups;
    for (auto& map : reply["HomeUnitSerifDataList"].Rows()) {
      map.Into(groups.emplace_back());
      for (auto& line : map["serif_progress_data"].Rows())
        line.Into(groups.back().MstHomeUnitSerifProgressList.emplace_back());
    }
    return groups;
  }
};
