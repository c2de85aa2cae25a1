/*
 * Builds the table that translates between the names of state-effect ids and their numbers. Build
 * writes irregular names out one by one and generates the regular ones from a start value, a
 * running number or a formula over skill slot and suffix. NamesOf runs it on the first call and
 * then returns the same table. Positions in the name lists decide the numbers, so reordering a
 * list or inserting into it changes the ids that follow.
 */
#include "Screens/Battle/StateEffect/StateEffectID.h"

namespace StateEffectConst {
namespace {

struct Names {
  Engine::EnumTable table;
  void Add(std::string name, int value) { table.items.emplace_back(std::move(name), value); }
  // NAME_1, NAME_2 ... with running values.
  int Row(const std::string& name, int from, int count) {
    for (int i = 1; i <= count; ++i) Add(name + "_" + std::to_string(i), from++);
    // Gives back the next free value, so that rows can be chained: four names from 1001 take 1001
    // to 1004 and return 1005.
    return from;
  }
};

// What each skill slot has of its own; the spellings HELA and TEMPTATIO are those of the stored data.
const std::vector<std::string>& SlotSuffixes() {
  // The position in this list goes into the id formula in Build: SP is 0, DAMAGE_1 is 1, BUFF_1 is
  // 9, and the last, CC_2, is 67. A new suffix may only go at the end, or the ids of those behind
  // it move.
  static const std::vector<std::string> all = [] {
    std::vector<std::string> s{"SP"};
    auto add = [&](const char* name, int count) {
      for (int i = 1; i <= count; ++i) s.push_back(std::string(name) + "_" + std::to_string(i));
    };
    add("DAMAGE", 4);
    s.insert(s.end(), {"HEAL_1", "HELA_2", "HEAL_3", "HEAL_4"});
    for (auto* name : {"BUFF", "DEBUFF", "EMPTY", "DOT"}) add(name, 4);
    add("MARKER", 3);
    for (auto* name : {"SHIELD", "NO_DAMAGE", "CANCEL", "STUN", "STOP", "NO_SKILL", "TEMPTATIO",
                       "FORCED_TARGET", "AWAY", "MONITOR", "COUNTER", "DOT_EVENT"})
      add(name, 2);
    add("ATTACH_TRIGGER", 3);
    for (auto* name : {"TARGET_PRIORITY", "CHANGE", "CONNECTOR", "ANTI"}) add(name, 2);
    add("UNIQUE", 3);
    add("CC", 2);
    return s;
  }();
  return all;
}

Engine::EnumTable Build() {
  Names n;
  // The values of names that are also members of the enum StateEffectID are written in both places
  // and have to agree.
  for (auto& [name, value] :
       std::initializer_list<std::pair<const char*, int>>{{"NONE", 0},
                                                          {"CMN_DEAD", 1},
                                                          {"CMN_DRAIN", 3},
                                                          {"CMN_FEVER_POSITIVE", 4},
                                                          {"CMN_FEVER_NEGATIVE", 5},
                                                          {"CMN_BOSS_BERSERK", 6},
                                                          {"CMN_INHERIT_PHYSICS_DAMAGE_100", 7},
                                                          {"CMN_INHERIT_MAGIC_DAMAGE_100", 8}})
    n.Add(name, value);
  n.Row("STATUS", 51, 8);
  const std::pair<const char*, int> slots[] = {
      {"NORMAL_ATTACK", 101}, {"EX_SKILL", 111},    {"SKILL_2", 121},       {"SKILL_3", 131},
      {"SKILL_4", 141},       {"SKILL_EQUIP", 201}, {"SKILL_INTERIOR", 211}};
  // Five names for each slot, for example SKILL_2_1 to SKILL_2_5 as 121 to 125.
  for (auto& [name, from] : slots) n.Row(name, from, 5);
  // From here the rows follow each other without gaps: every row starts where the last one ended.
  // SHIELD takes 1001 to 1004, NO_DAMAGE starts at 1005, and the chain ends with ANTI_2 at 1086,
  // below the 1100 where the next block begins. A longer row shifts all rows after it.
  int at = 1001;
  for (auto* name : {"SHIELD", "NO_DAMAGE", "STUN", "STOP", "NO_SKILL", "NO_TEMPTATION", "FORCED_TARGET",
                     "AWAY", "CHANGE", "ACTION", "TARGET_PRIORITY", "COUNTER", "MONITOR", "ATTACH_TRIGGER"})
    at = n.Row(name, at, 4);
  for (auto* name : {"DOT", "DOT_EVENT"}) at = n.Row(name, at, 2);
  for (auto* name : {"DAMAGE", "HEAL", "BUFF", "DEBUFF"}) at = n.Row(name, at, 4);
  for (auto* name : {"EMPTY", "MARKER", "CANCEL", "CONNECTOR", "ANTI"}) at = n.Row(name, at, 2);
  // The normal attack uses the block from 1100 to 1109, as if it had code 0 in the formula below,
  // but with suffixes of its own.
  n.Add("NORMAL_ATTACK_SP", 1100);
  n.Row("NORMAL_ATTACK_DAMAGE", 1101, 5);
  n.Row("NORMAL_ATTACK_HEAL", 1106, 4);
  // Each code stands for ten values. Codes 10 and 11 come out as 1200 and 1210, beyond the 1140
  // block of SKILL_4.
  const std::pair<const char*, int> codes[] = {{"EX_SKILL", 1}, {"SKILL_2", 2},      {"SKILL_3", 3},
                                               {"SKILL_4", 4},  {"SKILL_EQUIP", 10}, {"SKILL_INTERIOR", 11}};
  for (auto& [name, code] : codes)
    for (int i = 0; i < int(SlotSuffixes().size()); ++i)
      n.Add(std::string(name) + "_" + SlotSuffixes()[i],
            i == 0 ? 1100 + 10 * code : (1 + (i - 1) / 9) * 1000 + 100 + 10 * code + 1 + (i - 1) % 9);
  n.Row("FREE", 1501, 8);
  // No underscore stands before the digit here, so Row cannot make these names.
  for (int i = 1; i <= 8; ++i) n.Add("FREE_A" + std::to_string(i), 1600 + i);
  for (int i = 1; i <= 8; ++i) n.Add("FREE_B" + std::to_string(i), 1610 + i);
  for (auto& [name, value] :
       std::initializer_list<std::pair<const char*, int>>{{"STUN", 9001},
                                                          {"NO_SKILL", 9003},
                                                          {"FEAR", 9004},
                                                          {"FASCINATION", 9005},
                                                          {"TEMPTATION", 9006},
                                                          {"BIND", 9007},
                                                          {"ICE", 9008},
                                                          {"STONE", 9009},
                                                          {"FORCE_TARGET", 9010},
                                                          {"CANCEL_BUFF", 9101},
                                                          {"CANCEL_DEBUFF", 9102},
                                                          {"CANCEL_CC", 9103},
                                                          {"ANTI_BUFF", 9201},
                                                          {"ANTI_DEBUFF", 9202},
                                                          {"ANTI_CC", 9203},
                                                          {"NO_DAMAGE", 9204},
                                                          {"SHIELD", 9205},
                                                          {"EFFECT_DAMAGE", 9301},
                                                          {"EFFECT_HEAL", 9302},
                                                          {"EFFECT_BUFF", 9303},
                                                          {"EFFECT_DEBUFF", 9304},
                                                          {"EFFECT_CC", 9305},
                                                          {"EFFECT_SKILL", 9306},
                                                          {"EFFECT_EXSKILL", 9307},
                                                          {"DAMAGE_99M", 9401},
                                                          {"DAMAGE_1PER", 9402},
                                                          {"DAMAGE_10PER", 9403},
                                                          {"TARGET_PRIORITY_UP_5", 9404},
                                                          {"TARGET_PRIORITY_DOWN_5", 9405},
                                                          {"BUFF_ATTACK", 9501},
                                                          {"BUFF_DEFENSE", 9502},
                                                          {"BUFF_CRITICAL", 9503},
                                                          {"DEBUFF_ATTACK", 9601},
                                                          {"DEBUFF_DEFENSE", 9602},
                                                          {"DEBUFF_CRITICAL", 9603}})
    n.Add(std::string("DEBUG_") + name, value);
  // Adds groups of six letters with negative values: group 1, letter A on base 1000 is 01_A with
  // -1011, and group 6, letter F is 06_F with -1066. The skip leaves out the first letters of
  // group 1 only.
  auto letters = [&](const char* prefix, int base, int groups, int skip) {
    for (int g = 1; g <= groups; ++g)
      for (int x = g == 1 ? 1 + skip : 1; x <= 6; ++x)
        n.Add(prefix + std::string(g < 10 ? "0" : "") + std::to_string(g) + "_" + char('A' + x - 1),
              -(base + 10 * g + x));
  };
  n.Add("SHARED_CMN_FLINCH", -1001);
  letters("SHARED_CMN_", 1000, 6, 0);
  const char* jobs[] = {"WARRIOR_SKILL_1_DEBUFF", "MAGE_SKILL_2_EMPTY", "MAGE_SKILL_2_HEAL",
                        "MAGE_SKILL_2_DUP_HEAL",  "RESERVED_5",         "RESERVED_6"};
  // The position in jobs gives the value, from -1101 down to -1106.
  for (int i = 0; i < 6; ++i) n.Add(std::string("SHARED_CMN_JOB_BUFF_") + jobs[i], -1101 - i);
  for (auto& [name, value] :
       std::initializer_list<std::pair<const char*, int>>{{"HAPPENING", -1201},
                                                          {"HAPPENING_HALF_HP", -1202},
                                                          {"HAPPENING_DEBUFF_ATTACK", -1203},
                                                          {"HAPPENING_STUN", -1204},
                                                          {"ANTI_HAPPENING", -1250}})
    n.Add(std::string("SHARED_CMN_STAGE_GIMMICK_") + name, value);
  // These two occupy the places of 01_A and 01_B in the enemy range, which is why letters skips
  // two below and starts with 01_C at -5013.
  n.Add("SHARED_ENEMY_902001_DEBUFF", -5011);
  n.Add("SHARED_ENEMY_902001_FASCINATION", -5012);
  letters("SHARED_ENEMY_", 5000, 20, 2);
  return n.table;
}

}  // namespace

// The argument only selects the overload by its type; its value is not used.
const Engine::EnumTable& NamesOf(StateEffectID) {
  static const Engine::EnumTable table = Build();
  return table;
}

}  // namespace StateEffectConst
