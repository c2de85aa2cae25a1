// A badge that tells of the battle in the background: it plays on, the next one waits, or it is over.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/BattleConst.h"

class LiveBackgroundNotice : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(Mode, UNKNOWN, NONE, PLAYING, NEXT, FINISH)
  // In a template: `LiveBackgroundNotice .StageModeList=AREA`.
  std::vector<BattleConst::StageMode> StageModeList;  // the modes that it announces
  Mode Current() const { return _mode; }

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  Mode ModeOfBattle() const;
  std::vector<Engine::Ptr<Engine::SceneObject>> _faces;  // named after the modes
  Mode _mode = Mode::UNKNOWN;
};
