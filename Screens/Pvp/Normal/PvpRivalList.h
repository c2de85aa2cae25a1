// The rivals that the normal league offers for the next challenge.
#pragma once
#include "Screens/Pvp/Rival.h"

class RivalInfo;

class PvpRivalList : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const APIResult& resultList, int userPoint, int challengeCount,
            Engine::Action<Rival, bool> onSelectRival);
  Engine::Task<> LoadRivalListData(int refresh);

 private:
  void SetRivalList(const APIResult& resultList);
  void OnMoveBattle(const Rival& rival);

  Engine::Ptr<Engine::SceneObject> _rivalLayoutGroup;
  Engine::Ptr<Engine::Button> _btnUpdate;
  Engine::Ptr<RivalInfo> _templateRival;
  int _userPoint = 0, _challengeCount = 0;
  Engine::Action<Rival, bool> _onSelectRival;
};
