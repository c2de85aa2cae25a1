#include "Screens/BattleResult/BattleResultUnitActivityUI.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Screens/Battle/BattleManager.h"

using namespace Engine;
using UnitConst::ActivityTagType;
using UnitConst::TeamType;

static constexpr float ITEM_SHOW_DELAY = 0.3333f;
struct TagSettings {
  ActivityTagType type;
  const char *caption, *icon;
};
static constexpr TagSettings TAG_SETTINGS[] = {{ActivityTagType::LAST_HIT, "トドメの一撃", "star"},
                                               {ActivityTagType::DPS, "ダメージ王", "local_fire_department"},
                                               {ActivityTagType::HPS, "癒やしの歌姫", "favorite"},
                                               {ActivityTagType::CC, "翻弄の達人", "bolt"}};

Ptr<BattleResultUnitActivityItemUI> BattleResultUnitActivityItemUI::Create(Ptr<SceneObject> parent) {
  auto card = Make::Node("Activity", parent, {330, 470});
  card->object()->Add<CanvasGroup>()->alpha = 0;
  return card->object()->Add<BattleResultUnitActivityItemUI>();
}
void BattleResultUnitActivityItemUI::Init(ActivityTagType activityTag, TeamType team, int unitId) {
  auto* tag = std::find_if(std::begin(TAG_SETTINGS), std::end(TAG_SETTINGS),
                           [&](auto& t) { return t.type == activityTag; });
  if (tag == std::end(TAG_SETTINGS)) return;
  const Color color = team == TeamType::PLAYER ? Palette::PINK : Palette::TEAL;
  auto back = object()->GetOrAdd<Image>();
  back->look = Make::CardLook();
  if (unitId) {
    auto place = Make::Box("Place", object(),
                           {.top = {255, 250, 235}, .bottom = {color.r, color.g, color.b, 90}, .radius = 18});
    place->element()->SetAnchors(0, 0, 1, 1);
    place->element()->SetOffsets({12, 84}, {-12, -12});
    auto illust = Make::Box("Illust", place->object(), {}, {306, 306});
    illust->element()->SetAnchors(.5f, 0, .5f, 0);
    illust->element()->pivot = {.5f, 0};
    illust->address = "unit_bust/unit_bust_" + std::to_string(unitId);
    illust->preserveAspect = true;
    illust->radius = 20;
  }
  auto band = Make::Line("Tag", object(), Direction::ROW, 10, Sides::Of(12, 8));
  band->along = Place::CENTRE;
  band->object()->Add<Image>()->look = BoxStyle{.top = color, .bottom = color, .radius = 18};
  band->Get<Element>()->SetAnchors(0, 0, 1, 0);
  band->Get<Element>()->SetOffsets({12, 14}, {-12, 78});
  Make::Icon("ActivityRank", band->object(), tag->icon, 36, Palette::WHITE);
  Make::Text("ActivityTag", band->object(), tag->caption,
             {.size = 30, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE});
}
void BattleResultUnitActivityItemUI::Show(bool hasEffect) {
  auto group = Get<CanvasGroup>();
  if (!hasEffect) {
    group->alpha = 1;
    return;
  }
  auto element = Get<Element>();
  Animate(group.get(), 0.f, 1.f, .2f, [group](float a) { group->alpha = a; }).SetClock(Clock::UNSCALED);
  Animate(element.get(), 1.25f, 1.f, .25f, [element](float s) { element->scale = {s, s}; })
      .SetEase(Ease::OUT_BACK)
      .SetClock(Clock::UNSCALED);
}

Task<> BattleResultUnitActivityPageUI::OpenAsync(BattleStageConfig::UnitActivitySettings settings,
                                                 std::optional<BattleStatsParam> stats, bool hasEffect) {
  if (!stats) co_return;
  struct Candidate {
    ActivityTagType tags;
    TeamType team;
    int unitId;
  };
  std::vector<Candidate> candidates;
  for (auto& unit : stats->LeftStatusList)
    candidates.push_back({ActivityTagType(unit.ActivityTag), TeamType::PLAYER, unit.UnitId});
  for (auto& unit : stats->RightStatusList)
    candidates.push_back({ActivityTagType(unit.ActivityTag), TeamType::ENEMY, unit.UnitId});
  std::vector<Ptr<BattleResultUnitActivityItemUI>> items;
  for (auto tag : settings.ShowActivityTagList) {
    auto it =
        std::find_if(candidates.begin(), candidates.end(), [&](auto& c) { return HasFlag(c.tags, tag); });
    if (it != candidates.end())
      items.emplace_back(BattleResultUnitActivityItemUI::Create(object()))->Init(tag, it->team, it->unitId);
  }
  for (auto& item : items) {
    item->Show(hasEffect);
    if (hasEffect) co_await Seconds(ITEM_SHOW_DELAY, Clock::UNSCALED, token());
  }
}
void BattleResultUnitActivityPageUI::Fade(float alpha) {
  auto group = Get<CanvasGroup>();
  Animate(group.get(), group->alpha, alpha, .15f, [group](float a) {
    group->alpha = a;
  }).SetClock(Clock::UNSCALED);
}

void BattleResultUnitActivityUI::Open(int battleCount, std::vector<BattleStatsParam> statsParamList) {
  _statsParamList = std::move(statsParamList);
  std::stable_sort(_statsParamList.begin(), _statsParamList.end(),
                   [](auto& a, auto& b) { return a.BattleIndex < b.BattleIndex; });
  _activitySettings.ShowActivityTagList = {ActivityTagType::LAST_HIT, ActivityTagType::DPS,
                                           ActivityTagType::HPS, ActivityTagType::CC};
  if (BattleManager::HasInst()) {
    auto& battle = BattleManager::Inst()->Battle();
    for (auto& settings : battle.StageConfig.UnitActivitySettingsList)
      if (settings.FieldType == battle.StageStatus.FieldType) {
        _activitySettings = settings;
        break;
      }
  }
  _pages.resize(size_t(std::max(battleCount, 1)));
  if (battleCount > 1) {
    auto bar = Make::Line("ToggleTab", object(), Direction::ROW, 12);
    bar->along = Place::CENTRE;
    bar->Get<Element>()->SetAnchors(0, 1, 1, 1);
    bar->Get<Element>()->SetOffsets({0, 10}, {0, 78});
    auto group = bar->object()->Add<ToggleGroup>();
    for (int i = 0; i < battleCount; ++i) {
      auto tab = Make::Tab("Tab", bar->object(), "ライブ" + std::to_string(i + 1), group);
      tab->interactable = i < int(_statsParamList.size());
      tab->changed.Add(this, [this, i](bool isOn) {
        if (isOn) OpenPage(i);
      });
      _tabs.push_back(tab);
    }
  }
  OpenPage(0);
}
void BattleResultUnitActivityUI::OpenPage(int battleIndex) {
  if (battleIndex < 0 || battleIndex >= int(_pages.size()) || battleIndex == _battleIndex) return;
  if (_battleIndex >= 0) _pages[size_t(_battleIndex)]->Hide();
  _battleIndex = battleIndex;
  if (!_tabs.empty()) _tabs[size_t(battleIndex)]->SetSilently(true);
  auto& page = _pages[size_t(battleIndex)];
  if (page) return page->Show();
  auto row = Make::Line("Page", object(), Direction::ROW, 30);
  row->along = Place::CENTRE;
  row->Get<Element>()->Fill();
  row->object()->Add<CanvasGroup>();
  page = row->object()->Add<BattleResultUnitActivityPageUI>();
  std::optional<BattleStatsParam> stats;
  if (battleIndex < int(_statsParamList.size())) stats = _statsParamList[size_t(battleIndex)];
  page->OpenAsync(_activitySettings, stats, battleIndex == 0).Forget();
}
