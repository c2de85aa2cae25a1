// The prizes of one ranking, each with the player who won it for everybody.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UserConst.h"

class UserRankingLogScrollContent;

class UserRankingInRankingLog : public Engine::Component {
 public:
  HAS_FIELDS
  void UpdateView(UserRankingConst::MenuEnum menu, int serverId);

 private:
  Engine::Ptr<Engine::ScrollView> _scrollView;
  Engine::Ptr<Engine::SceneObject> _emptyMarker, _rowTemplate;
  std::vector<Engine::Ptr<UserRankingLogScrollContent>> _rows;
};
