// What all tabs of the theater room share: the back button, the tab bar and its badges.
#pragma once
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Const/TheaterRoomConst.h"

class APIResult;
class TabMenuSwitcher;

struct UserTheaterRoomTabBadge {
  int page_id = 0, is_on = 0;
  FIELDS(page_id, is_on)
};

class TheaterRoomSharedSceneComponents : public SceneSingleton<TheaterRoomSharedSceneComponents> {
 public:
  HAS_FIELDS
  using Page = TheaterRoomConst::EpisodePage;
  static int TabIndexOf(Page page) { return int(page) - 1; }

  void UpdateUserTheaterRoomTabBadge(const APIResult& reply);
  void SetTabBadge();
  bool IsBadgeOn(Page pageId) const;

  Engine::Ptr<Engine::Button> BackButton;
  Engine::Ptr<::TabMenuSwitcher> TabMenuSwitcher;
  Table<UserTheaterRoomTabBadge> UserTheaterRoomTabBadgeList;
};
