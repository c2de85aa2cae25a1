// A ranker's window: the requests that wait for her answer, and her mutual and common followers.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class PvpGloryFollowRequestParts;
class PvpGloryFollowerList;
class PvpGloryPlateCountView;
class ToggleTab;

class PvpGloryHallOfFameRankerWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // The two tabs of followers have the numbers of their follow types.
  static constexpr int TabIndexRequest = 0;
  using Requests = std::vector<UserPvpGloryFollowerRequest>;
  void Init(const APIResult& reply);
  // Friends first; among equals those of the player's group.
  static std::vector<UserPvpGloryFollowerRequest> GetSortedFollowerRequestList(
      const Table<UserPvpGloryFollowerRequest>& all);

 private:
  void ReadAPIResult(const APIResult& reply);
  void UpdateView();
  void ShowRequest(const Engine::Ptr<PvpGloryFollowRequestParts>& row,
                   const UserPvpGloryFollowerRequest& request);
  std::string GetFollowerUserIdList() const;
  Engine::Task<> Accept(Engine::Value userIds, std::string notice);
  Engine::Task<> Deny(std::string key, Engine::Value userIds, std::string notice);

  Engine::Ptr<ToggleTab> _followerTab;
  Engine::Ptr<Engine::SceneObject> _rootRequestTabBadge, _rootRequests, _rootRewardIcon, _rootNotExistRequest,
      _templateRequestParts;
  Engine::Ptr<PvpGloryPlateCountView> _plateCountViewMutual, _plateCountViewCommon;
  Engine::Ptr<Engine::Label> _textReceivedRewardCount, _textCanReceiveRewardMaxCount;
  Engine::Ptr<CachedVerticalList> _cachedVerticalListRequest;
  Engine::Ptr<PvpGloryFollowerList> _followers;
  Engine::Ptr<Engine::Button> _buttonAcceptAll, _buttonDenyAll, _buttonClose;
  float _iconScale = 1;
  Requests _requestList;
  bool _canAccept = false;
};
