// A badge that tells of the battle in the background: it plays on, the next one waits, or it is over.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/BattleConst.h"

class LiveBackgroundNotice : public Engine::Component {
 public:
  ENUM_IN_CLASS(State, NONE, PLAYING, NEXT, FINISH)
  static Engine::Ptr<LiveBackgroundNotice> Make(Engine::Ptr<Engine::SceneObject> parent,
                                                std::vector<BattleConst::StageMode> stageModes);
  std::vector<BattleConst::StageMode> StageModeList;  // the modes that it announces
  State Current() const { return _state; }

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowState();
  State _state{};
  Engine::Ptr<Engine::Label> _text;
};

// The same for the labyrinth, whose progress is told by its client.
class AutoProgressBackgroundNotice : public Engine::Component {
 public:
  ENUM_IN_CLASS(Mode, UNKNOWN = -1, NONE, PLAYING, FINISH)
  HAS_FIELDS
  void ShowAutoProgressAnim(Mode mode);

 private:
  Mode _mode = Mode::UNKNOWN;
  Engine::Ptr<Engine::Label> _text;
};
