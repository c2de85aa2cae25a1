// The players whose maps can be visited. For a revenge there is a list of those who have played pranks, too.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class FavoriteIcon;
class ToggleTab;

class SugorokuSelectVisitParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const SugorokuOtherUserData& data, Engine::Action<int64_t> onSelect);

 private:
  void SetVisitTimeOrLoginTime(Engine::DateTime time);

  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::SceneObject> _rootOnline, _rootTime;
  Engine::Ptr<Engine::Label> _textTime, _textName, _textMapLevel;
  Engine::Ptr<Engine::Button> _buttonSelect;
};

class SugorokuSelectVisitWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Players = std::vector<SugorokuOtherUserData>;
  static Engine::Task<int64_t> Create(APIResult result, bool isRevenge, Engine::Token flow);  // 0: nobody
  static Players Pranksters(const std::vector<UserSugorokuVisitLog>& log);  // each with the first entry
  void Init(const APIResult& result, bool isRevenge);

 private:
  void Show(const Players& players);
  void Select(int64_t userId);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::SceneObject> _rootContents, _notExistUI;
  Engine::Ptr<SugorokuSelectVisitParts> _templateParts;
  int64_t _selectedUserID = 0;
};
