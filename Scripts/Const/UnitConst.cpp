#include "Scripts/Const/UnitConst.h"

#include <initializer_list>
#include <utility>

namespace UnitConst {
namespace {
template <class E>
std::string Label(E value, std::initializer_list<std::pair<E, const char*>> labels) {
  for (auto& [v, text] : labels)
    if (v == value) return text;
  return {};
}
template <class E>
std::string Join(E set, const char* separator, std::initializer_list<std::pair<E, const char*>> labels) {
  std::string text;
  for (auto& [bit, label] : labels) {
    if (!Has(set, bit)) continue;
    if (!text.empty()) text += separator;
    text += label;
  }
  return text;
}
}  // namespace

const std::array<std::vector<int>, 6> Position::FORMATION_MAP = {
    {{}, {}, {-2, 2}, {-2, 0, 2}, {-2, -1, 1, 2}, {-2, -1, 0, 1, 2}}};

int CampToIndex(Camp camp) { return int(camp) >= 1 && int(camp) <= 8 ? int(camp) - 1 : 0; }
bool HasCampInMask(CampMask mask, Camp camp) { return uint32_t(mask) >> (uint32_t(camp) & 31) & 1; }
UnitType GetUnitTypeByUnitCategory(UnitCategory category) {
  return UnitType((int(category) * 2 & 7) | (int(category) / 4 & 1));
}

std::string GetCampMaskText(CampMask mask) {
  using enum CampMask;
  if (mask == FOUR_CAMPS) return "四陣営";
  std::string text = Join(
      mask, "、", {{VESTRAL, "ヴェストラル"}, {GANNOT, "ガノット"}, {TULMARE, "トゥルマーレ"}, {HESPELL, "ヘスペル"}});
  std::string others = mask == NO_FOUR_CAMPS
                           ? "四陣営以外"
                           : Join(mask, "、", {{OMBRIC, "オンブリック"}, {KELDRAS, "ケルドラ"}, {PASCUE, "パスキュー"}});
  return text.empty() || others.empty() ? text + others : text + "、" + others;
}
std::string GetUnitCategoryText(UnitCategory category) {
  using enum UnitCategory;
  return category == NONE ? "未設定" : Join(category, ",", {{IDOL, "アイドル"}, {FAN, "ファン"}, {BOSS, "ボス"}});
}
std::string GetAttackTypeText(AttackType type) {
  using enum AttackType;
  return Label(type, {{NONE, "ユニット依存"}, {PHYSICS, "物理"}, {MAGIC, "魔法"}});
}
std::string GetActionCodeText(ActionCode code) {
  return code == ActionCode::NONE ? "なし" : GetSkillIndexText(SkillIndex(code));
}
std::string GetSkillIndexText(SkillIndex index) {
  using enum SkillIndex;
  return Label(index, {{NORMAL_ATTACK, "通常攻撃"},
                       {EX_SKILL, "EXスキル"},
                       {SKILL_2, "スキル2"},
                       {SKILL_3, "スキル3"},
                       {SKILL_4, "スキル4"},
                       {SKILL_EQUIP, "専用装備"},
                       {SKILL_INTERIOR, "専用家具"}});
}
std::string GetSkillLevelText(SkillLevelType type) {
  using enum SkillLevelType;
  std::string text = Label(type, {{SKILL_CATALYST, "ユニットアビリティ"},
                                  {JOB_BUFF1, "技能1"},
                                  {JOB_BUFF2, "技能2"},
                                  {JOB_BUFF3, "技能3"},
                                  {JOB_BUFF_EXTRA, "技能拡張"},
                                  {ARTIFACT, "チャーム"}});
  return text.empty() ? GetSkillIndexText(SkillIndex(type)) : text;
}
std::string GetSkillModeText(SkillMode mode) {
  using enum SkillMode;
  return Label(mode, {{ACTIVE, "アクティブ"}, {PASSIVE, "パッシブ"}, {ACTIVE_EX, "EXスキル"}});
}
std::string GetFormationLineText(FormationLine line) {
  using enum FormationLine;
  return Label(line, {{NONE, "未設定"}, {FRONT, "前列"}, {BACK, "後列"}});
}
std::string GetUnitTypeText(UnitType type) {
  using enum UnitType;
  return Join(type, "、",
              {{BOSS, "ボス"},
               {IDOL, "アイドル"},
               {FAN, "ファン"},
               {NON_BOSS, "ボス以外（バフ専用）"},
               {NON_IDOL, "アイドル以外（バフ専用）"}});
}
std::string GetJobText(Job job) {
  using enum Job;
  return Label(job, {{NONE, "なし"},
                     {WARRIOR, "ボーカル担当（戦士）"},
                     {TANK, "リーダー担当（タンク）"},
                     {RANGER, "ユーモア担当（レンジャー）"},
                     {MAGE, "ダンス担当（メイジ）"},
                     {SUPPORT, "サポート担当（サポート）"}});
}
}  // namespace UnitConst
