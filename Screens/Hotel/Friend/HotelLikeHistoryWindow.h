// Who has liked the player's dorm. Friends among them can be liked back.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class HotelLikeHistoryWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onClickLike);
  static std::vector<int64_t> LikeableLikers();  // each once, in the order of the friends

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void UpdateView();
  void SetContent(Engine::Ptr<Engine::Element> cell, int index);
  void OnClickAllLike();
  Engine::Task<> AfterLike(Engine::Task<> like);

  Engine::Ptr<Engine::Label> _textLikeCount;
  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::SceneObject> _itemTemplate, _notExist;
  Engine::Ptr<Engine::Button> _btnClose, _btnAllLike;
  Engine::Action<> _onClickLike;
};
