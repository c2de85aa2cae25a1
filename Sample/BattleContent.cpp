#include "Sample/BattleContent.h"

#include "Engine/Device/Files.h"
#include "Sample/Server/Content.h"
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"

using UnitConst::ActivityTagType;

namespace Sample {
static BattleTutorialSettings Tutorial() {
  BattleTutorialSettings tutorial;
  Engine::Fill(tutorial, Content::Record("BattleTutorial"));
  for (auto& row : Content::Table("BattleTutorialProcess")) {
    auto& process = tutorial.ProcessList.emplace_back();
    Engine::Fill(process, row);
    for (auto& line : Content::Table("BattleTutorialMessage")) {
      if (line["ProcessName"].ToText() != process.ProcessName) continue;
      auto& message = process.DataList.emplace_back();
      Engine::Fill(message, line);
      message.Name = "マネージャー";
      message.Position = {line["x"].Or(0.f), line["y"].Or(0.f)};
      message.MessageList = {Engine::Replace(line["Text"].ToText(), "\\n", "\n")};
    }
  }
  return tutorial;
}
std::shared_ptr<const BattleAssets> SampleBattleAssets() {
  static std::shared_ptr<const BattleAssets> assets = [] {
    auto made = std::make_shared<BattleAssets>();
    auto library = std::make_shared<StateEffectLibrary>();
    library->ReadFolder(Engine::ProgramFolder() + "Sample/Content/StateEffect");
    made->Masters = library;
    made->Config.FeverValueRatio = 600;  // two stuns in time start the fever
    made->Config.FeverDownValue = 150;
    for (auto& row : Content::Table("BattleCcPriority"))
      Engine::Fill(made->Config.BasicEffectCcPriorityList.emplace_back(), row);
    for (auto& row : Content::Table("BattleEffectIcon")) {
      auto& all = made->Config.BasicEffectDefaultUISettingsList;
      BasicUISettings usual;
      Engine::Fill(usual, row);
      BattleConfig::BasicEffectDefaultUISettings entry;
      Engine::Fill(entry, row);
      if (all.empty() || all.back().BasicEffectTag != entry.BasicEffectTag) all.push_back(entry);
      auto& variants = all.back().UISettingsList;
      usual.Icon = "buff_icon/buff_icon_" + std::to_string(int(entry.BasicEffectTag));
      variants.push_back(std::move(usual));
    }
    auto& objects = made->Config.StateEffectObject;
    const std::pair<decltype(&objects.Stun), const char*> lasting[] = {
        {&objects.Stun, "stun"},
        {&objects.Shield, "shield"},
        {&objects.NoDamage, "no_damage"},
        {&objects.DotDamage, "dot_damage"},
        {&objects.DotRecovery, "dot_recovery"}};
    for (auto& [info, name] : lasting) info->Template = std::string("battle_effect/") + name;
    auto& flashes = made->Config.StateEffectOneShotObject;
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
      made->StageConfig.UnitActivitySettingsList.push_back(
          {field,
           {ActivityTagType::LAST_HIT, ActivityTagType::DPS, ActivityTagType::HPS, ActivityTagType::CC},
           field != StageConst::StageFieldType::IDOL_VS_IDOL});
    made->UnitConfig.AdminUnitData.Apply(Content::Record("BattleAdmin"));
    made->Tutorial = Tutorial();
    return made;
  }();
  return assets;
}
void ProvideBattleAssets() {
  BattleAssets::Load = [](auto) -> Engine::Task<std::shared_ptr<const BattleAssets>> {
    co_return SampleBattleAssets();
  };
}
}  // namespace Sample
