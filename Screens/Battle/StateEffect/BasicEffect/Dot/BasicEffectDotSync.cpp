// Keeps as many stacks of state effects on its holder as something in the battle counts.
#include "Screens/Battle/StateEffect/BasicEffect/Dot/DotSettings.h"

using namespace StateEffectConst;

namespace {

// Ties the stacks of some state effects on the holder to a number read from the battle. OnStart
// collects the ids and the root unit, and OnInterval compares GetCurrent with the number kept in
// _count and adds or removes only the difference. OnEnd takes back what is still counted. With
// IsNotCancel, stacks are added but not taken away.
class BasicEffectDotSyncMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
  void OnInterval(BattleUnit& fire, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  int GetCurrent() const;
  void Remove(BattleUnit& self, int count);
  ShortList<int, 4> _fireIDList;
  BattleUnit* _rootUnit = nullptr;
  int _count = 0;
};
class BasicEffectDotSync : public DotSettings<BasicEffectDotSync, BasicEffectDotSyncMain> {
 public:
  static constexpr BasicEffectInfo INFO{90003, "監視連動効果", Category::DOT, Style::DURATION, -1};
  std::vector<StateEffectID> FireStateEffectIDList;
  SimpleTargetType Root = SimpleTargetType::SELF_UNIT;  // whose sides are counted
  DotSyncTargetType Type = DotSyncTargetType::ENEMY_ALIVE_COUNT;
  int MaxCount = 0;  // 0: no cap
  bool IsNotCancel = false;
  StateEffectID StackStateEffectID{};
  FIELDS_OF(BaseDotSettings, FireStateEffectIDList, Root, Type, MaxCount, IsNotCancel, StackStateEffectID)
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(StackStateEffectID, group);
    StateEffectMaster::GroupShift(FireStateEffectIDList, group);
  }
};

bool BasicEffectDotSyncMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDotSync>();
  for (auto id : s.FireStateEffectIDList)
    if (int(id)) _fireIDList.push_back(int(id));
  // Zero ids were skipped above. With none left there is nothing to keep in step, so the effect
  // does not start.
  if (_fireIDList.empty()) return false;
  // Other values of Root leave a null pointer, for which GetCurrent returns 0.
  _rootUnit = s.Root == SimpleTargetType::FIRE_UNIT   ? &fire
              : s.Root == SimpleTargetType::SELF_UNIT ? &self
                                                      : nullptr;
  IsInvokeChildren = false;
  return true;
}

int BasicEffectDotSyncMain::GetCurrent() const {
  auto& s = SettingsAs<BasicEffectDotSync>();
  if (!_rootUnit || !_rootUnit->Status.IsAlive()) return 0;
  // The number of Type is read in two parts. The hundreds pick the side seen from the root unit, 1
  // for allies and 2 for rivals, and the rest picks the measure. If three living rivals have 2, 0
  // and 3 stacks, 203 counts the 2 units that have some and 204 adds up to 5.
  int type = int(s.Type), count = 0;
  if (s.Type == DotSyncTargetType::ROOT_TOTAL_CONSUME_SP_ONE) {
    // Only whole thousands count: a total of 2500 gives 2.
    count = Truncate<int>(std::floor(float(_rootUnit->Status.Record.TotalConsumeSp) / 1000.f));
  } else if (type / 100 == 1 || type / 100 == 2) {
    auto list = type < 200 ? _rootUnit->AllyBattleUnitList() : _rootUnit->RivalBattleUnitList();
    for (auto* u : list) {
      int stacks = type % 100 >= 3 && u->Status.IsAlive() && int(s.StackStateEffectID)
                       ? u->StateEffect.GetStackCount(SiblingID(s.StackStateEffectID))
                       : 0;
      switch (type % 100) {
        case 1:
          count += u->Status.IsAlive();
          break;
        case 2:
          count += u->Status.IsDead();
          break;
        case 3:
          count += stacks > 0;
          break;
        case 4:
          count += stacks;
          break;
      }
    }
  }
  return s.MaxCount ? std::min(count, s.MaxCount) : count;
}

void BasicEffectDotSyncMain::OnInterval(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDotSync>();
  // With 2 counted before and 5 now, rise is 3 and each listed effect gets 3 more stacks. A later
  // drop to 1 gives -4 and takes 4 off.
  int current = GetCurrent(), rise = current - _count;
  if (rise > 0) {
    for (int id : _fireIDList)
      self.StateEffect.Invoke(*Battle().Arena.New<InvokeInfo>(*this, false, false), OwnerUnit(), fire,
                              SiblingID(StateEffectID(id)), rise, nullptr);
    // OnEnd has by then taken back the old _count, so just the rise is left to remove: for a step
    // from 2 to 5, OnEnd takes 2 and this takes 3.
    if (!IsActive && !s.IsNotCancel) Remove(self, rise);  // what it fired has ended it
  } else if (rise < 0 && !s.IsNotCancel) {
    Remove(self, -rise);
  }
  _count = current;  // last: an end that comes in between takes back only what was counted before
}
void BasicEffectDotSyncMain::Remove(BattleUnit& self, int count) {
  for (int id : _fireIDList) self.StateEffect.Kill(SiblingID(StateEffectID(id)), count);
}
void BasicEffectDotSyncMain::OnEnd(BattleUnit&, BattleUnit& self) {
  if (_count >= 1 && !SettingsAs<BasicEffectDotSync>().IsNotCancel) Remove(self, _count);
  _count = 0;
}

BASIC_EFFECT(BasicEffectDotSync)

}  // namespace
