// How a state effect comes to a unit: chances, delays, immunities and the limits of its stacks.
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

// Looks the id up under the owner's unit id, so the same effect from two owners has two global ids
// and stacks apart.
int StateEffectManager::Invoke(InvokeInfo& invokeInfo, BattleUnit& ownerUnit, BattleUnit& fireUnit,
                               StateEffectID stateEffectID, int repeatCount, BattleDamageStatus* damage) {
  return Invoke(invokeInfo, ownerUnit, fireUnit, GlobalSefID(ownerUnit.Status.BattleUnitId, stateEffectID),
                repeatCount, damage);
}

// The call takes its number before any check, so a number is used up and returned even when
// nothing takes hold. The result does not tell whether the effect landed.
int StateEffectManager::Invoke(InvokeInfo& invokeInfo, BattleUnit& ownerUnit, BattleUnit& fireUnit,
                               GlobalSefID globalSefID, int repeatCount, BattleDamageStatus* damage) {
  auto& battle = _selfUnit.Battle;
  int number = invokeInfo.InvokeCallNumber = ++battle.StateEffectGlobal->LastInvokeCallNumber;
  auto* definition = battle.StateEffectGlobal->Find(globalSefID);
  auto* level = definition ? definition->GetLevelStatus(ownerUnit.Status) : nullptr;
  if (!level) return number;
  if (!damage) damage = battle.Arena.New<BattleDamageStatus>();
  float delay = level->Org.Delay;
  if (delay <= 0) {
    InternalInvoke(invokeInfo, *definition, *level, ownerUnit, fireUnit, repeatCount, *damage);
    return number;
  }
  // The entry keeps bare pointers to the invoke info, the units and the damage status, so these
  // must outlive the delay. The roll, immunity and stack limit have not been checked yet; that is
  // left to InternalInvoke.
  _delayInvokeList.push_back(battle.Arena.New<DelayInvokeInfo>(
      DelayInvokeInfo{delay, &invokeInfo, definition, level, &ownerUnit, &fireUnit, repeatCount, damage}));
  auto& shown = level->Org.FireEffectSettings;
  if (shown.Enabled)
    battle.Show(
        [&](BattleView& view) { view.FireBullet(fireUnit, _selfUnit, shown.FireTemplatePath, delay); });
  return number;
}

bool StateEffectManager::IsAntiBasicEffect(BattleUnit& fireUnit, const BaseBasicSettings& settings) {
  if (settings.IsIgnoreAnti) return false;
  auto cate = settings.Cate();
  if (IsAntiBuff() && CANCEL_BUFF_CATE_LIST.Contains(cate)) return true;
  if (IsAntiDebuff() && CANCEL_DEBUFF_CATE_LIST.Contains(cate)) return true;
  if (!IsAntiCC() || !CANCEL_CC_CATE_LIST.Contains(cate)) return false;
  if (auto* record = BaseBasicEffect::GetFireUnitOfRecord(fireUnit)) record->FireData.SetCcAnti();
  if (auto* record = BaseBasicEffect::GetSelfUnitOfRecord(_selfUnit)) record->TargetData.SetCcAnti();
  return true;
}

// A control effect may fail against a unit that evades such effects well.
bool StateEffectManager::ResistsCC(BattleUnit& fireUnit) {
  // Each point by which evasion exceeds the hit ratio costs 0.2: hit 0 against evasion 2 gives
  // 0.6, against evasion 5 gives 0. At equal ratios it is 1.0, and no random number is drawn.
  const double chance =
      (fireUnit.Status.CCHitRatio.GetCurrent() - _selfUnit.Status.CCEvadeRatio.GetCurrent()) * 0.2 + 1.0;
  if (chance >= 1.0 || _selfUnit.Battle.Random.DrawLots(chance)) return false;
  if (auto* record = BaseBasicEffect::GetFireUnitOfRecord(fireUnit)) record->FireData.SetCcEva();
  if (auto* record = BaseBasicEffect::GetSelfUnitOfRecord(_selfUnit)) record->TargetData.SetCcEva();
  return true;
}

PrepareOptions StateEffectManager::Prepare(const BaseBasicSettings& settings, BattleUnit& ownerUnit,
                                           BattleUnit& fireUnit, BattleDamageStatus& damage) {
  PrepareOptions options;
  settings.Prepare(options, {&ownerUnit, &fireUnit, &_selfUnit}, damage);
  if (IsAntiBasicEffect(fireUnit, settings)) options = {.IsAbort = true};
  // Runs even when immunity has already refused the control, so the roll is still drawn. Skipping
  // it would shift the random numbers that later rolls get.
  if (settings.Cate() == Category::CC && ResistsCC(fireUnit)) options = {.IsAbort = true};
  return options;
}

// Whether the stacks that are there keep off any further one.
bool StateEffectManager::IsClosed(GlobalSefID id, const ActiveLevelStatus& level, int stacks) const {
  const auto control = level.Org.StackOverControl;
  // Covers a lasting effect that is already here. One with Duration -1 goes past this branch, so
  // its CANCEL limit is left to TakeHold. A MaxStack of 0 means no limit.
  if (stacks >= 1 && level.Org.Duration > 0)
    return control == StackOverControlType::CANCEL_UNIQUE ||
           (control == StackOverControlType::CANCEL && level.MaxStack >= 1 && stacks >= level.MaxStack);
  return control == StackOverControlType::CANCEL_UNIQUE &&
         std::ranges::any_of(_selfUnit.Battle.BattleUnitList,
                             [id](BattleUnit* unit) { return unit->StateEffect.GetStackCount(id) > 0; });
}

void StateEffectManager::InternalInvoke(InvokeInfo& invokeInfo, const StateEffectDefinition& definition,
                                        const ActiveLevelStatus& level, BattleUnit& ownerUnit,
                                        BattleUnit& fireUnit, int repeatCount, BattleDamageStatus& damage) {
  auto& battle = _selfUnit.Battle;
  const GlobalSefID id = definition.Id;
  const LevelStatus& org = level.Org;
  if (!definition.Settings.IsIgnoreIsDead && !_selfUnit.Status.IsAlive()) return;
  if (IsAntiStateEffect(id) || level.BasicSettingsList.empty()) return;
  // The slot picks which bonus of the firing unit is added: 40 with a bonus of 60 gives 100. The
  // single roll below decides for all repeats together.
  double percent = org.FirePercent;
  if (org.FirePercentSlot == FirePercentSlotType::SLOT_1)
    percent += fireUnit.Status.FirePercentDelta1.GetCurrent();
  if (org.FirePercentSlot == FirePercentSlotType::SLOT_2)
    percent += fireUnit.Status.FirePercentDelta2.GetCurrent();
  if (!battle.Random.DrawLotsPercent(percent)) return;
  int total = repeatCount * org.RepeatStack;
  if (total < 1) return;
  // Counts the invocations open inside each other on this unit. The destructor lowers the count on
  // each way out, also when the limit refuses, so an effect that starts itself ends without
  // blocking later ones.
  struct Rally {
    int& count;
    ~Rally() { --count; }
  } rally{++_rallyCounter};
  if (_rallyCounter > MAX_RALLY) return;
  // The ids of all repeats are taken up front, before instances can start further effects. With
  // the next id at 7 and a total of 3, the instances get 7, 8 and 9.
  int firstInvokeId = _nextStageEffectInvokeID;
  _nextStageEffectInvokeID += total;

  // First every instance is prepared, then those that are left take hold.
  int stacks = GetStackCount(id), kinds = int(level.BasicSettingsList.size());
  ShortList<PrepareOptions, 4> options;
  ShortList<int, 4> prepared;
  for (int k = 0; k < total; ++k) {
    if (IsClosed(id, level, stacks)) break;
    int aborted = 0;
    for (auto* settings : level.BasicSettingsList) {
      const PrepareOptions option = Prepare(*settings, ownerUnit, fireUnit, damage);
      aborted += option.IsAbort;
      options.push_back(option);
    }
    // The table holds one entry per kind for each kept instance. A fully refused instance must be
    // cut out, or prepared[i] and options[i * kinds] would no longer match. An instance with some
    // kinds left stays, refused entries included.
    if (aborted == kinds)
      options.Cut(options.size() - kinds);
    else
      prepared.push_back(firstInvokeId + k);
  }
  for (int i = 0; i < prepared.size(); ++i)
    if (!TakeHold(invokeInfo, prepared[i], definition, level, ownerUnit, fireUnit, &options[i * kinds],
                  damage))
      break;
}

// False when this instance and the rest are dropped.
bool StateEffectManager::TakeHold(InvokeInfo& invokeInfo, int invokeId,
                                  const StateEffectDefinition& definition, const ActiveLevelStatus& level,
                                  BattleUnit& ownerUnit, BattleUnit& fireUnit, const PrepareOptions* options,
                                  BattleDamageStatus& damage) {
  auto& battle = _selfUnit.Battle;
  const GlobalSefID id = definition.Id;
  // Immunity and stacks are read again, because an earlier instance or what it started may have
  // changed them since the preparation.
  if (IsAntiStateEffect(id)) return false;
  int stacks = GetStackCount(id);
  bool isFull = stacks >= 1 && level.MaxStack >= 1 && stacks >= level.MaxStack;
  // Lowers the local count too, so FireStackCount comes out right: 2 stacks of 2 become 1, and the
  // new one is number 2.
  auto killOldest = [&] { Kill(id, 1), --stacks; };
  auto extend = [&] {
    for (auto* effect : Family(id))
      if (effect->IsActive) effect->Extend();
  };
  switch (level.Org.StackOverControl) {
    case StackOverControlType::CANCEL:
      if (isFull) return false;
      break;
    case StackOverControlType::REPLACE_OLD:
      if (isFull) killOldest();
      break;
    case StackOverControlType::REPLACE_OLD_AND_EXTEND:
      extend();
      if (isFull) killOldest();
      break;
    // At the limit only the time of the present stacks is renewed; below it a new instance is
    // added as well.
    case StackOverControlType::EXTEND:
      extend();
      if (isFull) return false;
      break;
    case StackOverControlType::REPLACE_UNIQUE:
      if (stacks >= 1)
        Kill(id, 0);
      else
        for (auto* unit : Snapshot<BattleUnit>(battle.FieldBattleUnitList)) unit->StateEffect.Kill(id, 0);
      break;
    default:
      break;
  }
  auto* effect =
      battle.Arena.New<StateEffect>(invokeInfo, invokeId, definition, level, ownerUnit, fireUnit, _selfUnit);
  effect->FireStackCount = stacks + 1;
  // A failed start ends just this instance; true lets the caller go on with the next.
  if (!effect->Start(options, damage)) return true;
  if (effect->HasDuration) {
    // The effect joins the active ones before the events go out, so triggers that answer them can
    // find it there.
    AddActive(*effect);
    effect->OnHasDuration();
    if (effect->HasBuff()) OnDefense(TriggerEvent::DEFENSE_BUFF, *effect, *effect->TopBuff);
    if (effect->HasDebuff()) OnDefense(TriggerEvent::DEFENSE_DEBUFF, *effect, *effect->TopDebuff);
    if (effect->HasCC()) OnDefense(TriggerEvent::DEFENSE_CC, *effect, *effect->TopCc);
  }
  effect->OnChildInvoke();
  if (effect->IsLinkBroken()) effect->Kill();
  return true;
}
