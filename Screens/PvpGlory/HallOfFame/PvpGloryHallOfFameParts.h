// A ranker's card in the hall of fame, with the buttons that follow her.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Scripts/Common/MasterData/Table.h"

class PanelValueView;
class PvpGloryPlateCountView;
class PvpGloryPlayerFavoriteIcon;
class PvpRankPlate;

class PvpGloryHallOfFameParts : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr Engine::Color ColorSelf{223, 255, 240};
  // The server's number is cast straight to this type, so the order must match the replies: 0
  // Other, 1 Ranker, 2 Follower. A reply without the number counts as Other.
  enum class ViewType { Other, Ranker, Follower };
  // What the cards need to know about the player who looks at them; one Viewer serves the whole
  // hall.
  struct Viewer {
    ViewType type{};
    PvpGloryFollowingUserData following;
    // Her open requests for a mutual follow, looked up by the ranker's user_id.
    Table<UserPvpGloryFollowRequest> requests;
  };
  struct Actions {  // each gets the ranker's rank
    Engine::Action<int> onMutualFollow, onCommonFollow, onCancelMutualRequest;
  };
  void Init(const PvpGloryRival& rival, const Viewer& viewer, const Actions& actions);

 private:
  void ShowButtons(const PvpGloryRival& rival, const Viewer& viewer, const Actions& actions);

  Engine::Ptr<Engine::Image> _imageBG;
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<PvpGloryPlayerFavoriteIcon> _icon;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<PanelValueView> _totalPower;
  // _rootFollowerCounts and _rootCannotFollow exclude each other; the two captions are for viewers
  // who are rankers themselves.
  Engine::Ptr<Engine::SceneObject> _rootYourself, _rootFollowing, _rootFollowerCounts, _rootCannotFollow,
      _rootMutualCaption, _rootCommonCaption;
  Engine::Ptr<PvpGloryPlateCountView> _mutualCount, _commonCount;
  Engine::Ptr<Engine::Button> _buttonMutual, _buttonCommon, _buttonCancelRequest;
};
