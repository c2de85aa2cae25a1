// The vocabulary of sounds that all screens share.
#pragma once
#include "Engine/Core/Enum.h"

struct SoundData {
  static constexpr int DEFAULT_VOLUME_BGM = 20, DEFAULT_VOLUME_SE = 50, DEFAULT_VOLUME_VOICE = 50;
  static constexpr float BATTLE_SE_VOLUME = 1;

  ENUM_IN_CLASS(Category, BGM, SE_COMMON, SE_NONE, VOICE, SONG, SE_BATTLE_ENV, SE_BATTLE_HIT_DAMAGE,
                SE_BATTLE_HIT_HEAL, SE_BATTLE_HIT_BUFF, SE_BATTLE_HIT_DEBUFF)

  struct BGM {
    static constexpr int MAX_AUDIO_BGM = 2;
    enum MusicID {
      SONG_0010 = 1,
      SONG_0020 = 2,
      SONG_0030 = 3,
      SONG_0040 = 4,
      SONG_0050 = 5,
      SONG_0060 = 6,
      SONG_0070 = 7,
      SONG_0080 = 8,
      SONG_0090 = 9,
      SONG_0100 = 10,
      SONG_0110 = 11,
      SONG_0120 = 12,
      SONG_0130 = 13,
      SONG_0140 = 14,
      BGM_0010 = 15,
      BGM_0020 = 16,
      BGM_0030 = 17,
      BGM_0040 = 18,
      BGM_0050 = 19,
      BGM_0060 = 20,
      BGM_0070 = 21,
      BGM_0080 = 22,
      BGM_0090 = 23,
      BGM_0100 = 24,
      SONG_0011 = 25,
      SONG_0021 = 26,
      SONG_0031 = 27,
      SONG_0041 = 28,
      SONG_0051 = 29,
      SONG_0061 = 30,
      SONG_0071 = 31,
      SONG_0081 = 32,
      SONG_0091 = 33,
      SONG_0101 = 34,
      SONG_0111 = 35,
      SONG_0121 = 36,
      SONG_0131 = 37,
      SONG_0141 = 38,
      BGM_1010 = 39,
      BGM_1020 = 40,
      BGM_1030 = 41,
      BGM_1040 = 42,
      BGM_1050 = 43,
      BGM_1060 = 44,
      BGM_1070 = 45,
      BGM_1080 = 46,
      BGM_1090 = 47,
      BGM_1100 = 48,
      BGM_1110 = 49,
      BGM_1120 = 50,
      BGM_1130 = 51,
      BGM_1140 = 52,
      SONG_0022 = 53,
      SONG_0023 = 54
    };
  };

  struct SE {
    static constexpr float ATTENUATION_RATIO_DEFAULT = 0.7f, ATTENUATION_RATIO_LOW = 0.5f;
    static constexpr int MAX_AUDIO_SE = 30;
    enum class Type {
      NONE,
      COMMON,
      BATTLE_ENV,
      BATTLE_HIT_DAMAGE,
      BATTLE_HIT_HEAL,
      BATTLE_HIT_BUFF,
      BATTLE_HIT_DEBUFF
    };
    enum Num {
      NONE = 10,
      COMMON = 10,
      BATTLE_ENV = 10,
      BATTLE_HIT = 6,
      BATTLE_HIT_ATTENUATION = 4,
      BATTLE_HIT_LOW = 3,
      BATTLE_HIT_ATTENUATION_LOW = 2
    };
    enum class Mode { DEFAULT, LOW_CHANNELS };
    static Category CategoryOf(Type type) {
      switch (type) {
        case Type::COMMON:
          return Category::SE_COMMON;
        case Type::BATTLE_ENV:
          return Category::SE_BATTLE_ENV;
        case Type::BATTLE_HIT_DAMAGE:
          return Category::SE_BATTLE_HIT_DAMAGE;
        case Type::BATTLE_HIT_HEAL:
          return Category::SE_BATTLE_HIT_HEAL;
        case Type::BATTLE_HIT_BUFF:
          return Category::SE_BATTLE_HIT_BUFF;
        case Type::BATTLE_HIT_DEBUFF:
          return Category::SE_BATTLE_HIT_DEBUFF;
        default:
          return Category::SE_NONE;
      }
    }

    // The names of the effects.
    static constexpr const char
        *SE_COMMON_GAME_START = "se_live_start",
        *SE_COMMON_START_BATTLE = "se_live_start", *SE_LIVE_START = "se_live_start",
        *SE_COMMON_OK = "se_sys_button_go", *SE_COMMON_CANCEL = "se_sys_button_back",
        *SE_COMMON_RETURN_BUTTON = "se_sys_button_back", *SE_COMMON_TAP = "se_sys_button_go_light",
        *SE_COMMON_BUTTON = "se_sys_button_go_light", *SE_COMMON_GET_ITEM = "se_sys_item_get",
        *SE_COMMON_ITEM_INTO_BAG = "se_sys_item_suction", *SE_COMMON_OPEN_WINDOW = "se_sys_window_open",
        *SE_COMMON_OPEN_WINDOW_XS = "se_sys_window_open",
        *SE_COMMON_OPEN_WINDOW_CAUTION = "se_sys_window_open",
        *SE_COMMON_CLOSE_WINDOW = "se_sys_window_close", *SE_COMMON_WIN = "se_live_win",
        *SE_LIVE_WIN = "se_live_win", *SE_COMMON_WIN_BACK_GROUND = "se_sys_bgbattle_result",
        *SE_COMMON_LOSE = "se_live_lose", *SE_LIVE_LOSE = "se_live_lose",
        *SE_COMMON_LEVEL_UP = "se_sys_idol_lvup", *SE_COMMON_POTENCIAL_LEVEL_UP = "se_potential_rank_up",
        *SE_COMMON_GAUGE_UP = "se_sys_gauge_up", *SE_COMMON_EQUIPMENT_LEVEL_UP = "se_sys_equip_lvup",
        *SE_COMMON_EQUIPMENT_RANK_UP = "se_sys_equip_evolution",
        *SE_COMMON_EQUIPMENT_EVOLUTION = "se_sys_equip_evolution",
        *SE_COMMON_EQUIPMENT_WEAR = "se_sys_equip_wear",
        *SE_COMMON_EXCLUSIVE_EQUIPMENT_EVOLUTION = "se_sys_exclusive_equip_evolution",
        *SE_COMMON_CONGRATULATIONS = "se_sys_unit_evolution_1",
        *SE_COMMON_MAX_RANK_UP = "se_sys_unit_evolution_2", *SE_COMMON_PLAYER_LEVEL_UP = "se_sys_player_lvup",
        *SE_COMMON_TRANSITION = "se_sys_transition", *SE_COMMON_SCREEN_UNIT = "se_sys_transition",
        *SE_COMMON_SCREEN_SHOP = "se_sys_transition", *SE_COMMON_SCREEN_TERRITORY = "se_sys_transition",
        *SE_COMMON_SCREEN_FIELD = "se_sys_transition", *SE_COMMON_SCREEN_HOME = "se_sys_transition",
        *SE_COMMON_SCREEN_ARENA = "se_sys_transition", *SE_COMMON_SCREEN_TOWER = "se_sys_transition",
        *SE_COMMON_SCREEN_DUNGEON = "se_sys_transition", *SE_COMMON_SCREEN_LABYRINTH = "se_sys_transition",
        *SE_COMMON_SCREEN_UNIT_RANK_UP = "se_sys_transition",
        *SE_COMMON_SCREEN_LEVEL_SYNC = "se_sys_transition", *SE_COMMON_SCREEN_GACHA = "se_sys_transition",
        *SE_COMMON_SCREEN_FORTUNE_GACHA = "se_sys_transition",
        *SE_COMMON_SCREEN_UNIT_RESET = "se_sys_transition", *SE_COMMON_SCREEN_GUILD = "se_sys_transition",
        *SE_COMMON_SCREEN_MUSEUM = "se_sys_transition", *SE_COMMON_SCREEN_MEMORIAL_ROOM = "se_sys_transition",
        *SE_COMMON_SCREEN_GIFT_PACK = "se_sys_transition", *SE_COMMON_SCREEN_SHOP_TRADE = "se_sys_transition",
        *SE_COMMON_SCREEN_HOTEL = "se_sys_transition", *SE_COMMON_SCREEN_LEGION = "se_sys_transition",
        *SE_COMMON_SCREEN_DUNGEON_EVENT = "se_sys_transition",
        *SE_COMMON_SCREEN_DISPATCH_MISSION = "se_sys_transition",
        *SE_COMMON_TALK_NOTIFICATION = "se_talk_message_notification",
        *SE_COMMON_TALK_ARRIVED = "se_talk_message_arrived",
        *SE_COMMON_MISSION_COMPLETE = "se_sys_mission_complete", *SE_UNLOCK_STAGING = "se_interiorgacha_open",
        *SE_LIVE_DAMAGE = "se_live_damage", *SE_LIVE_CRITICAL = "se_live_damage_critical",
        *SE_LIVE_GUARD = "se_live_damage_cut", *SE_LIVE_HEAL = "se_live_heal",
        *SE_PROMOTION_USED_HEAL = "se_live_heal", *SE_PROMOTION_USED_REVIVE = "se_live_heal",
        *SE_LIVE_SHIELD = "se_live_shield", *SE_LIVE_BUFF = "se_live_buff",
        *SE_LIVE_DEBUFF = "se_live_debuff", *SE_LIVE_CC = "se_live_control", *SE_LIVE_DOWN = "se_live_down",
        *SE_LIVE_BUZZ = "se_live_rustle_s", *SE_LIVE_CHEERS_S = "se_live_single_cheers_small",
        *SE_LIVE_CHEERS_S_LOOP = "se_live_cheers_small_s", *SE_LIVE_CHEESS_L = "se_live_single_cheers_big",
        *SE_BATTLE_SINGLE_CHEERS_BIG = "se_live_single_cheers_big",
        *SE_LIVE_CHEESS_L_LOOP = "se_live_cheers_big_s", *SE_LIVE_EX_SKILL = "se_live_exskill",
        *SE_BATTLE_CUTIN_EX = "se_live_exskill", *SE_LIVE_SPOT_LIGHT = "se_live_spotlight",
        *SE_LIVE_FEVER_START = "se_live_fever_start", *SE_LIVE_FEVER_LOOP = "se_live_fevertime_s",
        *SE_PROMOTION_LIFT_SWITCH = "se_promotion_lift_switch",
        *SE_PROMOTION_LIFT_FLOOR = "se_promotion_lift_floor", *SE_PROMOTION_WARP = "se_promotion_warp_vr",
        *SE_PROMOTION_PUNCH_FIRE = "se_promotion_punch_fire",
        *SE_PROMOTION_IRON_BALL_STOP = "se_promotion_punch_clash",
        *SE_PROMOTION_BOX_CRASH = "se_promotion_punch_clash",
        *SE_PROMOTION_PANEL_APPEAR = "se_promotion_panel_appearance",
        *SE_PROMOTION_BUS = "se_adv_single_car_driving", *SE_SUGOROKU_DICE = "se_sugoroku_dice",
        *SE_SUGOROKU_EXPLOSION = "se_sugoroku_explosion", *SE_ADV_SINGLE_KIRA = "se_adv_single_kira";
  };
};
