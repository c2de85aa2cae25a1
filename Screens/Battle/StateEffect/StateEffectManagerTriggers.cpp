// The events of a unit and the triggers that answer them.
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace StateEffectConst;

// A trigger is kept twice: in the list of its event, in the order of adding, and in the slot
// TriggerNumber - 1. Numbers must start at 1. An event without a list leaves the trigger reachable
// by number only.
void StateEffectManager::AddTrigger(TriggerEvent triggerEvent, BaseStateEffectTrigger* trigger) {
  if (int i = StateEffectMaster::EventIndex(triggerEvent); i >= 0) _triggerLists[i].push_back(trigger);
  if (int(_triggerDic.size()) < trigger->TriggerNumber) _triggerDic.resize(trigger->TriggerNumber);
  _triggerDic[trigger->TriggerNumber - 1] = trigger;
}

// Empties the slot but keeps it, so the other numbers stay valid; a second removal does nothing.
// The event must be the one given to AddTrigger, or the list would still hold the trigger.
void StateEffectManager::RemoveTrigger(TriggerEvent triggerEvent, int triggerNumber) {
  if (triggerNumber < 1 || triggerNumber > int(_triggerDic.size())) return;
  auto* trigger = std::exchange(_triggerDic[triggerNumber - 1], nullptr);
  int i = StateEffectMaster::EventIndex(triggerEvent);
  if (trigger && i >= 0) std::erase(_triggerLists[i], trigger);
}

// Returns a copy, so the filter leaves the unit's own list alone. An id of 0 means no filter.
StateEffectManager::TriggerList StateEffectManager::FindTriggerList(TriggerEvent triggerEvent,
                                                                    StateEffectID stateEffectID) const {
  int i = StateEffectMaster::EventIndex(triggerEvent);
  if (i < 0) return {};
  TriggerList list = _triggerLists[i];
  if (int(stateEffectID))
    std::erase_if(list, [&](auto* t) { return t->Settings->ChildSettings.StateEffectID != stateEffectID; });
  return list;
}

bool StateEffectManager::HasTriggers(TriggerEvent event) const {
  int i = StateEffectMaster::EventIndex(event);
  return i >= 0 && !_triggerLists[i].empty();
}

// Each trigger is checked and fired before the next one is looked at.
void StateEffectManager::Walk(const TriggerList& triggers, TriggerEvent event, const InvokeInfo* invokeInfo,
                              BattleUnit* reference, BattleDamageStatus& damage) {
  for (auto* trigger : Snapshot<BaseStateEffectTrigger>(triggers)) {
    // No preset means that the trigger does not answer this time, so it is neither reserved nor
    // pulled.
    auto preset = trigger->GetPresetTargetList(reference, &damage, true);
    if (!preset) continue;
    InvokeInfo* info = nullptr;
    // Each trigger gets an invoke info of its own, made from the event alone, while the damage
    // status is shared by the whole walk.
    if (invokeInfo) info = _selfUnit.Battle.Arena.New<InvokeInfo>(invokeInfo->TriggerEvent);
    ReserveTrigger(*trigger, info, event, std::move(preset), damage, 1);
  }
}

void StateEffectManager::OnEvent(TriggerEvent event, const InvokeInfo* invokeInfo,
                                 BattleUnit* inheritTargetUnit, BattleDamageStatus& damage) {
  int i = StateEffectMaster::EventIndex(event);
  if (i >= 0 && !_triggerLists[i].empty())
    Walk(_triggerLists[i], event, invokeInfo, inheritTargetUnit, damage);
}

// The caller hands over the triggers, so the answer to a death does not depend on what the unit's
// lists hold by then.
void StateEffectManager::OnDead(const InvokeInfo* invokeInfo, const TriggerList& onDeadTriggers,
                                BattleUnit* inheritTargetUnit, BattleDamageStatus& damage) {
  Walk(onDeadTriggers, TriggerEvent::DEAD, invokeInfo, inheritTargetUnit, damage);
}

// Events without a given unit: the reference is read anew for each trigger, and each gets its own damage
// status unless one is given.
void StateEffectManager::OnOwnEvent(TriggerEvent event, Reference reference, BattleDamageStatus* damage) {
  // The index is used as it comes, so only events that have a list may be passed in.
  int i = StateEffectMaster::EventIndex(event);
  if (_triggerLists[i].empty()) return;
  for (auto* trigger : Snapshot<BaseStateEffectTrigger>(_triggerLists[i])) {
    auto* status = damage ? damage : _selfUnit.Battle.Arena.New<BattleDamageStatus>();
    // Read inside the loop, because a trigger that has just fired may have changed the target.
    auto* unit = reference == Reference::SELF ? &_selfUnit : _selfUnit.Target();
    if (auto preset = trigger->GetPresetTargetList(unit, status, true))
      ReserveTrigger(*trigger, nullptr, event, std::move(preset), *status, 1);
  }
}
void StateEffectManager::OnSetup() { OnOwnEvent(TriggerEvent::SETUP, Reference::TARGET, nullptr); }
void StateEffectManager::OnStageStart() { OnOwnEvent(TriggerEvent::STAGE_START, Reference::TARGET, nullptr); }
void StateEffectManager::OnFinishLine() {
  OnOwnEvent(TriggerEvent::STAGE_FINISH, Reference::TARGET, nullptr);
}
// Passes the status of the attack on, so all its triggers work on the same one instead of a new
// one each.
void StateEffectManager::OnAttack(BattleDamageStatus& d) {
  OnOwnEvent(TriggerEvent::ATTACK, Reference::TARGET, &d);
}
void StateEffectManager::OnJustBeforeAttack(BattleDamageStatus& damage) {
  OnOwnEvent(TriggerEvent::JUST_BEFORE_ATTACK, Reference::TARGET, &damage);
}
void StateEffectManager::OnEndStun() { OnOwnEvent(TriggerEvent::END_STUN, Reference::SELF, nullptr); }
void StateEffectManager::OnChangeHp() { OnOwnEvent(TriggerEvent::CHANGE_HP, Reference::SELF, nullptr); }
void StateEffectManager::OnChangeSp() { OnOwnEvent(TriggerEvent::CHANGE_SP, Reference::SELF, nullptr); }
void StateEffectManager::OnChangeTarget() {
  OnOwnEvent(TriggerEvent::CHANGE_TARGET, Reference::SELF, nullptr);
}
void StateEffectManager::OnAttackAbort(const InvokeInfo* invokeInfo, BattleDamageStatus& damage) {
  OnEvent(TriggerEvent::ATTACK_ABORT, invokeInfo, &_selfUnit, damage);
}

// A buff, debuff or control has taken hold. What such triggers bring does not raise the event again.
void StateEffectManager::OnDefense(TriggerEvent event, StateEffect& stateEffect,
                                   const BaseBasicEffect& route) {
  int i = StateEffectMaster::EventIndex(event);
  if (_triggerLists[i].empty()) return;
  auto& org = *stateEffect.DamageStatus;
  // Pairs the setting that can forbid the event with the mark that shows it was already raised.
  // Whatever is neither buff nor debuff counts as a control.
  auto [invalid, mark] =
      event == TriggerEvent::DEFENSE_BUFF
          ? std::pair(InvalidTriggerEvent::DEFENSE_BUFF, &BattleDamageStatus::IsDoneDefenseBuff)
      : event == TriggerEvent::DEFENSE_DEBUFF
          ? std::pair(InvalidTriggerEvent::DEFENSE_DEBUFF, &BattleDamageStatus::IsDoneDefenseDebuff)
          : std::pair(InvalidTriggerEvent::DEFENSE_CC, &BattleDamageStatus::IsDoneDefenseCC);
  if (StateEffectConst::Has(stateEffect.Status.InvalidTriggerEvent, invalid) || org.*mark) return;
  auto& arena = _selfUnit.Battle.Arena;
  // The mark goes on a sub instance and not on the original status. What these triggers bring
  // carries the mark and stays quiet, while another effect using the original can still raise the
  // event.
  auto* damage = org.CreateSubInstance(arena, &stateEffect.FireUnit, &stateEffect.SelfUnit);
  damage->*mark = true;
  for (auto* trigger : Snapshot<BaseStateEffectTrigger>(_triggerLists[i]))
    if (auto preset = trigger->GetPresetTargetList(&stateEffect.FireUnit, damage, true))
      ReserveTrigger(*trigger, arena.New<InvokeInfo>(route, false, false), event, std::move(preset), *damage,
                     1);
}

// An interval trigger counts as fired even without targets: its cool time starts again.
void StateEffectManager::OnInterval() {
  static const int index = StateEffectMaster::EventIndex(TriggerEvent::INTERVAL);
  auto& triggers = _triggerLists[index];
  if (triggers.empty() || _selfUnit.Status.IsDead()) return;
  for (auto* trigger : Snapshot<BaseStateEffectTrigger>(triggers)) {
    // Without a cool time the trigger would fire on each call, so it is left out. A failed
    // condition skips it before anything is reserved, so this does not count as a firing.
    if (trigger->MaxCoolTime.Value() <= 0 || !trigger->VerifyCondition()) continue;
    auto* damage = _selfUnit.Battle.Arena.New<BattleDamageStatus>();
    // The preset may be empty and is passed on all the same, unlike in the other events, where a
    // trigger without one is skipped.
    auto preset = trigger->GetPresetTargetList(_selfUnit.Target(), damage, true);
    ReserveTrigger(*trigger, nullptr, TriggerEvent::INTERVAL, std::move(preset), *damage, 1);
  }
}

// Pulls the trigger at once or puts it in the waiting list. Without a preset the pull gets a null
// target list and a repeat count of 0.
void StateEffectManager::ReserveTrigger(BaseStateEffectTrigger& trigger, InvokeInfo* invokeInfo,
                                        TriggerEvent triggerEvent, std::optional<PresetTargetInfo> preset,
                                        BattleDamageStatus& damage, float speed) {
  using enum TriggerEvent;
  auto& battle = _selfUnit.Battle;
  bool isShownAction =
      triggerEvent == SKILL_2 || triggerEvent == SKILL_3 || triggerEvent == SKILL_4 || triggerEvent == ATTACK;
  if (isShownAction && preset && !preset->PresetTargetList.empty())
    battle.Show([&](BattleView& view) { view.OnAttackMotion(_selfUnit, triggerEvent); });
  // The speed scales the wait: 1.5 s at 0.8 becomes 1.2 s. An ex-skill skips the waiting list
  // whatever its delay.
  float delay = trigger.Settings->Delay * speed;
  if (triggerEvent != EX_SKILL && trigger.Settings->Delay > 0) {
    // The bullet leaves half a second before the hit: a delay of 1.2 gives 0.7. At 0.5 or less it
    // is 0, and the bullet leaves on the next update. The trigger, invoke info and damage status
    // are held by pointer and must last until then.
    _reservedTriggerEventList.push_back(battle.Arena.New<ReservedTriggerEventInfo>(
        ReservedTriggerEventInfo{&trigger, invokeInfo, triggerEvent, &damage, std::move(preset), delay,
                                 delay > 0.5f ? delay - 0.5f : 0}));
    return;
  }
  trigger.Pull(invokeInfo, triggerEvent, preset ? &preset->PresetTargetList : nullptr,
               preset ? preset->RepeatCount : 0, damage);
}

void StateEffectManager::UpdateReservedTriggers(float deltaTime) {
  if (_reservedTriggerEventList.empty()) return;
  int finished = 0;
  auto& battle = _selfUnit.Battle;
  for (auto* r : Snapshot<ReservedTriggerEventInfo>(_reservedTriggerEventList)) {
    // An aborted entry is never pulled. Setting its time to 0 lets the sweep at the end remove it,
    // and bullets already in flight are called off.
    if (r->IsAbort) {
      r->Trigger->PullStackCount = 0;
      r->InvokeTimeLeft = 0;
      ++finished;
      battle.Show([&](BattleView& view) {
        for (int bullet : r->Bullets) view.AbortBullet(bullet);
      });
      continue;
    }
    // After the shot the time is set to -1, which fails the first test, so an entry fires its
    // bullets only once.
    if (r->BulletTimeLeft >= 0 && (r->BulletTimeLeft -= deltaTime) <= 0) {
      r->BulletTimeLeft = -1;
      if (r->Preset)
        battle.Show([&](BattleView& view) {
          for (auto* unit : r->Preset->PresetTargetList)
            r->Bullets.push_back(view.FireBullet(_selfUnit, *unit, r->Trigger->Settings->BulletTemplatePath,
                                                 r->InvokeTimeLeft));
        });
    }
    r->InvokeTimeLeft -= deltaTime;
    if (r->InvokeTimeLeft > 0) continue;
    r->Trigger->Pull(r->Info, r->TriggerEvent, r->Preset ? &r->Preset->PresetTargetList : nullptr,
                     r->Preset ? r->Preset->RepeatCount : 0, *r->DamageStatus);
    ++finished;
  }
  // Removal waits until the walk is over. Entries that a pull has added meanwhile still have their
  // delay ahead of them and stay in the list.
  if (finished) std::erase_if(_reservedTriggerEventList, [](auto* r) { return r->InvokeTimeLeft <= 0; });
}

StateEffectManager::ActivateTriggerPreloadInfo* StateEffectManager::OnActivateTriggerPreload(
    TriggerEvent triggerEvent) {
  _selfUnit.ResetTarget();
  auto code = triggerEvent == TriggerEvent::NORMAL_ATTACK ? UnitConst::ActionCode::NORMAL_ATTACK
                                                          : GetActionCodeFromTriggerEvent(triggerEvent);
  auto* skill = IsActiveTriggerEvent(triggerEvent) ? _selfUnit.Status.GetSkillStatus(code) : nullptr;
  if (!skill) return nullptr;
  // A preselection without targets is kept for the next try.
  auto& arena = _selfUnit.Battle.Arena;
  // Takes the spare out of its field, so it cannot be handed out twice. Only an info without
  // targets is ever put back, so its MaxDelay has not been raised yet.
  auto* info = std::exchange(_sparePreloadInfo, nullptr);
  if (!info) {
    info = arena.New<ActivateTriggerPreloadInfo>();
    info->DamageStatus = arena.New<BattleDamageStatus>();
  }
  info->TriggerEvent = triggerEvent;
  info->Speed = skill->Speed.Value();
  info->DamageStatus->ActionCode = code;
  for (auto* trigger :
       Snapshot<BaseStateEffectTrigger>(_triggerLists[StateEffectMaster::EventIndex(triggerEvent)]))
    if (auto preset = trigger->GetPresetTargetList(_selfUnit.Target(), info->DamageStatus, true)) {
      info->TriggerTargetDic.emplace_back(trigger, std::move(*preset));
      // This is the longest delay as written in the settings; the speed is not applied here.
      info->MaxDelay = std::max(info->MaxDelay, trigger->Settings->Delay);
    }
  if (!info->TriggerTargetDic.empty()) return info;
  _sparePreloadInfo = info;
  return nullptr;
}

// The order matters: triggers just before the attack run first, then those chosen in the preload,
// and the ATTACK triggers last. All of them share one damage status, so later ones see what
// earlier ones wrote to it.
void StateEffectManager::OnActivateTriggerPreloadInvoke(ActivateTriggerPreloadInfo& info) {
  OnJustBeforeAttack(*info.DamageStatus);
  for (auto& [trigger, preset] : info.TriggerTargetDic)
    ReserveTrigger(*trigger, nullptr, info.TriggerEvent, preset, *info.DamageStatus, info.Speed);
  _selfUnit.Status.Record.FireData.SetFireSkill(info.TriggerEvent);
  // Moves on all triggers of the event, also those that sat out. One that fires on the third
  // attack of three would otherwise never reach its turn. It comes after the firing, so this
  // attack still counts at the old position.
  for (auto* trigger : _triggerLists[StateEffectMaster::EventIndex(info.TriggerEvent)]) trigger->NextCycle();
  OnAttack(*info.DamageStatus);
}
