// The player's own dorm and those of all friends, to visit and to like.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class HotelFriendWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onClickDoLike);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void UpdateView();
  void SetContent(Engine::Ptr<Engine::Element> cell, int index);
  Engine::Picture ScreenShotOf(int64_t userId);  // none until it has arrived
  void Visit(int64_t userId);
  void LikeAll();
  Engine::Task<> AfterLike(Engine::Task<> like);

  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::SceneObject> _scrollContentTemplate;
  Engine::Ptr<Engine::Button> _btn_close, _btn_likeAll;
  Engine::Action<> _onClickDoLike;
  Engine::Map<int64_t, Engine::Picture> _cacheScreenShots;  // each is asked for once
};
