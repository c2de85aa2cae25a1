// One catalyst in the lists of the battle starter.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/CatalystConst.h"

// Carries the id, rank and label of one catalyst. Name returns the label's own text by reference,
// so assigning to it changes the display. RankWord treats every rank besides EPIC and ELITE as SR.
class DebugBattleStarterCatalystUI : public Engine::Component {
 public:
  FIELDS(_txtName)
  int Id = 0;
  CatalystConst::CatalystRank Rank{};
  std::string& Name() { return _txtName->text; }
  const char* RankWord() const {
    using enum CatalystConst::CatalystRank;
    return Rank == EPIC    ? "<color=orange>UR</color>"
           : Rank == ELITE ? "<color=#6666BB>SSR</color>"
                           : "<color=#6688BB>SR</color>";
  }

 private:
  Engine::Ptr<Engine::Label> _txtName;
};
