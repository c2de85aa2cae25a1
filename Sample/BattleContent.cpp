#include "Sample/BattleContent.h"

#include <filesystem>
#include <set>
#include <sstream>

#include "Engine/Device/Files.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Sample/Server/Content.h"
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"

using UnitConst::ActivityTagType;

namespace Sample {
static BattleTutorialSettings BattleTutorial() {
  BattleTutorialSettings tutorial;
  Engine::Fill(tutorial, Content::Record("BattleTutorial"));
  for (auto& row : Content::Table("BattleTutorialProcess")) {
    auto& process = tutorial.ProcessList.emplace_back();
    Engine::Fill(process, row);
    for (auto& line : Content::Table("BattleTutorialMessage")) {
      if (line["ProcessName"].ToText() != process.ProcessName) continue;
      auto& message = process.DataList.emplace_back();
      Engine::Fill(message, line);
      message.Name = "朝凪ほのか";
      message.Position = {line["x"].Or(0.f), line["y"].Or(0.f)};
      message.MessageList = {Engine::Replace(line["Text"].ToText(), "\\n", "\n")};
    }
  }
  return tutorial;
}
static std::string SkillFolder() { return Engine::ProgramFolder() + "Sample/Content/StateEffect"; }

static BattleAssets BattleTuning() {
  BattleAssets made;
  made.Config.FeverValueRatio = 600;  // two stuns in time start the fever
  made.Config.FeverDownValue = 150;
  for (auto& row : Content::Table("BattleCcPriority"))
    Engine::Fill(made.Config.BasicEffectCcPriorityList.emplace_back(), row);
  for (auto& row : Content::Table("BattleEffectIcon")) {
    auto& all = made.Config.BasicEffectDefaultUISettingsList;
    BasicUISettings usual;
    Engine::Fill(usual, row);
    BattleConfig::BasicEffectDefaultUISettings entry;
    Engine::Fill(entry, row);
    if (all.empty() || all.back().BasicEffectTag != entry.BasicEffectTag) all.push_back(entry);
    auto& variants = all.back().UISettingsList;
    usual.Icon = "buff_icon/buff_icon_" + std::to_string(int(entry.BasicEffectTag));
    variants.push_back(std::move(usual));
  }
  auto& objects = made.Config.StateEffectObject;
  const std::pair<decltype(&objects.Stun), const char*> lasting[] = {{&objects.Stun, "stun"},
                                                                     {&objects.Shield, "shield"},
                                                                     {&objects.NoDamage, "no_damage"},
                                                                     {&objects.DotDamage, "dot_damage"},
                                                                     {&objects.DotRecovery, "dot_recovery"}};
  for (auto& [info, name] : lasting) info->Template = std::string("battle_effect/") + name;
  auto& flashes = made.Config.StateEffectOneShotObject;
  const std::pair<decltype(&flashes.Hit), const char*> short_[] = {
      {&flashes.Hit, "flash_hit"},   {&flashes.HitEx, "flash_hit_ex"},  {&flashes.Heal, "flash_heal"},
      {&flashes.Buff, "flash_buff"}, {&flashes.Debuff, "flash_debuff"}, {&flashes.Cc, "flash_cc"}};
  for (auto& [info, name] : short_) {
    info->Template = std::string("battle_effect/") + name;
    info->MaxStack = 2;
    info->Duration = .8f;
  }
  for (auto field : {StageConst::StageFieldType::IDOL_VS_FAN, StageConst::StageFieldType::IDOL_VS_IDOL,
                     StageConst::StageFieldType::IDOL_VS_FAN_BOSS})
    made.StageConfig.UnitActivitySettingsList.push_back(
        {field,
         {ActivityTagType::LAST_HIT, ActivityTagType::DPS, ActivityTagType::HPS, ActivityTagType::CC},
         field != StageConst::StageFieldType::IDOL_VS_IDOL});
  made.UnitConfig.AdminUnitData = Content::Record("BattleAdmin");
  made.Tutorial = BattleTutorial();
  return made;
}
std::shared_ptr<const BattleAssets> SampleBattleAssets() {
  static const auto assets = [] {
    auto made = std::make_shared<BattleAssets>(BattleTuning());
    auto library = std::make_shared<StateEffectLibrary>();
    library->ReadFolder(SkillFolder());
    made->Masters = library;
    return made;
  }();
  return assets;
}

// ---------------------------------------------------------------- as assets
// The texts of all masters by name.
static const std::map<std::string, std::string>& SkillTexts() {
  static const auto texts = [] {
    std::map<std::string, std::string> all;
    std::string* master = nullptr;
    for (auto& entry : std::filesystem::directory_iterator(SkillFolder())) {
      std::istringstream lines(Engine::ReadFile(entry.path()));
      for (std::string line; std::getline(lines, line);) {
        if (line.starts_with("master ")) master = &all[Engine::SplitAtBlanks(line)[1]];
        if (master) *master += line + "\n";
      }
    }
    return all;
  }();
  return texts;
}
// Adds the text of a master after those of the masters that it includes.
static void AddSkillText(const std::string& name, std::string& text, std::set<std::string>& known) {
  auto master = SkillTexts().find(name);
  if (master == SkillTexts().end() || !known.insert(name).second) return;
  std::istringstream lines(master->second);
  for (std::string line; std::getline(lines, line);)
    if (line.starts_with("include ")) AddSkillText(Engine::SplitAtBlanks(line)[1], text, known);
  text += master->second;
}
static std::string SkillText(const std::string& name) {  // empty where there is no such master
  std::string text;
  std::set<std::string> known;
  AddSkillText(name, text, known);
  return text;
}
static std::string FigureText(std::string_view kind, bool isShareOfHp, double value) {
  struct Figure {
    std::string_view kind;
    const char* text;
    int factor = 100;
  };
  static constexpr Figure FIGURES[] = {{"Damage", "ダメージ：攻撃力の{0}%"},
                                       {"Heal", "回復：攻撃力の{0}%"},
                                       {"HealSP", "SP：+{0}", 1},
                                       {"Shield", "シールド：攻撃力の{0}%"},
                                       {"BuffAttack", "攻撃力：+{0}%"},
                                       {"BuffDefense", "防御力：+{0}%"},
                                       {"BuffSpeed", "速度：+{0}%"},
                                       {"BuffCritical", "クリティカル率：+{0}%"},
                                       {"BuffEvade", "回避率：+{0}%"},
                                       {"BuffAttackDamage", "与えるダメージ：+{0}%"},
                                       {"BuffDefenseDamage", "受けるダメージ：-{0}%"},
                                       {"BuffCutDamage", "受けるダメージ：-{0}%"},
                                       {"BuffHealRatio", "回復量：+{0}%"},
                                       {"DebuffAttack", "攻撃力：-{0}%"},
                                       {"DebuffDefense", "防御力：-{0}%"},
                                       {"DebuffDefenseDamage", "受けるダメージ：+{0}%"},
                                       {"DebuffHealRatio", "回復量：-{0}%"},
                                       {"CustomBoostAntiStun", "与えるダメージ：+{0}%"},
                                       {"level", "効果時間：{0}秒", 1}};
  auto figure = std::ranges::find(FIGURES, kind, &Figure::kind);
  if (figure == std::end(FIGURES)) return "";
  const std::string text = Engine::Format(figure->text, Engine::Format("{0:0.#}", value * figure->factor));
  return isShareOfHp ? Engine::Replace(text, "攻撃力", "最大HP") : text;
}
std::array<std::string, 4> SkillFigures(int unitId, int skill) {
  static constexpr const char* SKILLS[] = {"", "EX_SKILL", "SKILL_2", "SKILL_3", "SKILL_4"};
  const std::string ofSkill = std::string("LevelType=") + SKILLS[skill];
  std::array<std::string, 4> figures;
  std::istringstream lines(SkillText("unit/" + std::to_string(unitId)));
  bool isOfSkill = false;
  for (std::string line; std::getline(lines, line);) {
    if (line.starts_with("effect ")) isOfSkill = std::ranges::count(Engine::SplitAtBlanks(line), ofSkill) > 0;
    if (!isOfSkill || line.find('/') == line.npos) continue;
    const auto words = Engine::SplitAtBlanks(line);
    const bool isShareOfHp = std::ranges::count(words, "Type=MAX_HP_RATIO") > 0;
    for (auto& word : words) {
      if (!word.starts_with("Value=") && !word.starts_with("BaseRatio=") && !word.starts_with("Duration="))
        continue;
      const auto values = Engine::Split(word.substr(word.find('=') + 1), "/");
      if (values.size() != figures.size()) continue;
      for (size_t i = 0; i < values.size(); ++i) {
        const std::string text = FigureText(words[0], isShareOfHp, std::atof(values[i].c_str()));
        if (figures[i].find(text) == text.npos) figures[i] += (figures[i].empty() ? "" : "、") + text;
      }
    }
  }
  return figures;
}

// "UnitSkillConfig/unit_skill_config_100101/battle_unit_100101.prefab"
static std::string UnitSkills(std::string address) {
  int id = 0;
  if (std::sscanf(address.c_str(), "UnitSkillConfig/unit_skill_config_%d", &id) != 1) return {};
  return SkillText(id ? "unit/" + std::to_string(id) : "common");
}
// "ItemSkillConfig/job/job_001/state_effect/master_job_001.asset"
static std::string ItemSkills(std::string address) {
  const std::string name = address.substr(address.rfind('/') + 1);
  int id = 0, job = 0;
  if (std::sscanf(name.c_str(), "master_job_extra_%d_%d", &id, &job) == 2)
    return SkillText(Engine::Format("job/{0}/{1}", job, id));
  constexpr struct {
    const char *asset, *master;
    int from;
  } KINDS[] = {{"master_job_%d", "job/{0}", 0},
               {"master_charm_%d", "artifact/{0}", 0},
               {"master_ability_%d", "catalyst/{0}", 1000},
               {"master_stage_gimmick_%d", "gimmick/{0}", 2000}};
  for (auto& kind : KINDS)
    if (std::sscanf(name.c_str(), kind.asset, &id) == 1)
      return SkillText(Engine::Format(kind.master, kind.from + id));
  return {};
}
REGISTER MadeContent("Screen/Battle/BattleManager.prefab",
                     [](std::string) { return Engine::ToJson(BattleTuning()); });
REGISTER MadeContent("UnitSkillConfig/", UnitSkills);
REGISTER MadeContent("ItemSkillConfig/", ItemSkills);
}  // namespace Sample
