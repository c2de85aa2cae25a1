/*
 * Builds a unit's panel in code and keeps it in step with the unit. Make lays out the parts, then
 * Init ties them to the unit and the battle's UI; until then OnUpdate does nothing. Each frame
 * OnUpdate copies the gauges from the unit and calls ShowState only when death, chanting or full
 * SP has changed. The motion methods merely set timers such as _jump and _hit, which OnUpdate runs
 * down and turns into position and scale.
 */
#include "Screens/Battle/UI/BattleUnitUI.h"

#include "Engine/Data/Random.h"
#include "Engine/Ui/Make.h"
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/UI/BattleBuffUI.h"
#include "Screens/Battle/UI/BattleGaugeUI.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/StateEffectObjectPool.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

namespace {
constexpr Color kCampColors[] = {{120, 115, 130}, {255, 67, 140}, {70, 130, 235}, {60, 175, 110},
                                 {150, 90, 215},  {245, 145, 40}, {40, 175, 190}, {200, 160, 60}};
constexpr Color HP_COLOR{110, 225, 140}, SP_COLOR{255, 200, 70}, SHIELD_COLOR{130, 205, 255};
// Init picks one for each enemy panel; player panels have a fixed text instead.
constexpr const char* kDownMessages[] = {"最高だった…", "推します！", "まいりました", "感動した…"};
constexpr Vector2 PLAYER_SIZE{268, 300}, ENEMY_SIZE{196, 200};
// The clamp keeps a camp beyond the table on its nearest end: 9 gets the last colour, -1 the
// first.
Color CampColor(UnitConst::Camp camp) { return kCampColors[std::clamp(int(camp), 0, 7)]; }
}  // namespace

bool BattleUnitUI::IsPlayer() const { return _unit->Status.Team == UnitConst::TeamType::PLAYER; }

Ptr<BattleUnitUI> BattleUnitUI::Make(Ptr<SceneObject> slot, const BattleUnit& unit) {
  // Read from the argument, because IsPlayer needs _unit, which is not set before Init.
  const bool isPlayer = unit.Status.Team == UnitConst::TeamType::PLAYER;
  const Vector2 size = isPlayer ? PLAYER_SIZE : ENEMY_SIZE;
  auto root = Make::Node("Unit", slot, size);
  auto ui = root->object()->Add<BattleUnitUI>();
  auto body = Make::Node("Body", root->object(), size);
  ui->_body = body;
  auto effects = [&](const char* name) {
    auto node = Make::Node(name, body->object(), size);
    return node->object();
  };
  // The first child of the body, as EffectRoot is the last, so the two effect layers enclose the
  // rest of the panel.
  ui->EffectBackRoot = effects("EffectBack");
  auto box = [&](const char* name, const BoxStyle& look) {
    auto image = Make::Box(name, body->object(), look, size);
    // Boxes let taps through; the frame alone takes them again below, because Init puts the button
    // on it.
    image->raycastTarget = false;
    return image;
  };
  const Color camp = CampColor(unit.Status.Camp);
  ui->_glow = box("Glow", BoxStyle::Flat({255, 225, 90, 220}, 30));
  ui->_glow->element()->SetSize({size.x + 16, size.y + 16});
  ui->_frame = box("Frame", {.top = {255, 255, 255},
                             .bottom = camp,
                             .radius = 24,
                             .border = 4,
                             .line = camp,
                             .shadow = 14,
                             .drop = 6});
  ui->_frame->raycastTarget = true;

  // The height kept free at the bottom for the gauges; portrait and name are placed by it.
  const float inner = size.x - 20, gauges = isPlayer ? 74 : 38;
  ui->_portrait = box("Portrait", {});
  ui->_portrait->address = "unit_icon/unit_icon_" + std::to_string(unit.Status.UnitId);
  ui->_portrait->radius = 16;
  ui->_portrait->preserveAspect = true;
  auto portrait = ui->_portrait->element();
  portrait->SetAnchors(0, 1, 1, 1);
  portrait->pivot = {.5f, 1};
  // Leaves 10 at the top and sides. A player's portrait runs from 10 to 300 - 74 = 226 below the
  // top edge, so it is 216 high; an enemy's is 152.
  portrait->SetOffsets({10, -(size.y - gauges)}, {-10, -10});

  const Make::TextLook nameLook{.size = isPlayer ? 25.f : 20.f,
                                .weight = Weight::EXTRA,
                                .color = Palette::WHITE,
                                .align = Align::CENTRE,
                                .outline = 4,
                                .outlineColor = Palette::DEEP};
  auto place = [&](Ptr<Element> e, float fromBottom, float height) {
    e->SetAnchors(0, 0, 1, 0);
    e->pivot = {.5f, 0};
    e->SetOffsets({10, fromBottom}, {-10, fromBottom + height});
  };
  ui->_name = Make::Text("Name", body->object(), unit.Status.Data.Name, nameLook);
  // Starts 4 below the portrait's lower edge and so lies over its foot.
  place(ui->_name->element(), gauges - 4, 34);
  auto gauge = [&](const char* name, Color color, float fromBottom, float height) {
    auto bar = BattleGaugeUI::Make(name, body->object(), color, {inner, height});
    place(bar->Get<Element>(), fromBottom, height);
    return bar;
  };
  ui->_hp = gauge("HP", HP_COLOR, isPlayer ? 42 : 12, isPlayer ? 24 : 20);
  // Overlaps the top of the HP bar a little: a player's HP takes 42 to 66 and the shield 62 to 70.
  ui->_shield = gauge("Shield", SHIELD_COLOR, isPlayer ? 62 : 30, 8);
  // Enemies have no SP bar, so _sp stays empty and each use tests it.
  if (isPlayer) ui->_sp = gauge("SP", SP_COLOR, 14, 20);

  ui->_skillName = Make::Text("SkillName", body->object(), "",
                              {.size = 24,
                               .weight = Weight::EXTRA,
                               .color = {255, 245, 160},
                               .align = Align::CENTRE,
                               .outline = 5,
                               .outlineColor = camp});
  auto skill = ui->_skillName->element();
  skill->SetAnchors(0, 1, 1, 1);
  skill->pivot = {.5f, 0};
  // Reaches from 4 below the panel's top edge to 34 above it, and 40 past each side to give long
  // names room.
  skill->SetOffsets({-40, -4}, {40, 34});

  ui->BuffUI = BattleBuffUI::Make(body->object(), isPlayer ? 6 : 4);
  ui->CcUI = BattleCcUI::Make(body->object());
  ui->_down = box("Down", BoxStyle::Flat({30, 20, 50, 170}, 24));
  ui->_downText = Make::Text("Message", ui->_down->object(), isPlayer ? "ひとやすみ" : "", nameLook);
  ui->_downText->element()->Fill();
  ui->EffectRoot = effects("Effect");
  return ui;
}

void BattleUnitUI::Init(Ptr<BattleUIManager> battleUi, const BattleUnit& unit) {
  _battleUi = battleUi;
  _unit = &unit;
  auto& s = unit.Status;
  _hp->Init(double(s.Hp()), double(s.MaxHp.Value()));
  if (_sp) _sp->Init(s.Sp(), s.MaxSp);
  // Measured against the maximum HP, so both bars share a scale: a shield of 250 on 1000 HP fills
  // a quarter.
  _shield->Init(0, double(s.MaxHp.Value()));
  auto& config = unit.Battle.Config;
  ObjectPool = object()->Add<StateEffectObjectPool>();
  ObjectPool->Init(unit, config.StateEffectObject);
  ObjectPool->AttachBuffPool(EffectRoot, EffectRoot);
  OneShotObjectPool = object()->Add<StateEffectOneShotObjectPool>();
  OneShotObjectPool->Init(unit, config.StateEffectOneShotObject, EffectRoot, EffectBackRoot);
  // The HP bar is hidden for an immortal unit, unless it is an idol.
  _hp->object()->SetActive(!s.IsImmortal || s.UnitCategory == UnitConst::UnitCategory::IDOL);
  if (!IsPlayer()) _downText->text = kDownMessages[Random::Shared().Range(0, int(std::size(kDownMessages)))];
  auto button = _frame->object()->Add<Button>();
  button->pressedScale = .98f;
  button->clicked.Add(this, [this] { clicked(); });
  Refresh();
}

// Takes over the current state without the full-SP sound, so a return from the background stays
// quiet and OnUpdate then finds no change.
void BattleUnitUI::Refresh() {
  _isDead = _unit->Status.IsDead();
  _isSPFull = IsPlayer() && _unit->Status.IsSPFull;
  auto* chanting = _unit->ChantingAction();
  _isChanting = chanting && chanting->ChantingStatus.IsEnabled;
  BuffUI->Refresh(*_unit);
  CcUI->Refresh(*_unit);
  ShowState();
}
void BattleUnitUI::ShowState() {
  _down->object()->SetActive(_isDead);
  _portrait->grey = _isDead;
  // A fallen unit does not glow, even with full SP. If SP is full during a chant, the chant's
  // colour wins.
  _glow->object()->SetActive(!_isDead && (_isSPFull || _isChanting));
  _glow->color = _isChanting ? Color{150, 220, 255} : Color{255, 255, 255};
}
void BattleUnitUI::IsDisplayBuffUi(bool isOn) { BuffUI->object()->SetActive(isOn); }
Vector2 BattleUnitUI::DamagePosition() const { return _body->worldPosition(); }

void BattleUnitUI::PlayAttackMotion(StateEffectConst::TriggerEvent triggerEvent) {
  using enum StateEffectConst::TriggerEvent;
  if (triggerEvent == EX_SKILL || triggerEvent == SKILL_2 || triggerEvent == SKILL_3 ||
      triggerEvent == SKILL_4) {
    // Skill triggers lie 90 above their skill index, so a trigger of value 92 would mean index 2.
    auto* skill = _unit->Status.GetSkillData(UnitConst::SkillIndex(int(triggerEvent) - 90));
    ShowText(skill ? skill->Name : "");
    _jump = 1;
  } else if (_attackMotionCoolTime > 0) {
    // A plain attack within the cool time is skipped, so quick series do not make the panel
    // flutter. Skills ignore the cool time but start it anew.
    return;
  } else {
    _jump = .5f;
  }
  _attackMotionCoolTime = ATTACK_MOTION_COOLTIME;
}
void BattleUnitUI::ShowText(const std::string& text) {
  _skillName->text = text;
  // A new text replaces the old one and restarts the time.
  _skillNameTime = 1.6f;
}
void BattleUnitUI::PlayDamageMotion() { _hit = 1; }

void BattleUnitUI::OnUpdate() {
  if (!_unit) return;
  auto& s = _unit->Status;
  // The maximum goes first, so that the HP is set against the current one when it changes in
  // battle.
  _hp->Max(double(s.MaxHp.Value()));
  _hp->Value(double(s.Hp()));
  if (_sp) _sp->Value(s.Sp());
  const double shield = double(_unit->StateEffect.Shield.LastTotalShieldHp);
  _shield->object()->SetActive(shield > 0);
  _shield->Value(shield);
  auto* chanting = _unit->ChantingAction();
  const bool isChanting = chanting && chanting->ChantingStatus.IsEnabled, isSPFull = IsPlayer() && s.IsSPFull;
  if (s.IsDead() != _isDead || isChanting != _isChanting || isSPFull != _isSPFull) {
    // Sounds only at the moment SP becomes full, so it must come before _isSPFull is overwritten
    // below.
    if (isSPFull && !_isSPFull) _battleUi->PlaySE(int(BattleSoundManager::SoundLabel::SE_FULL_SP));
    _isDead = s.IsDead(), _isChanting = isChanting, _isSPFull = isSPFull;
    ShowState();
  }

  // Unscaled time, so the panel's motions do not follow the speed of the battle.
  const float dt = World::current->unscaledDelta;
  _attackMotionCoolTime -= dt;
  // Counts down inside the condition, so the text is cleared once, on the frame the time runs out.
  if (_skillNameTime > 0 && (_skillNameTime -= dt) <= 0) _skillName->text = "";
  // Units with a higher target priority stand a little further in front.
  const int rank = s.TargetPriorityRank;
  const float side = IsPlayer() ? 1.f : -1.f;
  // Rank 1 stands 24 forward and rank 4 stands 6; rank 5, other ranks and the fallen stand at 0.
  // Enemies move the opposite way.
  const float front = rank >= 1 && rank <= 5 && s.IsAlive() ? side * 6.f * float(5 - rank) : 0;
  // A full jump of 1 lasts about 0.29 seconds, a half one about 0.14; a hit fades in 0.2.
  _jump = std::max(_jump - dt * 3.5f, 0.f);
  _hit = std::max(_hit - dt * 5, 0.f);
  const float shake = _hit > 0 ? std::sin(_hit * 24) * 8 * _hit : 0;
  const float y = _body->position.y + (front - _body->position.y) * .2f;
  // Each frame covers a fifth of the way, 0 to 4.8 to 8.64 for a goal of 24, and the last tenth is
  // snapped so that the panel comes to rest.
  _body->position = {shake, std::abs(front - y) < .1f ? front : y};
  // The sine peaks at _jump = .5 with a scale of 1.08. A full jump therefore swells and shrinks
  // back, while a half one starts at the peak and only shrinks.
  const float grow = 1 + .08f * std::sin(_jump * 3.14159f);
  _body->scale = {grow, grow};
}
