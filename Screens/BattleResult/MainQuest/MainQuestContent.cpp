#include "Screens/BattleResult/MainQuest/MainQuestContent.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/BattleResult/BattleResultPlayerExpView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

static ScreenChanger::Operation Go(ScreenName screen, SceneParameters parameters = {}) {
  auto changer = ScreenChanger::Current();
  return changer ? changer->Execute(int(screen), std::move(parameters), LoadSceneMode::Single) : nullptr;
}

bool MainQuestContentBase::IsBackgroundLive() const {
  auto launcher = BattleLauncher::Inst();
  return launcher && launcher->IsRunningAsBackground();
}

void MainQuestContentBase::Build() {
  auto panel = Make::Line("Panel", object(), Direction::ROW, 30, Sides::Of(34, 20));
  panel->object()->Add<Image>()->look = Make::PanelLook();
  auto place = panel->Get<Element>();
  place->SetAnchors(0, 0, 1, 0);
  place->SetOffsets({60, 30}, {-60, 330});
  object()->GetOrAdd<Element>()->Fill();

  auto left = Make::Line("Left", panel->object(), Direction::COLUMN, 10);
  left->Get<Element>()->grow = 1;
  auto head = Make::Line("Head", left->object(), Direction::ROW, 30);
  _textStage =
      Make::Text("Stage", head->object(), "", {.size = 46, .weight = Weight::EXTRA, .color = Palette::DEEP});
  _battleResultPlayerExpView = BattleResultPlayerExpView::Create(head->object());
  _battleResultPlayerExpView->Get<Element>()->wish = {520, 112};
  ChkBoxSkipPartyEdit = Make::CheckBox("SkipPartyEdit", head->object(), "編成をスキップ");
  ChkBoxSkipStory = Make::CheckBox("SkipStory", head->object(), "ストーリーをスキップ");
  _row = Make::Line("Row", left->object(), Direction::ROW, 14)->object();
  auto foot = Make::Line("Buttons", panel->object(), Direction::COLUMN, 20);
  foot->along = Place::CENTRE;
  foot->Get<Element>()->wish.x = 340;
  BtnHome = Make::Button("ButtonHome", foot->object(), "ホームへ", Make::Face::WHITE);
  BtnNext = Make::Button("ButtonNext", foot->object(), IsWin() ? "次のライブへ" : "もう一度挑戦");
  BtnNext->object()->SetAsFirstSibling();
}
void MainQuestContentBase::SetHomeText(const std::string& text) {
  BtnHome->object()->Find("Text")->Get<Label>()->text = text;
}

void MainQuestContentBase::Setup(int sceneID, Value apiResult) {
  auto battle = BattleManager::Inst();
  const bool isReplay = battle && battle->IsReplay();
  _battleResultPlayerExpView->ShowResultExpView(!isReplay);
  if (!isReplay) _battleResultPlayerExpView->SetupResultExpView();
  if (battle) {
    auto& request = *battle->StartParams->Request;
    _textStage->text = std::to_string(request.StageAreaId) + "-" + std::to_string(request.StageId);
  }
  const bool isBackground = IsBackgroundLive();
  const int episode = apiResult["clear_episode_id"].Or(0);
  if (episode > 0) {
    SetHomeText("ストーリーへ");
    ChkBoxSkipStory->changed.Add(this, [this, isBackground](bool isSkip) {
      SetHomeText(!isSkip ? "ストーリーへ" : isBackground ? "閉じる" : "ホームへ");
    });
    BtnHome->clicked.Add(this, [=, this] {
      if (!ChkBoxSkipStory->isOn()) return LoadAdv(episode).Forget();
      isBackground ? CloseWithReloadAtHome(sceneID).Forget() : GoHome();
    });
    ChkBoxSkipPartyEdit->object()->SetActive(false);
    return;
  }
  if (isBackground) SetHomeText("閉じる");
  BtnHome->clicked.Add(this, [=, this] {
    TryBackWithAbortConfirmAsync([=, this] {
      isBackground ? CloseWithReloadAtHome(sceneID).Forget() : GoHome();
    }).Forget();
  });
  BtnNext->clicked.Add(this, [this] {
    auto& next = ChkBoxSkipPartyEdit->isOn() ? OnBattleWithoutPartyEdit : OnBattle;
    if (next) next();
  });
  ChkBoxSkipPartyEdit->SetSilently(isBackground);
  ChkBoxSkipPartyEdit->object()->SetActive(isBackground);
  ChkBoxSkipStory->object()->SetActive(false);
}

void MainQuestContentBase::GoHome() {
  Start(this, []() -> Task<> {
    co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Home);
    Go(ScreenName::Home);
  }).Forget();
}
Task<> MainQuestContentBase::LoadAdv(int clearEpisodeID) {
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::PlayAdv);
  SceneParameters parameters;
  parameters.SetValue("clear_episode_id", clearEpisodeID);
  Go(ScreenName::PlayAdv, std::move(parameters));
}
Task<> MainQuestContentBase::CloseWithReloadAtHome(int sceneID) {
  auto changer = ScreenChanger::Current();
  if (!changer) co_return;
  const bool isWin = IsWin();  // this goes with the screen
  changer->Remove(sceneID);
  auto* top = changer->CurrentTopScene();
  if (!isWin || !top || top->SceneID != int(ScreenName::Home)) co_return;
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Home);
  Go(ScreenName::Home);
}

Task<> MainQuestContentBase::TryBackWithAbortConfirmAsync(std::function<void()> onYes) {
  auto battle = BattleManager::Inst();
  if (battle && battle->FinishParams) {
    auto& series = battle->FinishParams->Response.UserBattle;
    if (series.BattleCount >= 2 && series.BattleIndex > 0 && !battle->StageStatus().IsWin()) {
      const std::string text = "現在の進行状況" + std::to_string(series.BattleIndex) + "/" +
                               std::to_string(series.BattleCount) + "\n\n" + MESSAGE_ABORT;
      auto window = co_await Common::Inst()->WindowManager->OpenAsync<YesNoWindow>(
          LayerName::MAIN, WindowName::YES_NO, [text](Ptr<YesNoWindow> w) { w->Init("確認", text); });
      if (!window || !co_await window->answer) co_return;
    }
  }
  onYes();
}
