#include "Screens/Battle/UI/BattleUIManager.h"

#include "Engine/Data/Format.h"
#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Make.h"
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffectMaster.h"
#include "Screens/Battle/StateEffect/StateEffectResource.h"
#include "Screens/Battle/UI/BattleBossUI.h"
#include "Screens/Battle/UI/BattleBuffUI.h"
#include "Screens/Battle/UI/BattleDamageTextPoolManager.h"
#include "Screens/Battle/UI/BattleLogUI.h"
#include "Screens/Battle/UI/BattleMenuUI.h"
#include "Screens/Battle/UI/BattlePvPUI.h"
#include "Screens/Battle/UI/BattleTutorialUI.h"
#include "Screens/Battle/UI/BattleUnitUI.h"
#include "Screens/Battle/UI/StateEffectObjectPool.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using TextType = BattleDamageTextPoolManager::DamageTextType;
using UnitConst::TeamType;

constexpr float PLAYER_Y = 178, ENEMY_Y = 838;  // the middles of the two rows of panels

Ptr<BattleUIManager> BattleUIManager::Make(Ptr<SceneObject> parent) {
  auto root = Make::Node("BattleUI", parent);
  root->Fill();
  return root->object()->Add<BattleUIManager>();
}

Task<> BattleUIManager::LoadForForeground(Ptr<BattleManager> battle, bool isRestore) {
  co_await BattleStageShow::LoadForForeground(battle, isRestore).With(token());
  if (!_hud) {
    Build();
    // What effects will show is painted before the battle begins, a few pictures in each frame.
    int count = 0;
    for (auto& address : StateEffectResource::ListOf(_battle->Battle()).ObjectList) {
      _effectPictures.push_back(LoadPicture(address));
      if (++count % 10 == 0) co_await NextFrame(token());
    }
  }
  if (isRestore) _hud->SetActive(true);
  for (auto& unit : _units) unit->Refresh();
}

void BattleUIManager::Build() {
  _hud = Make::Node("Hud", object())->object();
  _hud->Get<Element>()->Fill();
  _hud->Add<CanvasGroup>();

  auto& battle = _battle->Battle();
  for (auto* unit : battle.FieldBattleUnitList) {
    const int slot = unit->Status.SlotId;
    if (!unit->Status.HasGauge && !unit->Status.Data.IsBoss) continue;
    const bool isPlayer = unit->Status.Team == TeamType::PLAYER;
    auto place = Make::Node((isPlayer ? "Player" : "Enemy") + std::to_string(slot), _hud);
    place->SetAnchors(.5f, 0, .5f, 0);
    // The rear row of each side stands a little further from the middle.
    const float x = float(unit->Position.FirstLayout.x) * (isPlayer ? 292.f : 236.f);
    const float row = unit->Position.FirstLayout.y * (isPlayer ? -16.f : 22.f);
    place->size = isPlayer ? Vector2{268, 300} : Vector2{194, 198};
    place->position = {x, (isPlayer ? PLAYER_Y : ENEMY_Y) + row};
    auto ui = BattleUnitUI::Make(place->object(), *unit);
    ui->Init(Ptr<BattleUIManager>(this), *unit);
    ui->clicked.Add(this, [this, unit] {
      if (_menu->IsOpenPause())
        _menu->OnButtonUnitUI(*unit);
      else
        _battle->ReserveExSkill(*unit);
    });
    _units.push_back(ui);
  }

  const Make::TextLook white{.size = 46,
                             .weight = Weight::EXTRA,
                             .color = Palette::WHITE,
                             .align = Align::CENTRE,
                             .outline = 5,
                             .outlineColor = Palette::DEEP};
  auto text = [&](const char* name, Vector2 anchor, Vector2 position, Vector2 size, Make::TextLook look) {
    auto label = Make::Text(name, _hud, "", look);
    label->raycastTarget = false;
    auto e = label->element();
    e->SetAnchors(anchor, anchor);
    e->pivot = anchor;
    e->position = position;
    e->SetSize(size);
    return label;
  };
  _time = text("Time", {0, 1}, {28, -20}, {170, 64}, white);
  Make::TextLook small = white;
  small.size = 26;
  small.align = Align::LEFT;
  _title = text("Title", {0, 1}, {214, -26}, {420, 52}, small);
  _title->text = battle.StageStatus.StageTitleTop;
  if (battle.StageStatus.UseFever) {
    _fever = BattleBossFeverUI::Make(_hud);
    _fever->Init(battle.StageStatus);
  }
  if (battle.StageStatus.FieldType == StageConst::StageFieldType::IDOL_VS_FAN_BOSS) {
    int boss = 0;
    for (auto* unit : battle.EnemyBattleUnitList)
      if (unit->Status.Data.IsBoss) boss = unit->Status.UnitId;
    BattleBossStatusUI::Make(_hud)->Init(battle.StageStatus, boss);
  }
  if (battle.StageStatus.FieldType == StageConst::StageFieldType::IDOL_VS_IDOL)
    BattlePvPTeamBalanceUI::Make(_hud)->Init(battle);
  _log = Make::Node("BattleLog", object())->object()->Add<BattleLogUI>();
  _log->object()->SetActive(false);
  _menu = BattleMenuUI::Make(_hud);
  _menu->Init(Ptr<BattleUIManager>(this), _battle);
  IsDisplayBuffUi(_menu->SaveData.IsDisplayBuffUiOnLive);
  auto pool = Make::Node("DamageTexts", _hud);
  pool->Fill();
  _damageTextPool = pool->object()->Add<BattleDamageTextPoolManager>();
  if (battle.Settings.IsFirstTutorial()) {
    _tutorial = BattleTutorialUI::Make(object());
    _tutorial->Init(Ptr<BattleUIManager>(this), _battle, _battle->Assets().Tutorial);
  }
}
Task<> BattleUIManager::Explain(std::string tutorialProcess) {
  if (!_tutorial) co_return;
  if (auto* process = _tutorial->GetActiveProcess(tutorialProcess)) co_await _tutorial->Open(process);
}

BattleUnitUI* BattleUIManager::Find(const BattleUnit& unit) const {
  for (auto& ui : _units)
    if (&ui->Unit() == &unit) return ui.get();
  return nullptr;
}
void BattleUIManager::IsDisplayBuffUi(bool isOn) {
  for (auto& unit : _units) unit->IsDisplayBuffUi(isOn);
}

void BattleUIManager::OnUpdate() {
  if (!_battle || !_hud) return;
  const float dt = World::current->unscaledDelta;
  const int left = int(_battle->StageStatus().TimeLeft + 0.9999f);
  _time->text = Format("{0:#0}:{1:00}", left / 60, left % 60);
  for (auto* unit : std::exchange(_changed, {}))
    if (auto* ui = Find(*unit)) ui->Refresh();
  if (_banner && (_bannerTime -= dt) <= 0) {
    _banner->Destroy();
    _banner = {};
  }
}

void BattleUIManager::Banner(std::string text, Color color, float seconds) {
  if (_banner) _banner->Destroy();
  auto band = Make::Box("Banner", object(),
                        {.top = {color.r, color.g, color.b, 235}, .bottom = {255, 255, 255, 215}});
  band->raycastTarget = false;
  auto e = band->element();
  e->SetAnchors(0, .5f, 1, .5f);
  e->SetOffsets({0, -90}, {0, 90});
  auto label = Make::Text("Text", band->object(), std::move(text),
                          {.size = 92,
                           .weight = Weight::EXTRA,
                           .color = Palette::WHITE,
                           .align = Align::CENTRE,
                           .outline = 8,
                           .outlineColor = color});
  label->element()->Fill();
  _banner = band->object();
  _bannerTime = seconds;
}

void BattleUIManager::OnOpen() {
  BattleStageShow::OnOpen();
  Banner("LIVE START!", {255, 67, 140}, 1.8f);
  if (_tutorial) _tutorial->OnBattleReady();
}
void BattleUIManager::OnReady() { _hud->SetActive(true); }
void BattleUIManager::OnFinishLine(bool isWin) {
  BattleStageShow::OnFinishLine(isWin);
  Banner(isWin ? "LIVE CLEAR!" : "LIVE FAILED...", isWin ? Color{255, 160, 40} : Color{90, 90, 150}, 3);
}
void BattleUIManager::OnClose() { _hud->Get<CanvasGroup>()->alpha = .35f; }
void BattleUIManager::OnVictoryLap() {
  BattleStageShow::OnVictoryLap();
  // The stage is theirs until the song ends, or the player has seen enough.
  auto group = _hud->Get<CanvasGroup>();
  group->interactable = group->blocksTouches = false;
  Animate(group.get(), group->alpha, 0.f, .5f, [group](float a) { group->alpha = a; });
  auto area = Make::Box("VictoryLap", object(), BoxStyle::Flat({0, 0, 0, 1}));
  area->element()->Fill();
  auto hint = Make::Text("TapToNext", area->object(), "TAP TO NEXT",
                         {.size = 44, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE,
                          .outline = 6, .outlineColor = {255, 67, 140}});
  hint->element()->SetAnchors(0, 0, 1, 0);
  hint->element()->SetOffsets({0, 70}, {0, 150});
  hint->raycastTarget = false;
  Animate(hint.get(), 1.f, .25f, .8f, [hint](float a) { hint->color.a = uint8_t(a * 255); })
      .SetRepeat(-1, Repeat::BACK_AND_FORTH);
  area->object()->Add<Button>()->clicked.Add(this, [this, area] {
    if (_battle->CloseVictoryLap()) area->object()->Destroy();
  });
}
Task<> BattleUIManager::PlayResult(bool isWin) {
  _hud->SetActive(false);
  co_await BattleStageShow::PlayResult(isWin).With(token());
}

// The cut-in holds the battle. However it ends, the battle goes on.
void BattleUIManager::PlayExSkill(ExSkillUnitAction& action, std::function<void()> onEnd) {
  auto& unit = action.Unit;
  if (auto* ui = Find(unit)) ui->PlayAttackMotion(StateEffectConst::TriggerEvent::EX_SKILL);
  auto play = [this, &unit, mode = ModeOf(action), onEnd = std::move(onEnd)] { return ExSkill(&unit, mode, onEnd); };
  if (!_tutorial || unit.Status.Team != TeamType::PLAYER) return play().Forget();
  Start(this, [this, play]() -> Task<> {
    co_await Explain("FirstExSkillStart");
    co_await play();
    _battle->Pause(false);
    Finally resume([battle = _battle] {
      if (battle) battle->PauseResume(false);
    });
    co_await Explain("FirstExSkillFinish");
  }).Forget();
}
Task<> BattleUIManager::ExSkill(const BattleUnit* unit, PlayEffectMode mode, std::function<void()> onEnd) {
  auto fade = [group = _hud->Get<CanvasGroup>()](float alpha, float seconds) {
    AnimateTo(
        group.get(), [group] { return group->alpha; }, [group](float a) { group->alpha = a; }, alpha, seconds)
        .SetClock(Clock::UNSCALED);
  };
  Finally end([onEnd, fade] {
    fade(1, .1f);
    onEnd();
  });
  const bool isShort = mode == PlayEffectMode::SHORT;
  if (!isShort) fade(0, .5f);
  co_await BattleStageShow::PlayExSkillEffect(unit, mode);
  if (isShort)
    co_await Announce(unit->Status.Data.Name, unit->Status.Data.ExSkill.Name,
                      unit->Status.Team == TeamType::PLAYER);
}
// Fast battles and rivals only show the skill's name.
Task<> BattleUIManager::Announce(std::string name, std::string skill, bool isPlayer) {
  const Color color = isPlayer ? Color{255, 67, 140} : Color{80, 70, 150};
  auto band = Make::Box("Band", object(), {.top = color, .bottom = {255, 255, 255, 230}});
  Ptr<SceneObject> layer = band->object();
  auto e = band->element();
  e->SetAnchors(0, .5f, 1, .5f);
  e->SetOffsets({0, -95}, {0, 95});
  layer->Add<RectMask>();
  auto caption = Make::Text("Skill", layer, "<size=34>" + name + "</size>\n" + skill,
                            {.size = 64,
                             .weight = Weight::EXTRA,
                             .color = Palette::WHITE,
                             .align = Align::CENTRE,
                             .wrap = true,
                             .outline = 7,
                             .outlineColor = color});
  caption->element()->SetSize({1600, 180});
  const float from = isPlayer ? 900 : -900;
  const double begin = World::current->now[int(Clock::UNSCALED)], length = .55;
  for (double t = 0; t < length; t = World::current->now[int(Clock::UNSCALED)] - begin) {
    const float in = std::min(float(t) / .2f, 1.f);
    caption->element()->position = {from * (1 - in) * (1 - in), 0};
    co_await NextFrame(token());
  }
  layer->Destroy();
}

// For the log: what a unit does until its next action.
void BattleUIManager::OnSkill(const BattleUnit& unit, StateEffectConst::TriggerEvent event) {
  BattleStageShow::OnSkill(unit, event);
  auto* skill = unit.Status.GetSkillData(UnitConst::SkillIndex(int(event) - 90));
  _actions[&unit] = skill && !skill->Name.empty() ? skill->Name : "パフォーマンス";
}
void BattleUIManager::Log(const BattleUnit& from, const BattleUnit& to, int64_t damage) {
  if (auto action = _actions.find(&from); action != _actions.end()) _log->AddLog(from, to, action->second, damage);
}
void BattleUIManager::OnAttackMotion(const BattleUnit& unit, StateEffectConst::TriggerEvent event) {
  if (auto* ui = Find(unit)) ui->PlayAttackMotion(event);
}
void BattleUIManager::OnSkillAbort(const BattleUnit& unit) {
  if (auto* ui = Find(unit))
    _damageTextPool->MakeDamageText(0, ui->DamagePosition(), TextType::SKILL_ABORT,
                                    BattleDamageTextPoolManager::TextSkillAbort);
}
void BattleUIManager::OnFever(bool isFever) {
  BattleStageShow::OnFever(isFever);
  if (_fever) _fever->SetOn(isFever);
  if (isFever) Banner("FEVER!!", {255, 140, 40}, 1.2f);
}
void BattleUIManager::OnDamage(const BattleUnit& from, const BattleUnit& to, const BattleDamageStatus& damage) {
  BattleStageShow::OnDamage(from, to, damage);
  auto* ui = Find(to);
  if (!ui) return;
  using Pool = BattleDamageTextPoolManager;
  const bool isMagic = damage.AttackType == UnitConst::AttackType::MAGIC;
  auto show = [&](TextType type, const char* text = nullptr) {
    _damageTextPool->MakeDamageText(damage.ResultDmg, ui->DamagePosition(), type, text);
  };
  if (damage.IsEva || damage.IsTimesEva) return show(TextType::DODGE, Pool::TextEvade);
  if (damage.IsNoDmg) return show(TextType::INVALID, Pool::TextNoDamage);
  if (damage.IsZeroDmg)
    return show(TextType::INVALID, isMagic ? Pool::TextZeroDamageM : Pool::TextZeroDamageP);
  ui->PlayDamageMotion();
  Log(from, to, damage.ResultDmg);
  show(damage.IsCrt ? TextType::CRITICAL : TextType::DAMAGE);
}
void BattleUIManager::OnHeal(const BattleUnit& from, const BattleUnit& to, const BattleDamageStatus& damage) {
  BattleStageShow::OnHeal(from, to, damage);
  Log(from, to, 0);
  if (auto* ui = Find(to))
    _damageTextPool->MakeDamageText(damage.ResultHeal, ui->DamagePosition(), TextType::HEAL);
}
void BattleUIManager::OnEffectIcon(const BattleUnit& unit, const BaseBasicEffect&, bool) {
  _changed.push_back(&unit);
}
void BattleUIManager::OnStateEffect(const BattleUnit&, const BattleUnit& to,
                                    const StateEffectTemplateSettings& shown) {
  auto* ui = Find(to);
  if (!ui) return;
  if (!shown.Message.empty()) ui->ShowText(shown.Message);
  for (auto* sound : {&shown.SoundPath, &shown.VoicePath})
    if (!sound->empty()) PlaySE(*sound);
  if (shown.TemplatePath.empty()) return;
  auto image = Make::Box("StateEffect", ui->EffectRoot, {});
  image->address = shown.TemplatePath;
  image->raycastTarget = false;
  image->SetNativeSize();
  image->element()->position = {shown.Offset.x, shown.Offset.y};
  const float scale = shown.UseBuffScale ? to.Status.EffectScale : 1;
  Start(this,
        [image, life = shown.LifeTime > 0 ? shown.LifeTime : 1, x = shown.Scale.x * scale,
         y = shown.Scale.y * scale, this]() -> Task<> {
          for (float t = 0; t < 1 && image; t += World::current->delta / life) {
            const float grow = .6f + .4f * std::min(t * 4, 1.f);
            image->element()->scale = {x * grow, y * grow};
            image->color.a = uint8_t(255 * std::min((1 - t) * 2, 1.f));
            co_await NextFrame(token());
          }
          if (image) image->object()->Destroy();
        })
      .Forget();
}
void BattleUIManager::OnEffectFlash(const BattleUnit& unit, HitEffectObjectType type) {
  auto* ui = Find(unit);
  if (auto* sound = ui ? ui->OneShotObjectPool->UpStack(type) : nullptr) PlaySE(*sound);
}
void BattleUIManager::OnCc(const BattleUnit& unit, int, bool) { _changed.push_back(&unit); }

int BattleUIManager::FireBullet(const BattleUnit& from, const BattleUnit& to, const std::string& path,
                                float duration) {
  auto *start = Find(from), *goal = Find(to);
  if (!start || !goal || !(duration > 0)) return 0;
  const bool isAlly = from.Status.Team == to.Status.Team;
  auto dot = Make::Box("Bullet", _hud,
                       {.top = {255, 255, 255},
                        .bottom = isAlly ? Color{150, 255, 180} : Color{255, 190, 90},
                        .radius = 17,
                        .shadow = 18,
                        .shade = {255, 230, 150, 160}},
                       {34, 34});
  dot->raycastTarget = false;
  if (!path.empty()) dot->address = path, dot->element()->SetSize({72, 72});
  Start(this,
        [this, dot, a = start->DamagePosition(), b = goal->DamagePosition(), duration, isAlly]() -> Task<> {
          for (float t = 0; t < 1 && dot; t += World::current->delta / duration) {
            const float bend = isAlly ? 130 * std::sin(t * 3.14159f) : 0;  // between allies it flies a bow
            dot->element()->SetWorldPosition({a.x + (b.x - a.x) * t, a.y + (b.y - a.y) * t + bend});
            co_await NextFrame(token());
          }
          if (dot) dot->object()->Destroy();
        })
      .Forget();
  std::erase_if(_bullets, [](auto& b) { return !b.second; });
  _bullets.emplace_back(++_lastBullet, dot->object());
  return _lastBullet;
}
void BattleUIManager::AbortBullet(int bullet) {
  for (auto& [id, object] : _bullets)
    if (id == bullet && object) object->Destroy();
}
