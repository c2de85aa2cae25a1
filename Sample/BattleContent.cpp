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
    made->Config.FeverValueRatio = 600;  // six or seven stuns in time start the fever
    made->Config.FeverDownValue = 150;
    for (auto& row : Content::Table("BattleCcPriority"))
      Engine::Fill(made->Config.BasicEffectCcPriorityList.emplace_back(), row);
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
