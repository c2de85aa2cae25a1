#include "Scripts/Const/UnitConst.h"

#include "Libraries/Orrel/Utils/ConstMap.h"

namespace UnitConst {
namespace {
// The names of the bits that are set, in the order of the table.
template <size_t N>
std::string JoinBits(int bits, const ConstMap<int, const char*, N>& names, const char* between) {
  std::string text;
  for (auto& [bit, name] : names)
    if (bits & bit) text += (text.empty() ? "" : between) + std::string(name);
  return text;
}
}  // namespace

std::string GetCampMaskText(int mask) {
  if (mask == int(CampMask::FOUR_CAMPS)) return "四陣営";
  if (mask == int(CampMask::NO_FOUR_CAMPS)) return "四陣営以外";
  static constexpr auto names = MakeMap<int, const char*>({{int(CampMask::VESTRAL), "ヴェストラル"},
                                                           {int(CampMask::GANNOT), "ガノット"},
                                                           {int(CampMask::TULMARE), "トゥルマーレ"},
                                                           {int(CampMask::HESPELL), "ヘスペル"},
                                                           {int(CampMask::OMBRIC), "オンブリック"},
                                                           {int(CampMask::KELDRAS), "ケルドラ"},
                                                           {int(CampMask::PASCUE), "パスキュー"}});
  return JoinBits(mask, names, "、");
}

std::string GetUnitCategoryText(UnitCategory category) {
  if (category == UnitCategory::NONE) return "未設定";
  static constexpr auto names = MakeMap<int, const char*>({{1, "アイドル"}, {2, "ファン"}, {4, "ボス"}});
  return JoinBits(int(category), names, ",");
}

std::string GetUnitTypeText(UnitType type) {
  static constexpr auto names =
      MakeMap<int, const char*>({{int(UnitType::BOSS), "ボス"},
                                 {int(UnitType::IDOL), "アイドル"},
                                 {int(UnitType::FAN), "ファン"},
                                 {int(UnitType::NON_BOSS), "ボス以外（バフ専用）"},
                                 {int(UnitType::NON_IDOL), "アイドル以外（バフ専用）"}});
  return JoinBits(int(type), names, "、");
}

const char* GetAttackTypeText(AttackType type) {
  static constexpr auto names = MakeMap<AttackType, const char*>(
      {{AttackType::NONE, "ユニット依存"}, {AttackType::PHYSICS, "物理"}, {AttackType::MAGIC, "魔法"}});
  return names.GetOrDefault(type, "");
}

const char* GetActionCodeText(ActionCode code) {
  return code == ActionCode::NONE ? "なし" : int(code) > 24 ? "" : GetSkillIndexText(SkillIndex(code));
}

const char* GetSkillIndexText(SkillIndex index) {
  static constexpr auto names = MakeMap<SkillIndex, const char*>({{SkillIndex::NORMAL_ATTACK, "通常攻撃"},
                                                                  {SkillIndex::EX_SKILL, "EXスキル"},
                                                                  {SkillIndex::SKILL_2, "スキル2"},
                                                                  {SkillIndex::SKILL_3, "スキル3"},
                                                                  {SkillIndex::SKILL_4, "スキル4"},
                                                                  {SkillIndex::SKILL_EQUIP, "専用装備"},
                                                                  {SkillIndex::SKILL_INTERIOR, "専用家具"}});
  return names.GetOrDefault(index, "");
}

const char* GetSkillLevelText(SkillLevelType type) {
  static constexpr auto names =
      MakeMap<SkillLevelType, const char*>({{SkillLevelType::SKILL_CATALYST, "ユニットアビリティ"},
                                            {SkillLevelType::JOB_BUFF1, "技能1"},
                                            {SkillLevelType::JOB_BUFF2, "技能2"},
                                            {SkillLevelType::JOB_BUFF3, "技能3"},
                                            {SkillLevelType::JOB_BUFF_EXTRA, "技能拡張"},
                                            {SkillLevelType::ARTIFACT, "チャーム"}});
  auto* name = names.Find(type);
  return name ? *name : GetSkillIndexText(SkillIndex(type));
}

const char* GetSkillModeText(SkillMode mode) {
  static constexpr auto names = MakeMap<SkillMode, const char*>({{SkillMode::ACTIVE, "アクティブ"},
                                                                 {SkillMode::PASSIVE, "パッシブ"},
                                                                 {SkillMode::ACTIVE_EX, "EXスキル"}});
  return names.GetOrDefault(mode, "");
}

const char* GetFormationLineText(FormationLine line) {
  static constexpr auto names = MakeMap<FormationLine, const char*>(
      {{FormationLine::NONE, "未設定"}, {FormationLine::FRONT, "前列"}, {FormationLine::BACK, "後列"}});
  return names.GetOrDefault(line, "");
}

const char* GetJobText(Job job) {
  static constexpr auto names = MakeMap<Job, const char*>({{Job::NONE, "なし"},
                                                           {Job::WARRIOR, "ボーカル担当（戦士）"},
                                                           {Job::TANK, "リーダー担当（タンク）"},
                                                           {Job::RANGER, "ユーモア担当（レンジャー）"},
                                                           {Job::MAGE, "ダンス担当（メイジ）"},
                                                           {Job::SUPPORT, "サポート担当（サポート）"}});
  return names.GetOrDefault(job, "");
}
}  // namespace UnitConst
