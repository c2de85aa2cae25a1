// How the sample server describes battles: units, stages and whole start replies.
#pragma once
#include "Sample/Server/Content.h"
#include "Screens/Battle/Data/UserBattleParams.h"
#include "Scripts/Const/UnitConst.h"

namespace Sample {
struct Call;
using FinalResult = UserBattleParams::BattleFinalResult;
// What an idol or an enemy is at level 1, and its skills: the normal attack, the ex-skill, skill 2 to 4. One
// that it has not is empty.
Content::Map BattleFigures(int unitId);
std::vector<Content::Map> BattleSkills(int unitId);
constexpr double GrowthAt(double level) { return 1 + 0.05 * (level - 1); }  // of HP, attack and defence
// Skill 1 rises at level 41, 101 and 161, each further one ten levels later.
constexpr int LevelOfSkill(int skill, int skillLevel) {
  return skillLevel < 2 ? 1 : 60 * skillLevel + 10 * skill - 89;
}
constexpr int SkillLevelAt(int skill, int level) {
  int skillLevel = 1;
  while (skillLevel < 4 && level >= LevelOfSkill(skill, skillLevel + 1)) ++skillLevel;
  return skillLevel;
}
Content::Map BattleStage(int area, int stage, int battle = 0);
int ShownLevel(const Content::Map& stage);  // of its opponents
Content::Map StageEnemy(const Content::Map& stage, const Engine::Value& unitId, int slot);
int BattleCountOf(int area, int stage);
const Engine::Value& StageOfPlayer(Call& call);  // in the story; the last one when all are cleared
int ClearedChapters(Call& call);

// An idol or an enemy in a slot (1 to 5) of a team.
Content::Map MakeBattleUnit(int unitId, UnitConst::TeamType team, int slot, int level);
// The reply to the start of a battle of these units; the stage gets what all stages have.
Content::Map BattleOn(Content::Map stage, Content::List units, int seed);
// The reply to the start of a battle on a stage of the main story; `idols` are ids and levels by slot, 0 for
// nobody.
Content::Map BattleStart(int area, int stage, const std::vector<std::pair<int, int>>& idols, int seed,
                         int handicap = 0);
void MakeFirstTutorial(Content::Map& start);      // a battle that explains itself
void KeepBattle(Call& call, Content::Map start);  // answers with it and remembers it until it is finished
bool AnswerReplay(Call& call);                    // false when the request asks for none
void FinishBattle(Call& call);
void GiveWordTo(Call& call, const Engine::Value& unitId, bool isContent);  // on the page of results
std::vector<int> AllBattleIdols();
}  // namespace Sample
