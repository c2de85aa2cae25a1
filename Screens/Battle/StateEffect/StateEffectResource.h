// The pictures and sounds that the state effects of a battle show: to be had before they are needed.
#pragma once
#include <string>
#include <vector>

class BattleSimulation;

struct StateEffectResource {
  std::vector<std::string> ObjectList, SoundList;  // each once
  static StateEffectResource ListOf(const BattleSimulation& battle);
};
