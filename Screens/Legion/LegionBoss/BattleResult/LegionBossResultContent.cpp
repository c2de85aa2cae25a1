#include "Screens/Legion/LegionBoss/BattleResult/LegionBossResultContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Legion/LegionBoss/LegionBossGauge.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/UserData/LegionEnemy.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(LegionBossResultContent)
FIELDS_IN(LegionBossResultContent, Component, _textStage, _textCurrentDamage, _buttonBack, _buttonNext,
          _buttonRetry, _gauge, _rootResult)
COMPONENT(LegionGateBossBattleResultContent)
FIELDS_IN(LegionGateBossBattleResultContent, LegionBossResultContent, _rootReward, _textRewardAmount)
COMPONENT(LegionFinalBossBattleResultContent)
FIELDS_IN(LegionFinalBossBattleResultContent, LegionBossResultContent, _textTotalDamage)
REGISTER TemplateAddress(LegionBossResultContent::ReplayAddress, "LegionBossResultContent");
REGISTER TemplateAddress(LegionGateBossBattleResultContent::Address, "LegionGateBossBattleResultContent");
REGISTER TemplateAddress(LegionFinalBossBattleResultContent::Address, "LegionFinalBossBattleResultContent");

void LegionBossResultContent::SetupForReplay(std::string stageName, Flow backToBossTop) {
  _textStage->text = std::move(stageName);
  _rootResult->SetActive(false);
  _buttonNext->object()->SetActive(false);
  _buttonRetry->object()->SetActive(false);
  OnAwaitedClick(_buttonBack, this, std::move(backToBossTop));
}
void LegionBossResultContent::Setup(std::string stageName, int enemyIndex, const APIResult& reply,
                                    Ways ways) {
  if (BattleSeries::IsReplay()) return SetupForReplay(std::move(stageName), ways.BackToBossTop);
  const auto enemies = reply["CurrentLegionEnemyStatusList"].As<Table<LegionEnemyStatus>>();
  const auto units = reply["CurrentLegionEnemyUnitStatusList"].As<Table<LegionEnemyUnitStatus>>();
  _textStage->text = std::move(stageName);
  _textCurrentDamage->text = Format("{0:#,0}", reply["CurrentDamage"].Or(int64_t(0)));
  if (auto* unit = units.Find(&LegionEnemyUnitStatus::enemy_index, enemyIndex)) _gauge->Set(*unit);
  SetupOwnParts(reply);

  auto* boss = enemies.Find(&LegionEnemyStatus::enemy_index, enemyIndex);
  const bool isDefeated = boss && boss->isDefeated();
  _buttonNext->object()->SetActive(isDefeated);
  _buttonBack->object()->SetActive(!isDefeated);
  _buttonRetry->object()->SetActive(boss && !isDefeated);
  OnAwaitedClick(
      _buttonNext, this,
      std::ranges::all_of(enemies, &LegionEnemyStatus::isDefeated) ? ways.BackToMap : ways.BackToBossTop);
  OnAwaitedClick(_buttonBack, this, ways.BackToBossTop);
  OnAwaitedClick(_buttonRetry, this, ways.Retry);
}

void LegionGateBossBattleResultContent::SetupOwnParts(const APIResult& reply) {
  const int64_t bonus = reply["BonusEnergy"].Or(int64_t(0));
  _rootReward->SetActive(bonus > 0);
  _textRewardAmount->text = Format("+{0}", VantorTextFormat::ToRoundedItemAmountText(bonus));
}
void LegionFinalBossBattleResultContent::SetupOwnParts(const APIResult& reply) {
  _textTotalDamage->text = Format("{0:#,0}", reply["UserLegionStatus"]["total_damage"].Or(int64_t(0)));
}
