// A value of one of the rankings, beside that ranking's sign.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UserConst.h"

class UserRankingValueView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetValue(UserRankingConst::MenuEnum menu, std::string text);
  void SetNoneValueText(UserRankingConst::MenuEnum menu) { SetValue(menu, "-"); }

 private:
  std::vector<Engine::Ptr<Engine::SceneObject>> _signs;  // by ranking
  Engine::Ptr<Engine::Label> _text;
};
