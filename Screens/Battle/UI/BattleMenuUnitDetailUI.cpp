/*
 * Builds and fills the panel that describes one unit under three tabs. Make lays out the fixed
 * parts once and leaves them hidden; TryShow writes the heading and picture for a unit, then Fill
 * rebuilds the scrolled content for the current tab. A tab press goes to the same Fill, which
 * picks one of three free functions by the tab's number. The panel keeps a bare pointer to the
 * unit, so the unit must stay alive until Hide or until another one is shown.
 */
#include "Screens/Battle/UI/BattleMenuUnitDetailUI.h"

#include "Engine/Data/Format.h"
#include "Engine/Ui/Make.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"

using namespace Engine;
using UnitConst::SkillIndex;

static constexpr Color UP{240, 80, 110}, DOWN{70, 110, 225}, SOFT{150, 140, 165};

Ptr<BattleMenuUnitDetailUI> BattleMenuUnitDetailUI::Make(Ptr<SceneObject> parent) {
  auto root = Make::Line("UnitDetail", parent, Direction::ROW, 26);
  root->Get<Element>()->grow = 1;
  auto ui = root->object()->Add<BattleMenuUnitDetailUI>();
  ui->_imgIllust = Make::Box("Illust", root->object(), {}, {300, 300});
  ui->_imgIllust->preserveAspect = true;
  ui->_imgIllust->radius = 22;
  ui->_imgIllust->element()->wish = {300, 300};

  auto right = Make::Line("Right", root->object(), Direction::COLUMN, 12);
  right->Get<Element>()->grow = 1;
  auto head = Make::Line("Head", right->object(), Direction::ROW, 16);
  ui->_txtUnitName = Make::Text("UnitName", head->object(), "",
                                {.size = 34, .weight = Weight::EXTRA, .color = Palette::DEEP});
  ui->_txtDressName = Make::Text("DressName", head->object(), "", {.size = 24, .color = Palette::INK});
  ui->_txtLv =
      Make::Text("Level", head->object(), "", {.size = 26, .weight = Weight::BOLD, .color = Palette::PINK});
  ui->_txtLv->element()->grow = 1;
  auto group = head->object()->Add<ToggleGroup>();
  // Indexed by Tab, so the captions must stand in the enum's order.
  constexpr const char* kCaptions[] = {"ステータス", "スキル", "効果"};
  for (Tab tab : {STATUS, SKILL, BUFF}) {
    auto toggle = Make::Tab("Tab", head->object(), kCaptions[tab], group);
    toggle->Get<Element>()->wish = {190, 52};
    // The first pressed tab has to agree with the starting value of _tab.
    toggle->SetSilently(tab == STATUS);
    toggle->changed.Add(ui, [ui, tab](bool isOn) {
      // The tab that is switched off reports a change too, and must not fill the content.
      if (isOn) ui->Fill(tab);
    });
  }
  ui->_content = Make::Scroll("Content", right->object(), Direction::COLUMN, 6);
  ui->_content->Get<Element>()->grow = 1;
  root->object()->SetActive(false);
  return ui;
}

bool BattleMenuUnitDetailUI::TryShow(const BattleUnit& unit) {
  // Units are compared by address. Calling this again for the same unit refreshes nothing, even if
  // its numbers have changed; Hide clears the pointer, so the next call fills everything anew.
  if (_unit == &unit) return false;
  _unit = &unit;
  auto& s = unit.Status;
  object()->SetActive(true);
  _txtUnitName->text = s.Data.Name;
  _txtDressName->text = s.Data.DressName.empty() ? "" : "【" + s.Data.DressName + "】";
  _txtLv->text = "Lv" + std::to_string(s.Level);
  _imgIllust->address = "unit_bust/unit_bust_" + std::to_string(s.UnitId);
  // The tab last chosen is kept from one unit to the next.
  Fill(_tab);
  return true;
}
void BattleMenuUnitDetailUI::Hide() {
  _unit = nullptr;
  object()->SetActive(false);
}

namespace {
using Parent = Ptr<SceneObject>;

void FillStatus(Parent content, const BattleUnit& unit) {
  Ptr<Flow> row;
  int column = 0;
  for (auto& item : BattleMenuTabStatusItem::ListOf(unit)) {
    // Starts a row for the first item and whenever three are in place, so seven items make rows of
    // 3, 3 and 1. The count goes back to 0 here and the next line counts the item that opens the
    // row.
    if (!row || column == 3) row = Make::Line("Row", content, Direction::ROW, 26), column = 0;
    ++column;
    auto line = Make::Line("Status", row->object(), Direction::ROW, 8);
    line->Get<Element>()->wish = {366, 34};
    auto name = Make::Text("Name", line->object(), item.Name, {.size = 22, .color = Palette::INK});
    name->element()->grow = 1;
    // An empty Delta means an unchanged number, drawn in the neutral colour. Otherwise IsUp
    // decides the colour here and the arrow below, because Delta carries no sign.
    Make::Text("Value", line->object(), item.Value,
               {.size = 25,
                .weight = Weight::BOLD,
                .color = item.Delta.empty() ? Palette::DEEP
                         : item.IsUp        ? UP
                                            : DOWN});
    if (!item.Delta.empty())
      Make::Text("Delta", line->object(), (item.IsUp ? "▲" : "▼") + item.Delta,
                 {.size = 18, .weight = Weight::BOLD, .color = item.IsUp ? UP : DOWN});
  }
}

std::string Seconds10000(int64_t time) {
  // Dividing as double keeps the fraction. With a rate of 10000, a time of 25000 reads as 2.5秒.
  return Format("{0:0.##}秒", double(time) / UnitConst::RATE_PER_TEN_THOUSAND);
}

void FillSkills(Parent content, const BattleUnit& unit) {
  auto& level = unit.Status.LevelStatus;
  // Ties each caption to its skill index and to the unit's level in that skill; the rows appear in
  // this order.
  const struct {
    const char* caption;
    SkillIndex index;
    int level;
  } kSlots[] = {{"EXスキル", SkillIndex::EX_SKILL, level.ExSkill},
                {"スキル2", SkillIndex::SKILL_2, level.Skill2},
                {"スキル3", SkillIndex::SKILL_3, level.Skill3},
                {"スキル4", SkillIndex::SKILL_4, level.Skill4},
                {"専用装備", SkillIndex::SKILL_EQUIP, level.SkillEquip},
                {"インテリア", SkillIndex::SKILL_INTERIOR, level.SkillInterior}};
  for (auto& slot : kSlots) {
    auto* skill = unit.Status.GetSkillData(slot.index);
    // A slot without a skill, or with a skill id of 0, gets no heading at all.
    if (!skill || !skill->SkillId) continue;
    auto* master = MasterData::Inst().MASTER_SKILL_LIST.Find(skill->SkillId);
    auto head = Make::Line("Skill", content, Direction::ROW, 14);
    auto chip = Make::Line("Slot", head->object(), Direction::ROW, 0, Sides::Of(14, 3));
    chip->object()->Add<Image>()->look = BoxStyle::Flat(Palette::PINK, 12);
    Make::Text("Text", chip->object(), slot.caption,
               {.size = 20, .weight = Weight::BOLD, .color = Palette::WHITE});
    Make::Text("Name", head->object(), master ? master->skill_name : skill->Name,
               {.size = 27, .weight = Weight::BOLD, .color = Palette::DEEP});
    // The ex-skill is paid for in SP, so it shows its cost. A passive skill has no timing to show,
    // and the others give the first wait and the wait between uses.
    const std::string figures =
        slot.index == SkillIndex::EX_SKILL ? Format("必要SP {0}  消費SP {1}", skill->NeedSp, skill->CostSp)
        : skill->SkillMode == UnitConst::SkillMode::PASSIVE
            ? "常時"
            : "初回 " + Seconds10000(skill->InitialCoolTime) + "  間隔 " + Seconds10000(skill->CoolTime);
    Make::Text("Figures", head->object(), figures, {.size = 21, .color = SOFT});
    // Without master data the heading still stands, with the skill's own name, but there are no
    // level descriptions to list.
    if (!master) continue;
    for (auto& line : master->GetLevelDescriptionList()) {
      const std::string label =
          (slot.index == SkillIndex::SKILL_EQUIP ? "S" : "Lv ") + std::to_string(line.Level);
      Make::Text("Level", content, "<b>" + label + "</b>  " + line.Description,
                 {.size = 22, .color = slot.level < line.Level ? SOFT : Palette::INK, .wrap = true});
    }
  }
}

void FillBuffs(Parent content, const BattleUnit& unit) {
  // Effects that share the same Settings fold into one entry. The first one found stands for the
  // rest, so the row takes its owner's face and team colour even when others of the kind have
  // another owner.
  std::vector<std::pair<const BaseBasicEffect*, int>> kinds;  // one of each, and how many there are
  for (auto* effect : unit.StateEffect.ActiveStateEffects())
    for (auto* basic : effect->BasicEffectList) {
      if (!basic->IsActive || !basic->IsShowingIcon()) continue;
      auto it = std::find_if(kinds.begin(), kinds.end(),
                             [&](auto& k) { return k.first->Settings == basic->Settings; });
      // The casts to void give both branches one type, as the conditional operator needs here.
      it == kinds.end() ? void(kinds.emplace_back(basic, 1)) : void(++it->second);
    }
  using UnitConst::TeamType;
  for (auto& [basic, count] : kinds) {
    auto& owner = basic->Parent->OwnerUnit.Status;
    auto shown = basic->Settings->BuildUISettings(unit.Battle.Config);
    auto row = Make::Line("Buff", content, Direction::ROW, 14, Sides::Of(14, 7));
    row->object()->Add<Image>()->look = BoxStyle::Flat(owner.Team == TeamType::PLAYER  ? Color{255, 240, 246}
                                                       : owner.Team == TeamType::ENEMY ? Color{238, 241, 255}
                                                                                       : Color{246, 246, 238},
                                                       12);
    auto picture = [&](const char* name, const std::string& address) {
      auto image = Make::Box(name, row->object(), {}, {52, 52});
      image->address = address;
      image->element()->across = Place::CENTRE;
      return image;
    };
    const std::string face = "unit_icon/unit_icon_" + std::to_string(owner.UnitId);
    // An effect without an icon of its own borrows its owner's face.
    picture("Icon", shown.Icon.empty() ? face : shown.Icon);
    auto texts = Make::Line("Texts", row->object(), Direction::COLUMN);
    texts->Get<Element>()->grow = 1;
    std::string name = shown.Name;
    // The interval is shown only when it is above 0, and the count only from two upwards: three of
    // a kind end in (3).
    if (double interval = basic->Settings->Interval(); interval > 0)
      name += Format("（{0:0.##}秒毎）", interval);
    if (count > 1) name += Format("<color=#FF438C>({0})</color>", count);
    Make::Text("Label", texts->object(), name, {.size = 24, .weight = Weight::BOLD, .color = Palette::DEEP});
    Make::Text("Desc", texts->object(), shown.Decs, {.size = 20, .wrap = true});
    // ADMIN owners get no face. A radius of 26 is half the picture's 52, which makes it round.
    if (owner.Team != TeamType::ADMIN) picture("Owner", face)->radius = 26;
  }
  if (kinds.empty()) Make::Text("Empty", content, "いまは効果がありません", {.size = 25, .color = SOFT});
}
}  // namespace

void BattleMenuUnitDetailUI::Fill(Tab tab) {
  // Stored before the check for a unit, so a tab chosen while none is shown is used by the next
  // TryShow.
  _tab = tab;
  if (!_unit) return;
  auto content = _content->content->object();
  // The old rows must go first, since the fill functions only add. The scroll position is set
  // again so that a new tab doesn't open where the last one was left.
  content->DestroyChildren();
  _content->SetVerticalNormalizedPosition(1);
  // The functions must stand in the order of Tab, which is their index.
  constexpr void (*kFill[])(Parent, const BattleUnit&) = {FillStatus, FillSkills, FillBuffs};
  kFill[tab](content, *_unit);
}
