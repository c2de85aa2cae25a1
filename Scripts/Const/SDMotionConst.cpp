#include "Scripts/Const/SDMotionConst.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"

// 0 without a master record.
static int DanceTypeOf(int unitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  auto* character = unit ? unit->MstCharacter() : nullptr;
  return character ? character->dance_type : 0;
}

std::string SDMotionConst::GetMotionString(MotionName name, int unitId) {
  int danceType = DanceTypeOf(unitId);
  return GetMotionStringByDanceType(name, danceType ? danceType : 1);
}
std::string SDMotionConst::GetMotionStringByDanceType(MotionName name, int danceType) {
  static const std::set<std::string> raw = [] {
    std::set<std::string> all;
    for (auto& [text, value] : NamesOf(MotionNameRaw{}).items) all.insert(text);
    return all;
  }();
  const std::string* stem = NamesOf(name).Find(int64_t(name));
  if (!stem) throw std::out_of_range("no such motion");
  auto variant = [&](int type) {
    std::string text = *stem;
    if (text.ends_with("_XX"))
      text.replace(text.size() - 2, 2, (type < 10 ? "0" : "") + std::to_string(type));
    return text;
  };
  std::string text = variant(danceType);
  return danceType == 1 || raw.contains(text) ? text : variant(1);
}

using Names = SDUnitMotionFileNameConst;
template <class Mode>
static std::map<Mode, std::string> ByMode(
    std::initializer_list<const char*> names) {  // in the order of the enum
  std::map<Mode, std::string> out;
  for (auto* n : names) out.emplace(Mode(out.size()), std::string("tresk_") + n);
  return out;
}
const std::map<Names::CommonMotionMode, std::string> Names::MOTION_NAMES =
    ByMode<CommonMotionMode>({"cmn_wait_", "cmn_happy_", "cmn_run_", "cmn_walk_"});
const std::map<Names::CommonFacialUpMode, std::string> Names::MOTION_FACIAL_UP_NAMES =
    ByMode<CommonFacialUpMode>({"fa_angry_up", "fa_check", "fa_happy_up", "fa_normal_up", "fa_sad_up",
                               "fa_shine_up", "fa_shut_up", "fa_surprise_up", "fa_wink_L", "fa_wink_R"});
const std::map<Names::CommonFacialLowMode, std::string> Names::MOTION_FACIAL_LOW_NAMES =
    ByMode<CommonFacialLowMode>({"fa_angry_low", "fa_angry_low_close", "fa_angry_low_open", "fa_happy_low",
                                "fa_happy_low_close", "fa_happy_low_open", "fa_normal_low",
                                "fa_normal_low_close", "fa_normal_low_open", "fa_sad_low", "fa_sad_low_close",
                                "fa_sad_low_open"});
const std::map<Names::LiveMotionMode, std::string> Names::LIVE_MOTION_NAMES = ByMode<LiveMotionMode>(
    {"live_wait_01", "live_idle_", "live_step_standard_", "live_step_wide_", "live_step_jump_", "live_hop_",
     "live_clear_", "live_failed_", "ex_appeal", "live_wait_02", "live_wait_03"});
const std::set<Names::LiveMotionMode> Names::DanceTypeMotionSet{
    LiveMotionMode::IDLE, LiveMotionMode::STEP_STANDARD, LiveMotionMode::STEP_WIDE, LiveMotionMode::STEP_JUMP,
    LiveMotionMode::HOP,  LiveMotionMode::CLEAR,         LiveMotionMode::FAILED};

std::string Names::GetDanceTypeStr(int danceType) {
  return danceType >= 2 && danceType <= 5 ? "0" + std::to_string(danceType) : "01";
}
std::string Names::GetMotionName(CommonMotionMode mode, int danceType) {
  return GetMotionName(mode) + GetDanceTypeStr(danceType);
}
std::string Names::GetMotionName(LiveMotionMode mode, int danceType) {
  return GetMotionName(mode) + (DanceTypeMotionSet.contains(mode) ? GetDanceTypeStr(danceType) : "");
}
std::string Names::GetMotionNameByMotionType(int motionType, int motionMode) {
  switch (motionType) {
    case 0:
      return GetMotionName(CommonMotionMode(motionMode));
    case 1:
      return GetFacialUpName(CommonFacialUpMode(motionMode));
    case 2:
      return GetFacialLowName(CommonFacialLowMode(motionMode));
    case 3:
      return GetMotionName(LiveMotionMode(motionMode));
    default:
      return "";
  }
}
std::string Names::GetMotionNameByUnitId(int unitId, const std::string& motionName) {
  return motionName + GetDanceTypeStr(DanceTypeOf(unitId));
}
std::string Names::GetMotionNameByUnitId(int motionType, int motionMode, int unitId) {
  return GetMotionNameByUnitId(unitId, GetMotionNameByMotionType(motionType, motionMode));
}
