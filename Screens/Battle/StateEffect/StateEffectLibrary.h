// Reads state-effect masters from text and finds them for a battle. One line is one thing, what belongs to it
// stands indented below; `Key=Value` sets a field of its record, also by a path
// (`ConditionOptions.Percent=30`), and switches on the option records on the way.
//
//   master unit/100101 朝凪ほのか#はじまりの朝焼け ActiveEvent.ExSkill.ChantingTime=0.5
//   include job/1                                      another master merged in
//   on EX_SKILL                                        the triggers of an event
//     EX_SKILL_DAMAGE_1 to=ATTACK_TARGET               fires this effect; `to`, `order`, `count`, `bullet`
//     ... see SHORT
//   effect EX_SKILL_DAMAGE_1 LevelType=EX_SKILL
//     level 1..4                                       four levels at once: of values a/b/c each takes its
//     own
//       Damage Value=4/4.5/5/6 GrantSp=20              an effect kind
//         child EX_SKILL_BUFF_1 to=SELF                what it starts
//           .. ConditionOptions.SelfOptions.UnitType=BOSS    a long line goes on
//
// A fault names the file, the line and the field.
#pragma once
#include <map>

#include "Screens/Battle/Simulation/BattleMasters.h"
#include "Screens/Battle/StateEffect/StateEffectMaster.h"

class StateEffectLibrary : public BattleMasters {
 public:
  // Raises an Engine::FormatError for the first fault; nothing of the text is taken over then.
  void Read(std::string_view text, const std::string& file);
  void ReadFolder(const std::string& folder);  // every .txt in it, in the order of the names
  const StateEffectMaster* Find(const std::string& name) const;
  const std::map<std::string, std::shared_ptr<StateEffectMaster>>& All() const { return _masters; }
  const StateEffectMaster* Find(const MasterKey& key) const override;

 private:
  std::map<std::string, std::shared_ptr<StateEffectMaster>> _masters;
};
