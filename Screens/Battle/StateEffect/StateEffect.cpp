/*
 * Runs one state effect on its holder from start to end. Start creates the basic effects in
 * settings order, lists the lasting ones and picks the top buff, debuff and CC; OnHasDuration ties
 * the effect to its parent and OnChildInvoke starts the children. Each update steps the lasting
 * effects until a step has nothing left to do and the effect falls asleep, and Wake brings it
 * back. Clean drops ended basic effects and, once none remain, ends the state effect together with
 * whatever is tied to it.
 */
#include "Screens/Battle/StateEffect/StateEffect.h"

#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace StateEffectConst;

// _hasMust reads the parameter because it is declared before the member Status, which is not yet
// bound at that point.
StateEffect::StateEffect(::InvokeInfo& invokeInfo, int invokeID, const StateEffectDefinition& definition,
                         const ActiveLevelStatus& status, BattleUnit& ownerUnit, BattleUnit& fireUnit,
                         BattleUnit& selfUnit)
    : _hasMust(!status.Org.MustStateEffectList.empty()),
      InvokeInfo(invokeInfo),
      InvokeID(invokeID),
      Definition(definition),
      GlobalSefID(definition.Id),
      Status(status),
      OwnerUnit(ownerUnit),
      FireUnit(fireUnit),
      SelfUnit(selfUnit) {}

bool StateEffect::HasMustStateEffect(const TargetAndSefID& must) const {
  ::GlobalSefID id(GlobalSefID.BattleUnitID, must.StateEffectID);
  if (must.TargetType == SimpleTargetType::SELF_UNIT) return SelfUnit.StateEffect.GetStackCount(id) > 0;
  if (must.TargetType == SimpleTargetType::FIRE_UNIT) return FireUnit.StateEffect.GetStackCount(id) > 0;
  // Any other target type counts as met, so such an entry neither blocks the start nor ends the
  // effect.
  return true;
}

bool StateEffect::Start(const PrepareOptions* options, BattleDamageStatus& damage) {
  DamageStatus = &damage;
  for (auto& must : Status.Org.MustStateEffectList)
    if (!HasMustStateEffect(must)) return false;
  for (auto* settings : Status.BasicSettingsList) {
    // Indices count from 1, so options must hold an entry for each basic setting: three settings
    // read options[0] to options[2] and leave _nextInvokeIndex at 4.
    int index = _nextInvokeIndex;
    // Counted before the immunity and abort tests, so a refused basic effect still leaves its
    // linked children declared and IsLinkBroken can notice them.
    LinkedChildCount += settings->LinkedChildCount;
    if (!SelfUnit.StateEffect.IsAntiBasicEffect(FireUnit, *settings) && !options[index - 1].IsAbort) {
      auto* effect = settings->Create(SelfUnit.Battle.Arena);
      if (effect->Invoke(index, *this, *settings, Status.Duration, &options[index - 1], damage))
        InvokedBasicEffectList.push_back(effect);
      if (effect->IsActive && settings->Style() == Style::DURATION) {
        BasicEffectList.push_back(effect);
        HasDuration = true;
        auto cate = settings->Cate();
        // The first active effect of a kind stays on top; later ones in the loop do not replace
        // it.
        if (!TopCc && CANCEL_CC_CATE_LIST.Contains(cate)) TopCc = effect;
        if (!TopBuff && CANCEL_BUFF_CATE_LIST.Contains(cate)) TopBuff = effect;
        if (!TopDebuff && CANCEL_DEBUFF_CATE_LIST.Contains(cate)) TopDebuff = effect;
      }
    }
    _nextInvokeIndex = index + 1;
  }
  IsActive = HasDuration;
  auto& shown = Status.Org.TemplateSettings;
  if (shown.Enabled && !InvokedBasicEffectList.empty())
    SelfUnit.Battle.Show([&](BattleView& view) { view.OnStateEffect(FireUnit, SelfUnit, shown); });
  return true;
}

int StateEffect::CurrentStackCount() const { return SelfUnit.StateEffect.GetStackCount(GlobalSefID); }

// A linked child and its parent end together, whichever ends first, while a tracking child only
// follows its parent's end. Either kind is killed at once when the parent is not running, since no
// later end of the parent would reach it.
void StateEffect::OnHasDuration() {
  FireStackCount = CurrentStackCount();
  auto* parent = InvokeInfo.Parent;
  bool isParentRunning = parent && parent->IsActive && parent->HasDuration;
  if (InvokeInfo.IsLinkedParent) {
    if (isParentRunning) {
      LinkedParent = parent;
      parent->LinkedChildList.push_back(this);
    } else {
      Kill();
    }
  }
  if (InvokeInfo.IsTrackingParent) {
    if (isParentRunning)
      parent->TrackingChildList.push_back(this);
    else
      Kill();
  }
}

void StateEffect::OnChildInvoke() {
  std::vector<BaseBasicEffect::ChildInvoke> queue;
  for (auto* effect : InvokedBasicEffectList)
    if (effect->IsInvokeChildren) effect->ReserveChildren(queue);
  for (auto& child : queue) {
    auto* info = SelfUnit.Battle.Arena.New<::InvokeInfo>(*child.Route, child.Child->IsLinkedParent,
                                                         child.Child->IsTrackingParent);
    child.Target->StateEffect.Invoke(*info, OwnerUnit, FireUnit,
                                     {OwnerUnit.Status.BattleUnitId, child.Child->StateEffectID},
                                     child.RepeatCount, child.DamageStatus);
  }
}

// With two linked children declared and one refused, the list holds 1, and 1 != 2 reports a broken
// link.
bool StateEffect::IsLinkBroken() const {
  return LinkedChildCount >= 1 && LinkedChildList.size() != LinkedChildCount;
}

void StateEffect::OnFixedUpdate(float deltaTime) {
  if (!IsActive || _isAsleep) return;
  if (_hasMust)
    for (auto& must : Status.Org.MustStateEffectList)
      if (!HasMustStateEffect(must)) Kill();
  if (_isDirty || BasicEffectList.empty()) Clean();
  bool isAsleep = !_hasMust;
  for (auto* effect : Snapshot<BaseBasicEffect>(BasicEffectList)) {
    effect->OnFixedUpdate(deltaTime);
    // An effect that ended in its own step makes this false, so the next update still runs and can
    // drop it.
    isAsleep &= effect->IsActive && effect->TimeLeft == DURATION_ETERNAL && effect->Interval == 0;
  }
  // Over an empty list the loop can leave isAsleep true, hence the second test.
  _isAsleep = isAsleep && !BasicEffectList.empty();
  if (_isAsleep) SelfUnit.StateEffect.OnSleep(false);
}
void StateEffect::Wake() {
  _isDirty = true;
  // The exchange lets only a real change from asleep to awake reach the unit, so repeated calls
  // notify it once.
  if (std::exchange(_isAsleep, false)) SelfUnit.StateEffect.OnSleep(true);
}

template <class F>
void StateEffect::ForEachActive(F&& f) {
  for (auto* effect : Snapshot<BaseBasicEffect>(BasicEffectList))
    if (effect->IsActive) f(*effect);
}

void StateEffect::Kill() {
  ForEachActive([](BaseBasicEffect& e) { e.Kill(false); });
  Clean();
}
// Unlike Kill(), this does not call Clean; ended entries stay listed until a later update drops
// them.
void StateEffect::Kill(int befID) {
  ForEachActive([&](BaseBasicEffect& e) {
    if (e.Settings->BefID() == befID) e.Kill(false);
  });
}
int StateEffect::Cancel(CategorySet cateList) {
  int count = 0;
  ForEachActive([&](BaseBasicEffect& e) {
    if (cateList.Contains(e.Settings->Cate()) && e.ActiveAttr != Attribute::LOCKED) e.Kill(false), ++count;
  });
  return count;
}
void StateEffect::Break(CategorySet cateList) {
  ForEachActive([&](BaseBasicEffect& e) {
    if (cateList.Contains(e.Settings->Cate())) e.Kill(false);
  });
}
void StateEffect::Extend() {
  // 999999 is exact in a float, so comparing for equality is reliable here.
  if (Status.Duration == float(DURATION_ETERNAL)) return;
  for (auto* effect : BasicEffectList)
    if (effect->IsActive) effect->Extend(Status.Duration);
}
void StateEffect::ChangeDuration(DeltaTimeValueType type, double value) {
  ForEachActive([&](BaseBasicEffect& e) { e.ChangeDuration(type, value); });
}
void StateEffect::ChangeDuration(int befID, DeltaTimeValueType type, double value) {
  ForEachActive([&](BaseBasicEffect& e) {
    if (e.Settings->BefID() == befID) e.ChangeDuration(type, value);
  });
}

void StateEffect::Clean() {
  _isDirty = false;
  BasicEffectList.RemoveIf([](BaseBasicEffect* e) { return !e->IsActive; });
  if (!BasicEffectList.empty()) return;
  // Cleared before anything tied is killed: a linked child that ends kills its parent, whose own
  // Clean finds the child inactive and skips it, so the calls cannot go round in circles.
  IsActive = false;
  SelfUnit.StateEffect.OnEndStateEffect();
  for (auto id : Status.Org.InterLockEndStateEffectIDList)
    for (auto* unit : SelfUnit.Battle.BattleUnitList)
      unit->StateEffect.Kill(::GlobalSefID(GlobalSefID.BattleUnitID, id), 0);
  if (LinkedParent && LinkedParent->IsActive) LinkedParent->Kill();
  for (auto* list : {&LinkedChildList, &TrackingChildList})
    for (auto* child : Snapshot<StateEffect>(*list))
      if (child->IsActive) child->Kill();
}
