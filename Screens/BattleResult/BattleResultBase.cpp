#include "Screens/BattleResult/BattleResultBase.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Screens/BattleResult/BattleResultUnitActivityUI.h"
#include "Screens/BattleResult/BattleResultUnitPuppet.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

static const ScreenTemplate<BattleResultWin> win(ScreenName::BattleResultWin);
static const ScreenTemplate<BattleResultLose> lose(ScreenName::BattleResultLose);

void BattleResultBase::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  _hostScene = hostScene;
  _parameters = parameters;
  ApiResult = parameters->GetValue<Value>("apiResult");
  parameters->TryGetValue("relatedStats", _statsParamsList);
  const Color color = IsWin() ? Palette::PINK : Color{90, 90, 160};
  auto back =
      Make::Box("Shade", object(), {.top = {255, 240, 248, 235}, .bottom = {color.r, color.g, color.b, 215}});
  back->element()->Fill();
  auto title = Make::Text("Title", object(), IsWin() ? "LIVE CLEAR!" : "LIVE FAILED",
                          {.size = 96,
                           .weight = Weight::EXTRA,
                           .color = Palette::WHITE,
                           .align = Align::CENTRE,
                           .outline = 9,
                           .outlineColor = color});
  title->element()->SetAnchors(0, 1, 1, 1);
  title->element()->SetOffsets({0, -170}, {0, -30});
  if (!_statsParamsList.empty()) {
    auto stats = Make::Button("ButtonStats", object(), "ライブの記録", Make::Face::WHITE, "bar_chart");
    stats->Get<Element>()->SetAnchors(1, 1, 1, 1);
    stats->Get<Element>()->SetOffsets({-400, -140}, {-60, -48});
    stats->clicked.Add(this, &BattleResultBase::OpenStats);
  }
  SetupUI(*parameters);
  BattleStartParams::ResultProc proc;
  parameters->TryGetValue(IsWin() ? "winProc" : "loseProc", proc);
  if (proc)
    proc(ApiResult, object()).Forget();
  else {  // else the mode shows the way on
    auto next = Make::Button("ButtonNext", object(), "次へ");
    next->Get<Element>()->SetAnchors(.5f, 0, .5f, 0);
    next->Get<Element>()->SetOffsets({-170, 60}, {170, 152});
    next->clicked.Add(this, &BattleResultBase::Leave);
  }
}
void BattleResultBase::ShowPuppet() {
  auto place = Make::Node("Puppet", object());
  place->SetAnchors(.5f, 0, .5f, 1);
  place->SetOffsets({-420, 330}, {420, -180});
  BattleResultUnitPuppet::Create(place->object())->Open(ApiResult);
}
void BattleResultWin::SetupUI(SceneParameters& parameters) {
  if (parameters.GetValue<bool>("showUnitPuppet")) return ShowPuppet();
  auto activity = Make::Node("UnitActivity", object());
  activity->SetAnchors(0, 0, 1, 1);
  activity->SetOffsets({60, 360}, {-60, -200});
  int battleCount = 1;
  if (BattleManager::HasInst())
    if (auto& finish = BattleManager::Inst()->FinishParams)
      battleCount = finish->Response.UserBattle.BattleCount;
  activity->object()->Add<BattleResultUnitActivityUI>()->Open(battleCount, _statsParamsList);
}
void BattleResultLose::SetupUI(SceneParameters&) { ShowPuppet(); }
void BattleResultBase::OnDestroy() {
  if (auto launcher = BattleLauncher::Inst()) launcher->CleanResultAsync().Forget();
}

Task<> BattleResultBase::OpenStats() {
  auto windows = World::current->First<WindowManager>();
  if (!windows) co_return;
  co_await windows->OpenAsync<BattleStatsWindow>(
      LayerName::MAIN, WindowName::BATTLE_STATS_WINDOW,
      [list = _statsParamsList, isWin = IsWin()](Ptr<BattleStatsWindow> w) { w->Init(list, isWin); });
}
Task<> BattleResultBase::Leave() {
  auto changer = _hostScene->SceneChanger;
  if (!changer) co_return;
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Home,
                                                    FadeHandler::TRANTION_TYPE_BACK_TO_STACKS);
  changer->BackToStackedScene(int(ScreenName::Home));
}
