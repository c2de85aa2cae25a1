// The best thirty of the last season, whom the others may follow, and what the player is among them.
#pragma once
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameParts.h"
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"

// Forward-declared because the header holds only pointers to it; code that calls into the view
// needs its full header.
class SimpleUiSkeletonView;

class PvpGloryHallOfFameView : public Engine::Component {
 public:
  HAS_FIELDS
  void UpdateView(const APIResult& reply);
  // Whole days are not shown.
  static std::string ConvertRestSecond(double seconds);

 protected:
  void OnCreate() override;

 private:
  // Both arguments are borrowed references, so a handler that needs a ranker after the call has to
  // keep its own copy.
  void ShowRankers(const Table<PvpGloryRival>& rankers, const PvpGloryHallOfFameParts::Viewer& viewer);
  void ShowIdol(const PvpGloryRival& ranker);
  // The texts are taken by value, so they live on in the coroutine while it waits; references to
  // the caller's strings could dangle by then.
  Engine::Task<> Follow(std::string operation, int rank, std::string notice);
  void LoadPrevRankerView(const APIResult& reply);
  // Plain numbers by value, so nothing of the caller has to outlive the wait.
  Engine::Task<> OpenRankerWindow(int seasonId, int rank);
  void LoadPrevOtherView(const APIResult& userData, const PvpGloryHallOfFameParts::Viewer& viewer);
  Engine::Task<> OpenFollowerWindow(int seasonId, int rank);

  // Of the first three places.
  std::vector<Engine::Ptr<Engine::SceneObject>> _pedestals;
  std::vector<Engine::Ptr<PvpGloryHallOfFameParts>> _largeCards;
  std::vector<Engine::Ptr<SimpleUiSkeletonView>> _skeletonViewList;
  // Starts at 2.4, the same default as `_skeletonScaleValue` of the ladder's podium cards; change
  // both if the idols are to keep one size.
  float _skeletonScale = 2.4f;
  Engine::Ptr<Engine::Image> _background, _imageHallTopUnit;
  Engine::Ptr<PvpGloryHallOfFameParts> _templatePvpGloryHallOfFameParts;
  Engine::Ptr<Engine::SceneObject> _rootSmallCards, _rootRanker, _rootOther,
      _rootButtonHallCheckFollowerBadge, _rootTextHallFolowerRestTime;
  Engine::Ptr<Engine::Label> _textHallUserRank, _textHallRequestCount, _textHallRequestMax,
      _textHallFollowerRestTime;
  Engine::Ptr<Engine::Button> _buttonHallCheckFollower, _buttonHallFollowInfo, _buttonHallPvpGloryBuff,
      _buttonHallChat;
};
