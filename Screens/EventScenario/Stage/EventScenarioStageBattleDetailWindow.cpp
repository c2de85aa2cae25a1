/*
 * Fills a window with what awaits the player in one stage and hands the start back to the caller.
 * Init first copies the stage into _stage, which the helpers and the later button and tab handlers
 * read. SetEnemyData draws the title and enemies of one battle, at first for battle 0 and then for
 * each tab chosen.
 */
#include "Screens/EventScenario/Stage/EventScenarioStageBattleDetailWindow.h"

#include "Screens/EventScenario/Stage/ChronicleStage.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(EventScenarioStageBattleDetailWindow)
FIELDS_IN(EventScenarioStageBattleDetailWindow, VantorWindow, _textTitle, _enemyHolders, _rootRewards,
          _labelBoss, _battleTabs, _battleTabTemplate, _storySkip, _buttonStart)

void EventScenarioStageBattleDetailWindow::Init(const MstEventScenarioStage& stage, Action<> onClickQuest) {
  _stage = stage;
  _labelBoss->SetActive(stage.is_boss == 1);
  _storySkip->object()->SetActive(stage.pre_scenario_id != 0);
  // Skipping is preset for a stage challenged before.
  _storySkip->SetSilently(ChronicleStage::WasChallenged(stage));
  GiftPackGifts::ShowIn(_rootRewards, ChronicleStage::RewardsOf(stage), IconSize::GOODS);
  AddBattleTabs();
  SetEnemyData(0);
  _buttonStart->OnlyOnClick(this, [this, onClickQuest] {
    // Stored before onClickQuest, because the row's handler asks ChronicleStage::PlaysStory
    // whether the story is due.
    ChronicleStage::SetStorySkipped(_stage, _storySkip->isOn());
    onClickQuest();
    Close();
  });
}
void EventScenarioStageBattleDetailWindow::AddBattleTabs() {
  // Labels count from 1, while SetEnemyData takes the tab's index from 0.
  for (int battle = 1; battle <= _stage.GetEnemyGroupCount(); ++battle) {
    const auto tab = CopyView(_battleTabTemplate);
    tab->object()->name = Format("Battle{0}", battle);
    tab->object()->Find("Number")->Get<Label>()->text = std::to_string(battle);
    _battleTabs->AddToggleElement(tab);
  }
  _battleTabs->OnChangeTab = [this](int index) { SetEnemyData(index); };
  _battleTabs->object()->SetActive(_stage.GetEnemyGroupCount() > 1);
}
void EventScenarioStageBattleDetailWindow::SetEnemyData(int battleIndex) {
  // With three groups, index 1 of stage 12 reads 12-2; with a single group the title is just 12.
  _textTitle->text = _stage.GetEnemyGroupCount() > 1
                         ? Format("ステージ:{0}-{1}", _stage.stage_id, battleIndex + 1)
                         : Format("ステージ:{0}", _stage.stage_id);
  const auto enemies = ChronicleStage::EnemiesOf(_stage, battleIndex);
  for (size_t i = 0; i < _enemyHolders.size(); ++i) {
    // Emptied even when no enemy follows, or a smaller battle would keep icons of the one shown
    // before. Enemies beyond the holders are not shown.
    _enemyHolders[i]->DestroyChildren();
    if (i < enemies.size())
      UnitListIcon::Create(_enemyHolders[i], IconSize::GOODS)
          ->Set(enemies[i]->unit_id, enemies[i]->rank, enemies[i]->level);
  }
}
