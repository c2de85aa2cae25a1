// The campaign's fixed names and numbers.
#pragma once

namespace PreregisterConst {
inline constexpr int MUSIC_ID_HOME = 15, MUSIC_ID_GACHA = 23;
inline constexpr int ITEM_ID_GOLD = 2050001, ITEM_ID_UNIT_EXP = 2050002, ITEM_ID_STAR = 2050003,
                     ITEM_ID_VUVIR_PT_TICKET = 9990001;
inline constexpr int HEADER_ITEM_IDS[] = {ITEM_ID_GOLD, ITEM_ID_UNIT_EXP, ITEM_ID_STAR,
                                          ITEM_ID_VUVIR_PT_TICKET};
inline constexpr const char *CONTROLLER = "PreregisterGacha",
                            *KEY_KEEP_GACHA_RESULT_ANIM_SKIP = "KEY_KEEP_GACHA_RESULT_ANIM_SKIP",
                            *KEY_KEEP_GACHA_CONFIRM_SKIP = "KEY_KEEP_GACHA_CONFIRM_SKIP",
                            *KEY_PREREGISTER_SOUND_MUTE = "KEY_PREREGISTER_SOUND_MUTE",
                            *TEMPLATE_ADDRESS = "Screen/Preregister/Template/{0}.template";
}  // namespace PreregisterConst
