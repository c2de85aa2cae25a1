#include "Scripts/Const/SDMotionConst.h"

#include <iterator>
#include <stdexcept>
#include <unordered_set>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"

static int DanceTypeOf(int unitId, int otherwise) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  auto* character = unit ? MasterData::Inst().MstCharacterDict.Find(unit->character_id) : nullptr;
  return character ? character->dance_type : otherwise;
}

namespace SDMotionConst {
static bool Exists(const std::string& name) {
  static const auto names = [] {
    std::unordered_set<std::string> set;
    for (auto& [text, value] : NamesOf(MotionNameRaw{}).items) set.insert(text);
    return set;
  }();
  return names.contains(name);
}
std::string GetMotionString(MotionName name, int unitId) {
  return GetMotionStringByDanceType(name, DanceTypeOf(unitId, 1));
}
std::string GetMotionStringByDanceType(MotionName name, int danceType) {
  auto* member = NamesOf(name).Find(int(name));
  if (!member) throw std::out_of_range("no such motion");
  std::string text = *member;
  if (auto at = text.find("_XX"); at != text.npos) {
    auto number = std::to_string(danceType);
    text.replace(at, 3, "_" + std::string(number.size() < 2 ? "0" : "") + number);
  }
  return danceType == 1 || Exists(text) ? text : GetMotionStringByDanceType(name, 1);
}
}  // namespace SDMotionConst

namespace SDUnitMotionFileNameConst {
template <size_t N>
static std::string At(const char* const (&names)[N], int mode) {
  if (mode < 0 || mode >= int(N)) throw std::out_of_range("no such motion");
  return names[mode];
}
int GetDanceType(int unitId) { return DanceTypeOf(unitId, 0); }
std::string GetDanceTypeStr(int danceType) {
  return "0" + std::to_string(danceType >= 2 && danceType <= 5 ? danceType : 1);
}
std::string GetMotionName(CommonMotionMode mode) { return At(MOTION_NAMES, int(mode)); }
std::string GetMotionName(CommonMotionMode mode, int danceType) {
  return GetMotionName(mode) + GetDanceTypeStr(danceType);
}
std::string GetMotionName(LiveMotionMode mode) { return At(LIVE_MOTION_NAMES, int(mode)); }
std::string GetMotionName(LiveMotionMode mode, int danceType) {
  auto name = GetMotionName(mode);
  return name.ends_with('_') ? name + GetDanceTypeStr(danceType) : name;
}
std::string GetFacialUpName(CommonFacialUpMode mode) { return At(MOTION_FACIAL_UP_NAMES, int(mode)); }
std::string GetFacialLowName(CommonFacialLowMode mode) { return At(MOTION_FACIAL_LOW_NAMES, int(mode)); }
std::string GetMotionNameByMotionType(int motionType, int motionMode) {
  switch (motionType) {
    case 0:
      return At(MOTION_NAMES, motionMode);
    case 1:
      return At(MOTION_FACIAL_UP_NAMES, motionMode);
    case 2:
      return At(MOTION_FACIAL_LOW_NAMES, motionMode);
    case 3:
      return At(LIVE_MOTION_NAMES, motionMode);
    default:
      return "";
  }
}
std::string GetMotionNameByUnitId(int unitId, const std::string& motionName) {
  return motionName + GetDanceTypeStr(DanceTypeOf(unitId, 0));
}
std::string GetMotionNameByUnitId(int motionType, int motionMode, int unitId) {
  return GetMotionNameByUnitId(unitId, GetMotionNameByMotionType(motionType, motionMode));
}
}  // namespace SDUnitMotionFileNameConst
