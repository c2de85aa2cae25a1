/*
 * Draws one stage row from its master record and runs the start of that stage. The battle button
 * opens the detail window, which calls back OnClickQuest; from there the story, if due, plays
 * before the party screen opens. PlayStory ends with the screen faded out, and OnClickQuest
 * reveals it again after ChronicleStageBattle::Open.
 */
#include "Screens/EventScenario/Stage/EventScenarioStageContent.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/EventScenario/Stage/ChronicleStage.h"
#include "Screens/EventScenario/Stage/ChronicleStageBattle.h"
#include "Screens/EventScenario/Stage/EventScenarioStageBattleDetailWindow.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(EventScenarioStageContent)
FIELDS_IN(EventScenarioStageContent, Component, _textStage, _textUntilOpen, _buttonBattle, _storyMark,
          _textCleared, _rootRewards)

void EventScenarioStageContent::Init(const MstEventScenarioStage& stage) {
  _stage = stage;
  object()->name = Format("Stage{0}", stage.stage_id);
  _textStage->text = Format("ステージ{0}", stage.stage_id);
  _textUntilOpen->object()->SetActive(!stage.is_open);
  _textUntilOpen->text = stage.until_open_time;
  _textCleared->SetActive(stage.is_open && stage.is_clear);
  // Either scenario id earns the mark, whereas the skip toggle of the detail window looks at
  // pre_scenario_id alone.
  _storyMark->object()->SetActive(stage.pre_scenario_id > 0 || stage.scenario_id > 0);
  _storyMark->grey = stage.is_clear;
  // An open stage must also have been reached, and a cleared one cannot be started again.
  _buttonBattle->interactable = stage.is_open && !stage.is_clear && stage.is_reach;
  _buttonBattle->OnlyOnClick(this, [this] {
    ShowWindow<EventScenarioStageBattleDetailWindow>(_stage,
                                                     {this, &EventScenarioStageContent::OnClickQuest});
  });
  for (auto& icon : GiftPackGifts::ShowIn(_rootRewards, ChronicleStage::RewardsOf(stage), IconSize::GOODS))
    icon->SetSelectIndicatorActive(stage.is_clear);
}

Task<> EventScenarioStageContent::OnClickQuest() {
  SoundManager::Inst()->StopVoice();
  SoundManager::Inst()->PlayOKButtonSE();
  ChronicleStage::MarkChallenged(_stage);
  // Stays without a value when no story is due; then the server is not asked and PlayStory is left
  // out.
  std::optional<std::string> story;
  if (ChronicleStage::PlaysStory(_stage)) {
    const APIResult reply =
        co_await Server::Ask("EventScenario", "getBeforeScenario",
                             {{"event_id", _stage.event_id}, {"stage_id", _stage.stage_id}}, token());
    story = reply["Script"].Or("");
  }
  if (story) co_await PlayStory(*story);
  // A guard rather than a last line, so the screen is uncovered also when Open returns false or
  // throws.
  const Finally uncover([fade = Common::Inst()->Fade] { fade->Reveal({}).Forget(); });
  co_await ChronicleStageBattle::Open(_stage);
}
Task<> EventScenarioStageContent::PlayStory(std::string script) {
  SoundManager::Inst()->StopBGM();
  co_await Common::Inst()->AdvManager->PlayAdvAsync(std::move(script)).With(token());
  // Set before the fade, so that the cover left standing for OnClickQuest is white.
  Common::Inst()->Fade->SetColor({255, 255, 255});
  co_await Common::Inst()->Fade->Out(0, true, true, token());
}
