// Controls that only lock actions or turn targets around; in the latter case the unit chooses anew.
#include "Screens/Battle/StateEffect/BasicEffect/CC/ControlMain.h"

using namespace StateEffectConst;
using Manager = StateEffectManager;

namespace {

// Builds a control from nothing but its settings class: the COUNTERS list there is handed to
// ControlMain, and the main class adds no steps of its own. A new control of this sort needs just
// an INFO and a COUNTERS list.
template <class S>
class PlainControlMain final : public ControlMain {
 public:
  // The second argument is derived from the list, so it can't disagree with it: Temptation lists
  // ReverseTargetCount once and passes true, Fear doesn't list it and passes false.
  PlainControlMain()
      : ControlMain(S::COUNTERS, std::ranges::count(S::COUNTERS, &Manager::ReverseTargetCount) > 0) {}
};

class BasicEffectFear : public BasicEffectSettings<BasicEffectFear, PlainControlMain<BasicEffectFear>> {
 public:
  static constexpr BasicEffectInfo INFO{80004, "憂鬱#恐怖", Category::CC, Style::DURATION};
  // The first counter marks the control itself; the second is shared with other controls, so the
  // EX skill stays counted as locked until the last of them ends.
  static constexpr ControlMain::Counter COUNTERS[] = {&Manager::FearCount, &Manager::LockedExSkillCount};
};
BASIC_EFFECT(BasicEffectFear)

class BasicEffectIce : public BasicEffectSettings<BasicEffectIce, PlainControlMain<BasicEffectIce>> {
 public:
  static constexpr BasicEffectInfo INFO{80006, "硬直#凍結", Category::CC, Style::DURATION};
  // LockTargetPriorityCount is not ReverseTargetCount, so this control passes false to the base.
  static constexpr ControlMain::Counter COUNTERS[] = {&Manager::IceCount, &Manager::LockedExSkillCount,
                                                      &Manager::LockTargetPriorityCount};
};
BASIC_EFFECT(BasicEffectIce)

class BasicEffectBind : public BasicEffectSettings<BasicEffectBind, PlainControlMain<BasicEffectBind>> {
 public:
  static constexpr BasicEffectInfo INFO{80015, "めまい#拘束", Category::CC, Style::DURATION};
  static constexpr ControlMain::Counter COUNTERS[] = {&Manager::BindCount, &Manager::LockedExSkillCount};
};
BASIC_EFFECT(BasicEffectBind)

class BasicEffectTemptation
    : public BasicEffectSettings<BasicEffectTemptation, PlainControlMain<BasicEffectTemptation>> {
 public:
  static constexpr BasicEffectInfo INFO{80011, "無我夢中#誘惑", Category::CC, Style::DURATION};
  static constexpr ControlMain::Counter COUNTERS[] = {&Manager::ReverseTargetCount, &Manager::TemptationCount,
                                                      &Manager::LockedExSkillCount};
};
BASIC_EFFECT(BasicEffectTemptation)

class BasicEffectFascination
    : public BasicEffectSettings<BasicEffectFascination, PlainControlMain<BasicEffectFascination>> {
 public:
  static constexpr BasicEffectInfo INFO{80012, "焦り#魅了", Category::CC, Style::DURATION};
  // Adds the locks for skills 2 to 4 to the EX lock, but doesn't raise the counter for normal
  // attacks.
  static constexpr ControlMain::Counter COUNTERS[] = {
      &Manager::ReverseTargetCount, &Manager::FascinationCount,  &Manager::LockedExSkillCount,
      &Manager::LockedSkill2Count,  &Manager::LockedSkill3Count, &Manager::LockedSkill4Count};
};
BASIC_EFFECT(BasicEffectFascination)

}  // namespace
