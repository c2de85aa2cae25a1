/*
 * Builds one unit's triggers from its masters and keeps the list of state effects active on it,
 * advancing them once per battle step. Active effects sit in one flat vector, grouped by id in the
 * order the ids first came up and by age within an id. An effect that ends is only flagged and
 * stays listed until the next clean-up, so lookups test IsActive as well. Effects may add or end
 * others while they run, so walks work on copies and use a version counter to notice that the
 * vector has changed.
 */
#include "Screens/Battle/StateEffect/StateEffectManager.h"

#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleMasters.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace StateEffectConst;

// Keeps the address of the route, which therefore has to outlive this record; the parent is read
// from the route once, here.
InvokeInfo::InvokeInfo(const BaseBasicEffect& route, bool isLinkedParent, bool isTrackingParent)
    : Route(&route),
      Parent(route.Parent),
      IsLinkedParent(isLinkedParent),
      IsTrackingParent(isTrackingParent) {}

StateEffectManager::StateEffectManager(BattleUnit& unit) : _selfUnit(unit) {}
StateEffectManager::~StateEffectManager() = default;

// The master's condition is tested against the unit's status only at this moment; a later change
// of status neither adds nor removes the master.
void StateEffectManager::AddMaster(const StateEffectMaster& orgMaster, int group) {
  if (group == int(StateEffectGroup::NONE) || !orgMaster.MasterCondition.IsMatch(_selfUnit.Status)) return;
  auto& master = StateEffectMaster::Build(orgMaster, group);
  _buildMasterList.push_back(&master);
  // The key pairs the unit's battle id with the effect id, so two units with the same master get
  // separate entries. GetMaxStack looks definitions up by this key.
  for (auto& settings : master.StateSettingsList)
    _selfUnit.Battle.StateEffectGlobal->Register({_selfUnit.Status.BattleUnitId, settings.StateEffectID},
                                                 settings);
  for (size_t i = 0; i < StateEffectMaster::EVENTS.size(); ++i)
    for (auto& settings : master.TriggerLists[i]) {
      auto event = StateEffectMaster::EVENTS[i];
      // The number is drawn before Init, so a trigger that Init turns down still uses one up and
      // leaves a gap.
      int number = GetTriggerNumber();
      auto* trigger = _selfUnit.Battle.Arena.New<BaseStateEffectTrigger>();
      if (trigger->Init(number, settings, _selfUnit, _selfUnit, event == TriggerEvent::INTERVAL))
        AddTrigger(event, trigger);
    }
}

std::string StateEffectManager::Label() const {
  auto* own = _selfUnit.Battle.Masters.Find({MasterKey::Kind::UNIT, _selfUnit.Status.UnitId});
  return own ? own->Label : "";
}
// Only a label with exactly one '#' is cut: "A#B" gives "B", while "A" and "A#B#C" come back
// whole.
std::string StateEffectManager::DrumlinLabel() const {
  std::string label = Label();
  size_t at = label.find('#');
  if (label.empty()) return "不明";
  return at == std::string::npos || label.find('#', at + 1) != std::string::npos ? label
                                                                                 : label.substr(at + 1);
}

bool StateEffectManager::IsStealthValid(const BattleUnitStatus& viewer) const {
  return StealthCount >= 1 && viewer.Team != _selfUnit.Status.Team;
}

bool StateEffectManager::IsCcByBefId(int befId) const {
  switch (BasicEffectCcTag(befId)) {
    case BasicEffectCcTag::Flinch:
      return IsFlinch();
    case BasicEffectCcTag::Stun:
      return IsStun();
    case BasicEffectCcTag::NoSkill:
      return IsNoSkill();
    case BasicEffectCcTag::Fear:
      return IsFear();
    case BasicEffectCcTag::Stone:
      return IsStone();
    case BasicEffectCcTag::Ice:
      return IsIce();
    case BasicEffectCcTag::Temptation:
      return IsTemptation();
    case BasicEffectCcTag::Fascination:
      return IsFascination();
    case BasicEffectCcTag::ForceTarget:
      return IsForceTarget();
    case BasicEffectCcTag::Bind:
      return IsBind();
    default:
      return false;
  }
}

// The configured list ranks controls, strongest first. With a list of X, Y, Z and Y arriving, an
// active X or Y refuses it, while an active Z is ended and Y may take hold. A control that is not
// in the list is let through and ends nothing.
bool StateEffectManager::TryPrepareCc(const StateEffect& parent, int befId) {
  auto& list = _selfUnit.Battle.Config.BasicEffectCcPriorityList;
  auto found = std::ranges::find_if(list, [&](auto& e) { return int(e.BasicEffectCcTag) == befId; });
  if (found == list.end()) return true;
  // The range includes the control itself, so a second one of the same kind is refused too. The
  // refusal is noted in the records of both the firing unit and this one.
  for (auto it = list.begin(); it <= found; ++it)
    if (IsCcByBefId(int(it->BasicEffectCcTag))) {
      if (auto* record = BaseBasicEffect::GetFireUnitOfRecord(parent)) record->FireData.SetCcPri();
      if (auto* record = BaseBasicEffect::GetSelfUnitOfRecord(parent)) record->TargetData.SetCcPri();
      return false;
    }
  for (auto it = found + 1; it != list.end(); ++it)
    if (IsCcByBefId(int(it->BasicEffectCcTag))) Kill(int(it->BasicEffectCcTag));
  return true;
}

// --- What is active

void StateEffectManager::AddActive(StateEffect& effect) {
  // An id keeps its place in _activeOrder after its effects have ended, so an effect that returns
  // later gets the same order as before and the vector stays sorted.
  auto known = std::ranges::find(_activeOrder, effect.GlobalSefID);
  int order = int(known - _activeOrder.begin());
  if (known == _activeOrder.end()) _activeOrder.push_back(effect.GlobalSefID);
  _active.insert(EndOfList(order), {effect.GlobalSefID, order, &effect});
  ++_activeVersion;
}
// Gives the position just past the last effect of this order, or where its first would go;
// inserting there keeps the oldest in front.
auto StateEffectManager::EndOfList(int order) -> std::vector<Active>::iterator {
  return std::upper_bound(_active.begin(), _active.end(), order,
                          [](int order, const Active& a) { return order < a.Order; });
}

void StateEffectManager::Clean() {
  if (!_isDirty) return;
  _isDirty = false;
  // Erasing shifts positions, so the version goes up to make a walk in progress find its place
  // again.
  std::erase_if(_active, [](const Active& a) { return !a.Effect->IsActive; });
  ++_activeVersion;
}

// Lists come one after the other; what joins a later list meanwhile is visited, what joins the present one is
// not.
template <class IsDue, class F>
void StateEffectManager::WalkActive(IsDue isDue, F&& f) {
  // Fixed at the start: ids that come up for the first time during the walk get an order of at
  // least this number and are left for the next walk.
  const int lists = int(_activeOrder.size());
  for (size_t i = 0; i < _active.size() && _active[i].Order < lists;) {
    const int order = _active[i].Order, version = _activeVersion;
    size_t end = i + 1;
    while (end < _active.size() && _active[end].Order == order) ++end;
    // A lone effect needs no copy, since its pointer is read before the call and the entry is not
    // touched afterwards.
    if (end == i + 1) {
      if (isDue(_active[i])) f(*_active[i].Effect);
    } else if (std::any_of(&_active[i], &_active[i] + (end - i), isDue)) {
      // The copy keeps the loop valid when a call inserts into or erases from the vector. Each
      // entry is tested again just before its turn.
      for (auto& a : ShortList<Active, 16>(&_active[i], &_active[i] + (end - i)))
        if (isDue(a)) f(*a.Effect);
    }
    // After a change the old index may be off. If list 0 held entries 0 and 1 and gained a third,
    // end is 2 but the search gives 3, so the newcomer is skipped and the next list starts
    // correctly.
    i = version == _activeVersion ? end : size_t(EndOfList(order) - _active.begin());
  }
}
template <class F>
void StateEffectManager::ForEachActive(F&& f) {
  WalkActive([](const Active&) { return true; }, f);
}

// Effects asleep are passed over until one wakes up.
void StateEffectManager::UpdateActive(float deltaTime) {
  // _isWoken is read at each test, so a wake-up during the walk also makes sleeping effects
  // further on due in this same step.
  WalkActive([this](const Active& a) { return !a.IsAsleep || _isWoken; },
             [deltaTime](StateEffect& effect) { effect.OnFixedUpdate(deltaTime); });
  // The sleep flags are asked for again only after an effect has reported a change through
  // OnSleep; otherwise the stored ones still hold.
  if (!_isSleepChanged) return;
  _isSleepChanged = _isWoken = false;
  for (auto& a : _active) a.IsAsleep = a.Effect->IsAsleep();
}

StateEffectManager::Segment StateEffectManager::Family(GlobalSefID id) const {
  Segment segment;
  for (auto& a : _active)
    if (a.Id == id) segment.push_back(a.Effect);
  return segment;
}
template <class F>
void StateEffectManager::ForEachActive(GlobalSefID id, F&& f) {
  // The test is made at each turn because an earlier call may have ended a later member of the
  // copied family.
  for (auto* effect : Family(id))
    if (effect->IsActive) f(*effect);
}

std::vector<const StateEffect*> StateEffectManager::ActiveStateEffects() const {
  std::vector<const StateEffect*> list;
  for (auto& a : _active)
    if (a.Effect->IsActive) list.push_back(a.Effect);
  return list;
}

int StateEffectManager::GetStackCount(GlobalSefID globalSefID) const {
  int count = 0;
  for (auto& a : _active) count += a.Id == globalSefID && a.Effect->IsActive;
  return count;
}

// A running instance answers first. Without one, the definition is read at the level of the unit
// that the id names, which need not be this unit; 0 means that no definition, unit or level was
// found.
int StateEffectManager::GetMaxStack(GlobalSefID globalSefID) const {
  for (auto& a : _active)
    if (a.Id == globalSefID && a.Effect->IsActive) return a.Effect->Status.MaxStack;
  auto* definition = _selfUnit.Battle.StateEffectGlobal->Find(globalSefID);
  if (!definition) return 0;
  for (auto* unit : _selfUnit.Battle.BattleUnitList)
    if (unit->Status.BattleUnitId == globalSefID.BattleUnitID) {
      auto* level = definition->GetLevelStatus(unit->Status);
      return level ? level->MaxStack : 0;
    }
  return 0;
}

void StateEffectManager::Kill(int befID) {
  ForEachActive([&](StateEffect& e) {
    if (e.IsActive) e.Kill(befID);
  });
}
void StateEffectManager::Kill(GlobalSefID globalSefID, int count) {
  // With a count of 2 and five instances, left runs 2, 1, 0, -1, -2 and only the two oldest end.
  int left = count > 0 ? count : INT32_MAX;
  ForEachActive(globalSefID, [&](StateEffect& e) {
    if (left-- > 0) e.Kill();
  });
}
void StateEffectManager::KillAll(bool isOnDead) {
  ForEachActive([&](StateEffect& e) {
    if (e.IsActive && !(isOnDead && e.Definition.Settings.IsKeepOnDead)) e.Kill();
  });
  // Cleans at once, so that Has() tells straight away whether anything was kept. Reserved triggers
  // are only marked as aborted and stay in their list.
  Clean();
  if (isOnDead)
    for (auto* info : _reservedTriggerEventList) info->IsAbort = true;
}
void StateEffectManager::KillByCallNumber(GlobalSefID globalSefID,
                                          const std::vector<int>& invokeCallNumberList) {
  ForEachActive(globalSefID, [&](StateEffect& e) {
    auto& list = invokeCallNumberList;
    if (std::ranges::find(list, e.InvokeInfo.InvokeCallNumber) != list.end()) e.Kill();
  });
}
int StateEffectManager::Cancel(CategorySet cateList) {
  int count = 0;
  ForEachActive([&](StateEffect& e) {
    if (e.IsActive) count += e.Cancel(cateList);
  });
  return count;
}
void StateEffectManager::Break(CategorySet cateList) {
  ForEachActive([&](StateEffect& e) {
    if (e.IsActive) e.Break(cateList);
  });
}
void StateEffectManager::ChangeDuration(int befID, DeltaTimeValueType type, double value) {
  ForEachActive([&](StateEffect& e) {
    if (e.IsActive) e.ChangeDuration(befID, type, value);
  });
}
void StateEffectManager::ChangeDuration(GlobalSefID globalSefID, DeltaTimeValueType type, double value) {
  ForEachActive(globalSefID, [&](StateEffect& e) { e.ChangeDuration(type, value); });
}

bool StateEffectManager::IsAntiStateEffect(GlobalSefID id) const {
  return std::ranges::any_of(_antiStateEffectDic, [&](auto& e) { return e.first == id; });
}
void StateEffectManager::SetAntiStateEffect(GlobalSefID globalSefID) {
  // Counted per id: after two calls to set it, the first unset leaves the id blocked and the
  // second removes it. Unsetting an unknown id does nothing.
  for (auto& [id, count] : _antiStateEffectDic)
    if (id == globalSefID) return void(++count);
  _antiStateEffectDic.emplace_back(globalSefID, 1);
}
void StateEffectManager::UnsetAntiStateEffect(GlobalSefID globalSefID) {
  std::erase_if(_antiStateEffectDic, [&](auto& e) { return e.first == globalSefID && --e.second < 1; });
}

// --- One step

void StateEffectManager::OnFixedUpdate(float deltaTime) {
  // Ended effects go first so that Has() counts only live ones, and a dead unit's effects end
  // before intervals, reserved triggers or updates can run. UpTime advances before the triggers of
  // this step are handled.
  Clean();
  if (_selfUnit.Status.IsDead() && Has()) KillAll(true);
  UpTime += deltaTime;
  OnInterval();
  UpdateReservedTriggers(deltaTime);
  UpdateActive(deltaTime);
  UpdateDelayedInvocations(deltaTime);
  if (FlinchCoolTime > 0) FlinchCoolTime = std::max(0.f, FlinchCoolTime - deltaTime);
}

void StateEffectManager::UpdateDelayedInvocations(float deltaTime) {
  if (_delayInvokeList.empty()) return;
  // Walks a snapshot because entries leave the list here and an invocation may add new ones. Each
  // is taken out before it is invoked, so it cannot fire twice; a time left of exactly 0 fires.
  for (auto* delayed : Snapshot<DelayInvokeInfo>(_delayInvokeList)) {
    delayed->TimeLeft -= deltaTime;
    if (delayed->TimeLeft > 0) continue;
    std::erase(_delayInvokeList, delayed);
    InternalInvoke(*delayed->Info, *delayed->Definition, *delayed->Level, *delayed->OwnerUnit,
                   *delayed->FireUnit, delayed->RepeatCount, *delayed->DamageStatus);
  }
}
