/*
 * Carries a chronicle stage from the party screen through its battles to a result. Open builds an
 * order whose BattleOrder holds the win and lose callbacks, so all that follows a battle runs
 * through them: a win starts the next battle of the stage or shows the result, and a loss shows
 * the result at once. The stage travels by value in those callbacks, since they run when the
 * caller's reference may be gone.
 */
#include "Screens/EventScenario/Stage/ChronicleStageBattle.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/EventScenario/Stage/ChronicleStage.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

static Task<> ReturnToEvent(int eventId) {
  return ScreenFlows::Open(ScreenName::EventTop, {{EventTopConst::SceneParamKey, eventId}},
                           ScreenFlows::How::Single);
}

// What a stage adds to both result screens.
struct ChronicleStageResultContent : Component {
  FIELDS(_textStage, _textReward, _rootReward, _buttonNext)
  Ptr<Label> _textStage, _textReward;
  Ptr<SceneObject> _rootReward;
  Ptr<Button> _buttonNext;
};
COMPONENT(ChronicleStageResultContent)

static Task<> ShowResult(MstEventScenarioStage stage, bool isWin, Ptr<SceneObject> parent) {
  if (!parent) co_return;
  const auto content = Templates::Create<ChronicleStageResultContent>("ChronicleStageResultContent", parent);
  content->_textStage->text = Format("ステージ{0}", stage.stage_id);
  // Reward text and icons belong to a win alone; a loss keeps the stage name and the next button.
  for (auto& part : {content->_textReward->object(), content->_rootReward}) part->SetActive(isWin);
  if (isWin)
    for (auto& reward : ChronicleStage::RewardsOf(stage))
      GiftIcon::Create(content->_rootReward)->Init(reward, IconSize::RESULT);
  content->_buttonNext->OnlyOnClick(content.get(), [stage] { return ReturnToEvent(stage.event_id); });
}

// Declared ahead because the two need each other: OnWin describes the next battle, whose onWin is
// OnWin again.
static BattleOrder Describe(const MstEventScenarioStage& stage, int battleIndex);

static Task<> OnWin(MstEventScenarioStage stage, APIResult reply, Ptr<SceneObject> parent) {
  const auto battle = reply["user_battle"];
  // Indexes count from 0: of three battles, winning index 1 gives next 2 and goes on, winning
  // index 2 gives 3 and ends in the result.
  const int next = battle["battle_index"].Or(0) + 1;
  if (next < battle["battle_count"].Or(0))
    co_return BattleSeries::GoOn(BattleSeries::StartWithoutPartyEdit(Describe(stage, next)), [stage] {
      ReturnToEvent(stage.event_id).Forget();
    }).Forget();
  co_await ShowResult(stage, true, parent);
}

static BattleOrder Describe(const MstEventScenarioStage& stage, int battleIndex) {
  BattleOrder battle =
      BattleSeries::Describe(BattleConst::StageMode::EVENT_CHRONICLE, 0, stage.stage_id, battleIndex);
  battle.content = {{"event_scenario_event_id", stage.event_id}, {"event_scenario_stage_id", stage.stage_id}};
  battle.onWin = std::bind_front(OnWin, stage);
  battle.onLose = [stage](APIResult, Ptr<SceneObject> parent) { return ShowResult(stage, false, parent); };
  return battle;
}

Task<bool> ChronicleStageBattle::Open(const MstEventScenarioStage& stage) {
  constexpr int64_t UNKNOWN_POWER = -1;
  const std::string title = Format("ステージ{0}", stage.stage_id);
  PartyEditOrder order{.battle = Describe(stage, 0),
                       .parties = UserData::Inst().USER_PARTY_MAIN,
                       .enemyPower = UNKNOWN_POWER,
                       .title = title,
                       .enemyName = title};
  // The groups of all battles go into this one order, although it starts with battle 0.
  for (int battle = 0; battle < stage.GetEnemyGroupCount(); ++battle)
    order.AddEnemies(ChronicleStage::EnemiesOf(stage, battle));
  return OpenPartyEdit(std::move(order));
}
