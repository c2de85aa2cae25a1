// One ranking of the player's server or of all: the podium, the list of the others, and the player's own
// rank.
#pragma once
#include "Engine/Engine.h"
#include "Screens/UserRanking/Data/UserRankingData.h"

class CachedVerticalList;
class CommonUIButton;
class UserRankingTopUserContent;
class UserRankingValueView;

class UserRankingInRankingContent : public Engine::Component {
 public:
  HAS_FIELDS
  using MenuEnum = UserRankingConst::MenuEnum;
  Engine::Event<int> OnSwitchServer;  // with the id of the server that is shown now

  void Init();
  Engine::Task<> Show(MenuEnum menu);  // of the player's own server

 private:
  Engine::Task<> SwitchServer(bool isAllServers);
  void UpdateView(bool isAllServers);
  void ShowMyRank();

  std::vector<Engine::Ptr<UserRankingTopUserContent>> _podium;  // by rank
  Engine::Ptr<CachedVerticalList> _list;
  Engine::Ptr<Engine::SceneObject> _rowTemplate, _emptyMarker, _myRankUnit;
  Engine::Ptr<CommonUIButton> _ownServerButton, _allServersButton;
  Engine::Ptr<Engine::Label> _textRankingName, _textSubject, _textMyRank;
  Engine::Ptr<UserRankingValueView> _myValueView;

  MenuEnum _menu{};
};
