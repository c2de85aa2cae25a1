// The rivals that the high league offers. Their parties are fetched when one is challenged.
#pragma once
#include "Screens/Pvp/Rival.h"

class PvpHighRivalInfo;

class PvpHighRivalList : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const APIResult& entries, bool canBattle, Engine::Action<Rival> onSelectRival);
  Engine::Task<> LoadRivalList(int refresh);

 private:
  void ShowRivals(const APIResult& entries);
  Engine::Task<> OnMoveBattle(Rival rival);

  Engine::Ptr<Engine::SceneObject> _rivalLayoutGroup;
  Engine::Ptr<Engine::Button> _btnUpdate;
  Engine::Ptr<PvpHighRivalInfo> _templateRival;
  Engine::Action<Rival> _onSelectRival;
  bool _canBattle = false;
};
