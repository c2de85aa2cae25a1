// A badge that tells of the battle in the background: it plays on, the next one waits, or it is over.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/BattleConst.h"

class LiveBackgroundNotice : public Engine::Component {
 public:
  ENUM_IN_CLASS(State, NONE, PLAYING, NEXT, FINISH)
  std::vector<BattleConst::StageMode> StageModeList;  // the modes that it announces
  State Current() const { return _state; }

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  virtual void OnStateChanged() {}

 private:
  State _state{};
};
