#include "Screens/BattleResult/MainQuest/MainQuestContentBase.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UI/BattleResultPlayerExpView.h"
#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;

FIELDS_IN(MainQuestContentBase, Component, _textStage, _textHome, _battleResultPlayerExpView, BtnHome,
          BtnNext, ChkBoxSkipPartyEdit, ChkBoxSkipStory)

static Task<> GoHome() { return ScreenFlows::Open(ScreenName::Home, {}, ScreenFlows::How::Single); }

void MainQuestContentBase::Setup(int sceneID, Value apiResult) {
  _battleResultPlayerExpView->ShowResultExpView(!BattleSeries::IsReplay());
  if (!BattleSeries::IsReplay()) _battleResultPlayerExpView->SetupResultExpView();
  if (auto battle = BattleManager::Inst()) {
    auto& request = *battle->StartParams->Request;
    _textStage->text = Format("{0}-{1}", request.StageAreaId, request.StageId);
  }
  const int clearEpisodeID = apiResult["clear_episode_id"].Or(0);
  if (ChkBoxSkipStory && clearEpisodeID > 0)
    SetupStoryButtons(sceneID, clearEpisodeID);
  else
    SetupBattleButtons(sceneID);
}

void MainQuestContentBase::SetupStoryButtons(int sceneID, int clearEpisodeID) {
  const bool isBackground = BattleSeries::IsBackgroundLive();
  ChkBoxSkipStory->Initialize(false);
  ChkBoxSkipStory->OnChangeMode().Watch(this, [=, this](bool isSkip) {
    _textHome->text = !isSkip ? "ストーリーへ" : isBackground ? "閉じる" : "ホームへ";
  });
  BtnHome->OnlyOnClick(this, [=, this] {
    return ChkBoxSkipStory->IsOn() ? Leave(sceneID, isBackground) : LoadAdv(clearEpisodeID);
  });
  ChkBoxSkipPartyEdit->object()->SetActive(false);
}

void MainQuestContentBase::SetupBattleButtons(int sceneID) {
  const bool isBackground = BattleSeries::IsBackgroundLive();
  if (isBackground) _textHome->text = "閉じる";
  BtnHome->OnlyOnClick(this, [=, this] {
    BattleSeries::TryBackWithAbortConfirm({this, [=, this] { return Leave(sceneID, isBackground); }});
  });
  BtnNext->OnlyOnClick(this, [this] {
    if (auto next = ChkBoxSkipPartyEdit->IsOn() ? OnBattleWithoutPartyEdit : OnBattle) next();
  });
  ChkBoxSkipPartyEdit->Initialize(isBackground);
  ChkBoxSkipPartyEdit->object()->SetActive(isBackground);
  if (ChkBoxSkipStory) ChkBoxSkipStory->object()->SetActive(false);
}

Task<> MainQuestContentBase::Leave(int sceneID, bool isBackgroundLive) {
  return isBackgroundLive ? CloseWithReloadAtHome(sceneID) : GoHome();
}
Task<> MainQuestContentBase::LoadAdv(int clearEpisodeID) {
  return ScreenFlows::Open(ScreenName::PlayAdv, {{"clear_episode_id", clearEpisodeID}},
                           ScreenFlows::How::Single);
}
// After a win Home is opened anew, so that it shows the new stage.
Task<> MainQuestContentBase::CloseWithReloadAtHome(int sceneID) {
  auto changer = ScreenChanger::Current();
  if (!changer) co_return;
  const bool isWin = IsWinContent();  // this goes with the screen
  changer->Remove(sceneID);
  auto* top = changer->CurrentTopScene();
  if (isWin && top && top->SceneID == int(ScreenName::Home)) co_await GoHome();
}
