/*
 * Chooses the score panel for a boss battle and sets up the fever display. The panels keep a
 * pointer to the status handed over here, so the stage status must outlive them.
 */
#include "Screens/Battle/UI/Boss/BattleBossUI.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/UI/Boss/BattleBossBerserk.h"
#include "Screens/Battle/UI/Boss/BattleBossFeverUI.h"
#include "Screens/Battle/UI/Boss/BattleBossScore.h"
#include "Screens/Battle/UI/Boss/BattleMaxScoreBossBerserk.h"

using namespace Engine;

COMPONENT(BattleBossUI)
FIELDS_IN(BattleBossUI, Component, BossScore, BossBerserk, MaxScoreBossBerserk, FeverUI)

void BattleBossUI::Init(Ptr<BattleManager> battle, const BattleUnit* bossBattleUnit) {
  auto& stage = battle->StageStatus();
  // The first status that is present wins, and only its panel is initialised, which also shows it.
  // An empty StatusList counts as no score status.
  if (stage.ScoreStatus && !stage.ScoreStatus->StatusList.empty())
    BossScore->Init(battle, *stage.ScoreStatus, bossBattleUnit);
  else if (stage.BossBerserkStatus)
    BossBerserk->Init(battle, *stage.BossBerserkStatus, bossBattleUnit);
  else if (stage.MaxScoreBossBerserkStatus)
    MaxScoreBossBerserk->Init(battle, *stage.MaxScoreBossBerserkStatus, bossBattleUnit);
  FeverUI->object()->SetActive(stage.UseFever);
  FeverUI->Init(battle);
}
void BattleBossUI::SetFever(bool isOn) { FeverUI->SetOn(isOn); }
