#include "Screens/Battle/Window/BattleStatsWindow.h"

#include "Engine/Ui/Make.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/UI/BattleDamageTextPoolManager.h"

using namespace Engine;
using BattleConst::ResultType;

COMPONENT(BattleStatsWindow)
FIELDS_IN(BattleStatsWindow, VantorWindow)

void BattleStatsWindow::Init(std::vector<BattleStatsParam> records, bool isClear) {
  _records = std::move(records);
  _isClear = isClear;
  auto panel = Make::Line("Panel", object(), Direction::COLUMN, 16, Sides::Of(40, 30));
  panel->object()->Add<Image>()->look = Make::PanelLook();
  panel->Get<Element>()->SetSize({1640, 960});
  Make::Text("Title", panel->object(), "ライブの記録",
             {.size = 38, .weight = Weight::EXTRA, .color = Palette::DEEP, .align = Align::CENTRE});
  auto page = Make::Line("Page", panel->object(), Direction::ROW, 30);
  page->Get<Element>()->grow = 1;
  _page = page->object();
  auto buttons = Make::Line("Buttons", panel->object(), Direction::ROW, 24);
  buttons->along = Place::CENTRE;
  auto turn = [this](int by) {
    const int count = int(_records.size());
    SetBattleStats((_pagerPageIndex + by + count) % count);
  };
  if (_records.size() > 1) {
    Make::Button("ButtonLeft", buttons->object(), "前へ", Make::Face::WHITE)->clicked.Add(this, [turn] {
      turn(-1);
    });
    Make::Button("ButtonRight", buttons->object(), "次へ", Make::Face::WHITE)->clicked.Add(this, [turn] {
      turn(1);
    });
  }
  auto replay = Make::Button("ButtonReplay", buttons->object(), "リプレイ", Make::Face::MINT, "replay");
  replay->interactable = _records.back().UserReplayId != 0;
  replay->clicked.Add(this, [this] {
    BattleRelatedStatsCacher::BattleStatsParams = _records;
    PlayReplay(_records[size_t(_pagerPageIndex)]).Forget();
    Close();
  });
  Make::Button("ButtonClose", buttons->object(), "閉じる")->clicked.Add(this, [this] { Close(); });
  SetBattleStats(0);
}

void BattleStatsWindow::SetBattleStats(int index) {
  _pagerPageIndex = index;
  _page->DestroyChildren();
  auto& record = _records[size_t(index)];
  for (bool isLeft : {true, false}) {
    auto side = Make::Line(isLeft ? "Left" : "Right", _page, Direction::COLUMN, 10);
    side->Get<Element>()->grow = 1;
    auto result =
        BattleConst::GetBattleStatsResultType(BattleConst::StageMode(record.StageMode), isLeft == _isClear);
    std::string name = isLeft ? record.LeftName : record.RightName;
    if (result == ResultType::Win) name = "WIN  " + name;
    if (result == ResultType::Lose) name = "LOSE  " + name;
    if (isLeft && result == ResultType::Clear) name = "CLEAR  " + name;
    if (isLeft && result == ResultType::Failed) name = "FAILED  " + name;
    Make::Text("Name", side->object(), name,
               {.size = 30, .weight = Weight::EXTRA, .color = isLeft ? Palette::PINK : Palette::TEAL});
    auto& units = isLeft ? record.LeftStatusList : record.RightStatusList;
    int64_t damage = 1, taken = 1, healed = 1;
    for (auto& u : units) {
      damage = std::max(damage, u.FireTotalDamage);
      taken = std::max(taken, u.TargetTotalDamage);
      healed = std::max(healed, u.TotalRecovery);
    }
    auto* mvp = record.GetMVP(isLeft);
    for (auto& u : units) {
      if (u.UnitId <= 0) continue;
      auto row = Make::Line("Unit", side->object(), Direction::ROW, 16, Sides::Of(12, 8));
      row->object()->Add<Image>()->look = Make::CardLook();
      auto icon = Make::Box("Icon", row->object(), {}, {104, 104});
      icon->address = "unit_icon/unit_icon_" + std::to_string(u.UnitId);
      icon->radius = 14;
      icon->element()->wish = {104, 104};
      auto bars = Make::Line("Figures", row->object(), Direction::COLUMN, 2);
      bars->Get<Element>()->grow = 1;
      auto bar = [&](const char* caption, int64_t value, int64_t most, Color color) {
        auto line = Make::Line(caption, bars->object(), Direction::ROW, 12);
        auto text = Make::Text(
            "Caption", line->object(),
            std::string(caption) + "  <b>" + BattleDamageTextPoolManager::ToRoundedDamageText(value) + "</b>",
            {.size = 22, .color = Palette::INK});
        text->element()->wish.x = 250;
        auto gauge = Make::Gauge("Gauge", line->object(), color, 14);
        gauge->fillAmount = float(double(value) / double(most));
        gauge->object()->parent()->Get<Element>()->grow = 1;
      };
      bar("与ダメージ", u.FireTotalDamage, damage, Palette::PINK);
      bar("被ダメージ", u.TargetTotalDamage, taken, {120, 130, 220});
      bar("回復", u.TotalRecovery, healed, {90, 200, 130});
      Make::Text("MVP", row->object(), &u == mvp ? "MVP" : "",
                 {.size = 30, .weight = Weight::EXTRA, .color = {240, 160, 30}})
          ->element()
          ->wish.x = 80;
    }
  }
}

Task<> BattleStatsWindow::PlayReplay(BattleStatsParam record) {
  auto params = std::make_shared<BattleStartParams>();
  auto& request = *params->Request;
  request.StageMode(BattleConst::StageMode(record.StageMode));
  request.StageAreaId = record.StageAreaId;
  request.StageId = record.StageId;
  request.BattleIndex = record.BattleIndex;
  request.UserReplayUserId = record.UserReplayUserId;
  request.UserReplayId = record.UserReplayId;
  request.PvpEnemyUserName = record.RightName;
  request.PvpEnemyUserFavoriteUnitID = record.RightFavoriteUnitID;
  if (auto launcher = BattleLauncher::Inst()) co_await launcher->OpenAsync(params);
}
