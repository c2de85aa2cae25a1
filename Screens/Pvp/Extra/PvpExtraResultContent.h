// The panel of both results of a qualifying battle: place and points before and after.
#pragma once
#include "Screens/Pvp/Shared/PvpMatch.h"

class PvpExtraResultContent : public Engine::Component {
 public:
  HAS_FIELDS
  static PvpMatch::ResultProcs Procs();
  void Init(const APIResult& reply);

 private:
  Engine::Ptr<Engine::Label> _textBeforeRank, _textAfterRank, _textBeforePoint, _textAfterPoint;
  Engine::Ptr<Engine::SceneObject> _textStaticBeforeRank;
  Engine::Ptr<Engine::Button> _buttonNext;
};
