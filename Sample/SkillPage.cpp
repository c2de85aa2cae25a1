// A page that lists what idols, enemies, things and stages do in battles, as the rules themselves say it.
#include "Engine/Data/Format.h"
#include "Engine/Ui/Make.h"
#include "Sample/BattleContent.h"
#include "Sample/EnterWorld.h"
#include "Sample/Page.h"
#include "Sample/Server/Content.h"
#include "Screens/Battle/BattleAssets.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicSettings.h"
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"
#include "Screens/Battle/StateEffect/StateEffectText.h"
#include "Screens/Unit/Skill/SkillInfoPopupWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using namespace StateEffectConst;

namespace {

struct SkillLine {
  int depth;
  std::string icon, text;
};

class Describer {
 public:
  explicit Describer(const StateEffectMaster& master) : _master(master) {
    for (auto* part : Parts())
      for (size_t i = 0; i < part->TriggerLists.size(); ++i)
        for (auto& trigger : part->TriggerLists[i]) {
          lines.push_back({0, "", GetTriggerEventText(part->EVENTS[i]) + Timing(trigger)});
          Child(trigger.ChildSettings, 1);
        }
  }
  std::vector<SkillLine> lines;

 private:
  std::vector<const StateEffectMaster*> Parts() const {
    std::vector<const StateEffectMaster*> parts{&_master};
    for (auto& sub : _master.SubMasterList) parts.push_back(sub.get());
    return parts;
  }
  static std::string Timing(const TriggerSettings& t) {
    std::string text;
    if (t.CycleMax > 1) text += Format("　{0}回に1回", t.CycleMax);
    if (t.CoolTime > 0) text += Format("　{0}秒に1回まで", t.CoolTime);
    if (t.PullQuantity > 0) text += Format("　{0}回だけ", t.PullQuantity);
    return text;
  }
  void Child(const ChildStateEffectSettings& child, int depth) {
    const StateSettings* state = nullptr;
    for (auto* part : Parts())
      for (auto& s : part->StateSettingsList)
        if (s.StateEffectID == child.StateEffectID && !state) state = &s;
    if (!state || depth > 6) return;  // effects may start each other in a ring
    std::string text =
        child.Target.Layer == TargetLayer::NONE ? "" : GetTargetLayerWithAddnlListText("&", child.Target);
    if (child.Target.Order != TargetOrder::DEFAULT) text += "・" + GetTargetOrderText(child.Target.Order);
    if (child.TargetCount > 0) text += Format("・{0}人", child.TargetCount);
    if (child.ConditionOptions.Enabled && child.ConditionOptions.IsPercent)
      text += Format("　{0}%の確率で", child.ConditionOptions.Percent);
    if (child.InvokeType != ChildInvokeType::ON_START)
      text += "　" + GetChildInvokeTypeText(child.InvokeType);
    auto& level = state->LevelStatusList.front();
    if (level.Duration > 0) text += Format("　{0}秒間", level.Duration);
    if (level.Duration > 0 && level.MaxStack > 1) text += Format("（{0}回まで重なる）", level.MaxStack);
    if (!text.empty()) lines.push_back({depth, "", text});
    for (auto& kind : level.BasicSettingsList) {
      auto shown = kind->BuildUISettings(Sample::SampleBattleAssets()->Config);
      const bool isNamed = shown.Decs.starts_with(shown.Name);
      lines.push_back({depth + 1, shown.Icon, isNamed ? shown.Decs : shown.Name + "：" + shown.Decs});
      for (auto& c : kind->ChildSettingsList) Child(c, depth + 2);
      if (auto* trigger = kind->AttachedTrigger()) Child(trigger->ChildSettings, depth + 2);
    }
  }
  const StateEffectMaster& _master;
};

// An idol has one for each of her dresses.
std::string TitleOf(const std::string& name, const StateEffectMaster& master) {
  const size_t dress = master.Label.find('#');
  if (dress == std::string::npos) return master.Label.empty() ? name : master.Label;
  return "【" + master.Label.substr(dress + 1) + "】" + master.Label.substr(0, dress);
}

void Fill(Ptr<SceneObject> content, const std::string& name, const StateEffectMaster& master) {
  for (auto child : content->children()) child->Destroy();
  auto head = Make::Line("Head", content, Direction::ROW, 20)->object();
  Make::Text("Title", head, TitleOf(name, master),
             {.size = 40, .weight = Weight::EXTRA, .color = Palette::DEEP})
      ->Get<Element>()
      ->grow = 1;
  const int unitId = name.starts_with("unit/") ? std::atoi(name.c_str() + 5) : 0;
  if (auto* unit = unitId ? MasterData::Inst().MASTER_UNIT_LIST.Find(unitId) : nullptr) {
    auto open = Make::Button("Open", head, "スキル詳細", Make::Face::MINT, "info");
    open->clicked.Add(open.get(), [unit] {
      constexpr int RANK = 5, LEVEL = 60, INTERIOR = 0;
      auto slots = UnitSkill::GetUnitSkillSlots(unit->unit_id, RANK, LEVEL, INTERIOR, false);
      World::current->First<WindowManager>()->Open<SkillInfoPopupWindow>(
          LayerName::MAIN, "SkillInfoPopupWindow", [=](Ptr<SkillInfoPopupWindow> window) {
            window->Init({unit, RANK, LEVEL, INTERIOR, 0, slots[0]});
          });
    });
  }
  if (unitId)  // what players read in the skill lists
    for (auto* table : {"BattleSkill", "BattleEnemySkill"})
      for (auto& row : Sample::Content::Table(table))
        if (row["skill_id"].Or(0) / 10 == unitId && row["skill_id"].Or(0) % 10)
          Make::Text("Skill", content,
                     "<color=#FF438C><b>" + row["skill_name"].Or(std::string()) + "</b></color>　" +
                         row["detail"].Or(std::string()),
                     {.size = 25, .wrap = true});
  for (auto& line : Describer(master).lines) {
    auto row = Make::Line("Line", content, Direction::ROW, 12, {.left = 34.f * float(line.depth)});
    if (!line.icon.empty()) {
      auto icon = Make::Box("Icon", row->object(), {}, {44, 44});
      icon->address = line.icon;
    }
    auto text =
        Make::Text("Text", row->object(), line.text,
                   line.depth ? Make::TextLook{.size = 25, .wrap = true}
                              : Make::TextLook{.size = 28, .weight = Weight::BOLD, .color = Palette::DEEP});
    text->Get<Element>()->grow = 1;
    text->Get<Element>()->across = Place::CENTRE;
  }
}

}  // namespace

static Task<> ShowSkills() {
  co_await EnterSampleWorld();
  auto root = SceneObject::Create("Skills");
  root->Add<Element>();
  root->Add<Canvas>();
  Make::Box("Back", root, {.top = {238, 232, 248}, .bottom = {218, 210, 234}})->element()->Fill();
  auto page = Make::Line("Page", root, Direction::ROW, 28, Sides::All(36));
  page->Get<Element>()->Fill();
  auto panel = [&](const char* name, float width) {
    auto p = Make::Line(name, page->object(), Direction::COLUMN, 18, Sides::Of(30, 26));
    p->object()->Add<Image>()->look = Make::PanelLook();
    auto element = p->Get<Element>();
    if (width > 0)
      element->wish.x = width;
    else
      element->grow = 1;
    return p->object();
  };
  auto left = panel("Who", 560), right = panel("What", 0);
  auto tabs = Make::Line("Tabs", left, Direction::ROW, 8);
  auto group = tabs->object()->Add<ToggleGroup>();
  auto names = Make::Scroll("Names", left, Direction::COLUMN, 8);
  names->Get<Element>()->grow = 1;
  auto texts = Make::Scroll("Texts", right, Direction::COLUMN, 10);
  texts->Get<Element>()->grow = 1;

  auto& all = static_cast<const StateEffectLibrary&>(*Sample::SampleBattleAssets()->Masters).All();
  auto choose = [texts](std::string name, const StateEffectMaster* master) {
    Fill(texts->content->object(), name, *master);
  };
  for (auto [caption, prefix] : {std::pair("アイドル", "unit/"), {"持ち物", "artifact/"}, {"その他", ""}}) {
    auto tab = Make::Tab(caption, tabs->object(), caption, group);
    tab->Get<Element>()->grow = 1;
    tab->changed.Add(tab.get(), [=, &all, prefix = std::string(prefix)](bool isOn) {
      if (!isOn) return;
      for (auto child : names->content->object()->children()) child->Destroy();
      bool isFirst = true;
      for (auto& [name, master] : all) {
        if (prefix.empty() ? name.starts_with("unit/") || name.starts_with("artifact/")
                           : !name.starts_with(prefix))
          continue;
        if (master->StateSettingsList.empty() && master->SubMasterList.empty()) continue;
        auto button = Make::Button(name, names->content->object(), TitleOf(name, *master), Make::Face::WHITE);
        button->Get<Element>()->across = Place::FILL;
        button->object()->Find("Text")->Get<Label>()->fontSize = 24;
        button->clicked.Add(button.get(), [=, m = master.get(), name = name] { choose(name, m); });
        if (std::exchange(isFirst, false)) choose(name, master.get());
      }
    });
  }
  group->Toggles()[0]->Set(true);
}

REGISTER Page("skills", [] { ShowSkills().Forget(); });
