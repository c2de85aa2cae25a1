#include "Sample/BattleContent.h"

#include "Engine/Device/Files.h"
#include "Sample/Server/Content.h"
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"

using UnitConst::ActivityTagType;

namespace Sample {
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
