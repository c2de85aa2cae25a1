// The animations of the small figures, by name. Many exist in a variant for each dance type of a character.
#pragma once
#include <string>

#include "Engine/Core/Enum.h"

namespace SDMotionConst {
// _XX stands for the dance type.
ENUM(MotionName, tresk_cmn_happy_XX, tresk_cmn_run_XX, tresk_cmn_wait_XX, tresk_cmn_walk_XX, tresk_ex_appeal,
     tresk_live_clear_XX, tresk_live_dance_rhythm_XX, tresk_live_dance_shake_XX, tresk_live_failed_XX,
     tresk_live_heart, tresk_live_hop_XX, tresk_live_idle_XX, tresk_live_jump, tresk_live_spread,
     tresk_live_step_akimbo_XX, tresk_live_step_jump_XX, tresk_live_step_standard_XX,
     tresk_live_step_waves_XX, tresk_live_step_wide_XX, tresk_live_turn, tresk_live_wait_XX,
     tresk_cmn_angry_XX, tresk_cmn_cheer_01_in, tresk_cmn_cheer_01_loop, tresk_cmn_cheer_01_out,
     tresk_cmn_sad_XX, tresk_cmn_surprise_XX, tresk_dm_add_XX, tresk_dm_audio_XX, tresk_dm_bed_01_in,
     tresk_dm_bed_01_loop, tresk_dm_bed_01_out, tresk_dm_chair_01_in, tresk_dm_chair_01_loop,
     tresk_dm_chair_01_out, tresk_dm_conversation_XX, tresk_dm_dresser_01_in, tresk_dm_dresser_01_loop,
     tresk_dm_dresser_01_out, tresk_dm_greeting_XX, tresk_dm_microphone_XX, tresk_dm_table_01_in,
     tresk_dm_table_01_loop, tresk_dm_table_01_out, tresk_dm_table_02_in, tresk_dm_table_02_loop,
     tresk_dm_table_02_out, tresk_dm_table_03_in, tresk_dm_table_03_loop, tresk_dm_table_03_out,
     tresk_dm_table_04_in, tresk_dm_table_04_loop, tresk_dm_table_04_out, tresk_dm_table_05_in,
     tresk_dm_table_05_loop, tresk_dm_table_05_out, tresk_dm_tap_XX, tresk_live_blooming, tresk_live_drop,
     tresk_live_exskill_XX, tresk_live_exskill_04_B, tresk_live_gutspose, tresk_live_oblique_XX,
     tresk_live_point, tresk_live_step_dokidoki_XX = 65, tresk_live_step_fistup_XX, tresk_live_step_pyoko_XX,
     tresk_live_step_sway_XX, tresk_live_step_sway_01_B, tresk_live_step_widen_XX, tresk_dm_bed_02_in,
     tresk_dm_bed_02_loop, tresk_dm_bed_02_out, tresk_dm_bed_03_in, tresk_dm_bed_03_loop, tresk_dm_bed_03_out,
     tresk_dm_chair_02_in, tresk_dm_chair_02_loop, tresk_dm_chair_02_out, tresk_dm_chair_04_in,
     tresk_dm_chair_04_loop, tresk_dm_chair_04_out, tresk_dm_dresser_02_in, tresk_dm_dresser_02_loop,
     tresk_dm_dresser_02_out, tresk_live_curl_XX, tresk_live_haihai_XX, tresk_live_handclap_XX,
     tresk_live_point_B, tresk_live_stomp_XX)
// The animations that exist. The numbers are stored in the timelines of stages.
ENUM(MotionNameRaw, tresk_cmn_happy_01, tresk_cmn_happy_02, tresk_cmn_happy_03, tresk_cmn_happy_04,
     tresk_cmn_happy_05, tresk_cmn_run_01, tresk_cmn_run_02, tresk_cmn_run_03, tresk_cmn_run_04,
     tresk_cmn_run_05, tresk_cmn_wait_01, tresk_cmn_wait_02, tresk_cmn_wait_03, tresk_cmn_wait_04,
     tresk_cmn_wait_05, tresk_cmn_walk_01, tresk_cmn_walk_02, tresk_cmn_walk_03, tresk_cmn_walk_04,
     tresk_cmn_walk_05, tresk_ex_appeal, tresk_live_clear_01, tresk_live_clear_02, tresk_live_clear_03,
     tresk_live_clear_04, tresk_live_clear_05, tresk_live_dance_rhythm_01, tresk_live_dance_rhythm_02,
     tresk_live_dance_rhythm_03, tresk_live_dance_rhythm_04, tresk_live_dance_rhythm_05,
     tresk_live_dance_shake_01, tresk_live_dance_shake_02, tresk_live_dance_shake_03,
     tresk_live_dance_shake_04, tresk_live_dance_shake_05, tresk_live_failed_01, tresk_live_failed_02,
     tresk_live_failed_03, tresk_live_failed_04, tresk_live_failed_05, tresk_live_heart, tresk_live_hop_01,
     tresk_live_hop_02, tresk_live_hop_03, tresk_live_hop_04, tresk_live_hop_05, tresk_live_idle_01,
     tresk_live_idle_02, tresk_live_idle_03, tresk_live_idle_04, tresk_live_idle_05, tresk_live_jump,
     tresk_live_spread, tresk_live_step_akimbo_01, tresk_live_step_akimbo_02, tresk_live_step_akimbo_03,
     tresk_live_step_akimbo_04, tresk_live_step_akimbo_05, tresk_live_step_jump_01, tresk_live_step_jump_02,
     tresk_live_step_jump_03, tresk_live_step_jump_04, tresk_live_step_jump_05, tresk_live_step_standard_01,
     tresk_live_step_standard_02, tresk_live_step_standard_03, tresk_live_step_standard_04,
     tresk_live_step_standard_05, tresk_live_step_waves_01, tresk_live_step_waves_02,
     tresk_live_step_waves_03, tresk_live_step_waves_04, tresk_live_step_waves_05, tresk_live_step_wide_01,
     tresk_live_step_wide_02, tresk_live_step_wide_03, tresk_live_step_wide_04, tresk_live_step_wide_05,
     tresk_live_turn, tresk_live_wait_01, tresk_live_wait_02, tresk_live_wait_03, tresk_cmn_angry_01,
     tresk_cmn_cheer_01_in, tresk_cmn_cheer_01_loop, tresk_cmn_cheer_01_out, tresk_cmn_sad_01,
     tresk_cmn_surprise_01, tresk_dm_add_01, tresk_dm_audio_01, tresk_dm_bed_01_in, tresk_dm_bed_01_loop,
     tresk_dm_bed_01_out, tresk_dm_chair_01_in, tresk_dm_chair_01_loop, tresk_dm_chair_01_out,
     tresk_dm_conversation_01, tresk_dm_conversation_02, tresk_dm_dresser_01_in, tresk_dm_dresser_01_loop,
     tresk_dm_dresser_01_out, tresk_dm_greeting_01, tresk_dm_greeting_02, tresk_dm_greeting_04,
     tresk_dm_microphone_01, tresk_dm_table_01_in, tresk_dm_table_01_loop, tresk_dm_table_01_out,
     tresk_dm_table_02_in, tresk_dm_table_02_loop, tresk_dm_table_02_out, tresk_dm_table_03_in,
     tresk_dm_table_03_loop, tresk_dm_table_03_out, tresk_dm_table_04_in, tresk_dm_table_04_loop,
     tresk_dm_table_04_out, tresk_dm_table_05_in, tresk_dm_table_05_loop, tresk_dm_table_05_out,
     tresk_dm_tap_01, tresk_live_blooming, tresk_live_drop, tresk_live_exskill_01, tresk_live_exskill_02,
     tresk_live_exskill_03, tresk_live_exskill_04, tresk_live_exskill_04_B, tresk_live_exskill_05,
     tresk_live_gutspose, tresk_live_oblique_01, tresk_live_point, tresk_live_step_dokidoki_01 = 134,
     tresk_live_step_fistup_01, tresk_live_step_pyoko_01, tresk_live_step_sway_01, tresk_live_step_sway_01_B,
     tresk_live_step_widen_01, tresk_dm_audio_02, tresk_dm_audio_03, tresk_dm_bed_02_in, tresk_dm_bed_02_loop,
     tresk_dm_bed_02_out, tresk_dm_bed_03_in, tresk_dm_bed_03_loop, tresk_dm_bed_03_out, tresk_dm_chair_02_in,
     tresk_dm_chair_02_loop, tresk_dm_chair_02_out, tresk_dm_chair_04_in, tresk_dm_chair_04_loop,
     tresk_dm_chair_04_out, tresk_dm_conversation_03, tresk_dm_conversation_04, tresk_dm_conversation_05,
     tresk_dm_dresser_02_in, tresk_dm_dresser_02_loop, tresk_dm_dresser_02_out, tresk_dm_greeting_03,
     tresk_dm_greeting_05, tresk_dm_microphone_02, tresk_dm_tap_02, tresk_dm_tap_03, tresk_dm_tap_04,
     tresk_dm_tap_05, tresk_live_curl_01, tresk_live_curl_02, tresk_live_curl_03, tresk_live_haihai_01,
     tresk_live_haihai_02, tresk_live_haihai_03, tresk_live_handclap_01, tresk_live_handclap_02,
     tresk_live_handclap_03, tresk_live_point_B, tresk_live_stomp_01, tresk_live_stomp_02,
     tresk_live_stomp_03)
ENUM(FacialUpName, tresk_fa_angry_up, tresk_fa_cheek, tresk_fa_happy_up, tresk_fa_normal_up, tresk_fa_sad_up,
     tresk_fa_shine_up, tresk_fa_shut_eye_up, tresk_fa_surprise_up, tresk_fa_wink_L, tresk_fa_wink_R,
     tresk_fa_shine_up_lookat)
ENUM(FacialLowName, tresk_fa_angry_low, tresk_fa_angry_low_close, tresk_fa_angry_low_open, tresk_fa_happy_low,
     tresk_fa_happy_low_close, tresk_fa_happy_low_open, tresk_fa_normal_low, tresk_fa_normal_low_close,
     tresk_fa_normal_low_open, tresk_fa_sad_low, tresk_fa_sad_low_close, tresk_fa_sad_low_open)

std::string GetMotionString(MotionName name, int unitId);
std::string GetMotionStringByDanceType(MotionName name, int danceType);  // variant 01 when there is no other
}  // namespace SDMotionConst

// Short tables of the names that most screens use.
namespace SDUnitMotionFileNameConst {
ENUM(CommonMotionMode, WAIT, HAPPY, RUN, WALK)
ENUM(CommonFacialUpMode, ANGRY, CHECK, HAPPY, NORMAL, SAD, SHINE, SHUT, SURPRISE, WINK_L, WINK_R)
ENUM(CommonFacialLowMode, ANGRY, ANGRY_CLOSE, ANGRY_OPEN, HAPPY, HAPPY_CLOSE, HAPPY_OPEN, NORMAL,
     NORMAL_CLOSE, NORMAL_OPEN, SAD, SAD_CLOSE, SAD_OPEN)
ENUM(LiveMotionMode, WAIT_1, IDLE, STEP_STANDARD, STEP_WIDE, STEP_JUMP, HOP, CLEAR, FAILED, EX_APPEAL, WAIT_2,
     WAIT_3)

inline constexpr const char* MOTION_NAMES[] = {"tresk_cmn_wait_", "tresk_cmn_happy_", "tresk_cmn_run_",
                                               "tresk_cmn_walk_"};
inline constexpr const char* MOTION_FACIAL_UP_NAMES[] = {
    "tresk_fa_angry_up", "tresk_fa_check",   "tresk_fa_happy_up",    "tresk_fa_normal_up", "tresk_fa_sad_up",
    "tresk_fa_shine_up", "tresk_fa_shut_up", "tresk_fa_surprise_up", "tresk_fa_wink_L",    "tresk_fa_wink_R"};
inline constexpr const char* MOTION_FACIAL_LOW_NAMES[] = {
    "tresk_fa_angry_low",  "tresk_fa_angry_low_close",  "tresk_fa_angry_low_open",
    "tresk_fa_happy_low",  "tresk_fa_happy_low_close",  "tresk_fa_happy_low_open",
    "tresk_fa_normal_low", "tresk_fa_normal_low_close", "tresk_fa_normal_low_open",
    "tresk_fa_sad_low",    "tresk_fa_sad_low_close",    "tresk_fa_sad_low_open"};
inline constexpr const char* LIVE_MOTION_NAMES[] = {
    "tresk_live_wait_01",    "tresk_live_idle_",   "tresk_live_step_standard_", "tresk_live_step_wide_",
    "tresk_live_step_jump_", "tresk_live_hop_",    "tresk_live_clear_",         "tresk_live_failed_",
    "tresk_ex_appeal",       "tresk_live_wait_02", "tresk_live_wait_03"};

std::string GetDanceTypeStr(int danceType);
int GetDanceType(int unitId);  // of her character; 0 when nobody knows her
std::string GetMotionName(CommonMotionMode mode);
std::string GetMotionName(CommonMotionMode mode, int danceType);
std::string GetMotionName(LiveMotionMode mode);
std::string GetMotionName(LiveMotionMode mode, int danceType);
std::string GetFacialUpName(CommonFacialUpMode mode);
std::string GetFacialLowName(CommonFacialLowMode mode);
std::string GetMotionNameByMotionType(int motionType, int motionMode);  // 0 common, 1 and 2 faces, 3 live
std::string GetMotionNameByUnitId(int unitId,
                                  const std::string& motionName);  // with the dance type of her character
std::string GetMotionNameByUnitId(int motionType, int motionMode, int unitId);
}  // namespace SDUnitMotionFileNameConst
