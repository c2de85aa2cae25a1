#include "Screens/BattleResult/BattleResultBase.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/UnitConst.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/UI/BattleScreen.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"

using namespace Engine;
using UnitConst::ActivityTagType;

static const ScreenKind<BattleResultWin> win("BattleResultWin");
static const ScreenKind<BattleResultLose> lose("BattleResultLose");

void BattleResultBase::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  _hostScene = hostScene;
  _parameters = parameters;
  parameters->TryGetValue("relatedStats", _statsParamsList);
  BattleStatsParam sent;
  std::string json = parameters->GetValue<std::string>("statsJson");
  if (_statsParamsList.empty() && !json.empty()) sent = BattleStatsParam::GetBattleStatsParamFromJson(json);
  Build(!_statsParamsList.empty() ? &_statsParamsList[0] : json.empty() ? nullptr : &sent);
  BattleStartParams::ResultProc proc;
  parameters->TryGetValue(IsWin() ? "winProc" : "loseProc", proc);
  if (proc) proc(parameters->GetValue<Value>("apiResult"), object()).Forget();
}
void BattleResultBase::OnDestroy() {
  if (auto launcher = BattleLauncher::Inst()) launcher->CleanResultAsync().Forget();
}

void BattleResultBase::Build(const BattleStatsParam* stats) {
  const Color color = IsWin() ? Color{255, 67, 140} : Color{90, 90, 160};
  auto back = Make::Box("Shade", object(), {.top = {255, 240, 248, 235}, .bottom = {color.r, color.g, color.b, 215}});
  back->element()->Fill();
  auto title = Make::Text("Title", object(), IsWin() ? "LIVE CLEAR!" : "LIVE FAILED",
                          {.size = 110, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE,
                           .outline = 9, .outlineColor = color});
  title->element()->SetAnchors(0, 1, 1, 1);
  title->element()->SetOffsets({0, -220}, {0, -60});

  // Who stood out: one card for each activity that somebody earned.
  auto cards = Make::Line("Activities", object(), Direction::ROW, 28);
  cards->along = Place::CENTRE;
  cards->Get<Element>()->SetSize({1760, 520});
  constexpr std::pair<ActivityTagType, const char*> kTags[] = {{ActivityTagType::LAST_HIT, "トドメの一撃"},
                                                               {ActivityTagType::DPS, "ダメージ王"},
                                                               {ActivityTagType::HPS, "癒やしの女神"},
                                                               {ActivityTagType::CC, "翻弄の達人"}};
  if (stats)
    for (auto& [tag, caption] : kTags)
      for (auto& unit : stats->LeftStatusList) {
        if (!HasFlag(ActivityTagType(unit.ActivityTag), tag)) continue;
        auto card = Make::Line("Activity", cards->object(), Direction::COLUMN, 10, Sides::All(18));
        card->object()->Add<Image>()->look = Make::CardLook();
        card->Get<Element>()->wish = {360, 500};
        auto picture = Make::Box("Illust", card->object(), {}, {324, 380});
        picture->address = "unit_bust/unit_bust_" + std::to_string(unit.UnitId);
        picture->preserveAspect = true;
        picture->radius = 18;
        picture->element()->wish = {324, 380};
        Make::Text("Tag", card->object(), caption,
                   {.size = 32, .weight = Weight::EXTRA, .color = color, .align = Align::CENTRE});
        break;
      }

  auto buttons = Make::Line("Buttons", object(), Direction::ROW, 30);
  buttons->along = Place::CENTRE;
  buttons->Get<Element>()->SetAnchors(0, 0, 1, 0);
  buttons->Get<Element>()->SetOffsets({0, 60}, {0, 152});
  if (!_statsParamsList.empty())
    Make::Button("ButtonStats", buttons->object(), "ライブの記録", Make::Face::WHITE, "bar_chart")
        ->clicked.Add(this, &BattleResultBase::OpenStats);
  if (!_parameters->ContainsKey(IsWin() ? "winProc" : "loseProc"))  // else the mode shows the way on
    Make::Button("ButtonNext", buttons->object(), "次へ")->clicked.Add(this, &BattleResultBase::Leave);
}

Task<> BattleResultBase::OpenStats() {
  auto windows = World::current->First<WindowManager>();
  if (!windows) co_return;
  co_await windows->OpenAsync<BattleStatsWindow>(
      LayerName::MAIN, WindowName::BATTLE_STATS_WINDOW,
      [list = _statsParamsList, isWin = IsWin()](Ptr<BattleStatsWindow> w) { w->Init(list, isWin); });
}
Task<> BattleResultBase::Leave() {
  constexpr int SCREEN_HOME = 1;
  if (auto changer = _hostScene->SceneChanger) changer->BackToStackedScene(SCREEN_HOME);
  co_return;
}
