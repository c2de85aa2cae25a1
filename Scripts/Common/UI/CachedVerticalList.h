// A list of any length in rows, on the scroll view of its own object. Give it the template of its rows once,
// by `Init` or with a line `FriendRow _row hidden` below the list in the template, and then show records:
//
//   _list->Init(_rowTemplate, _notExist);
//   _list->Show<FriendRow>(friends);                                    calls row.Init(friend)
//   _list->Show<FriendRow>(friends, [this](FriendRow& row, const Friend& shown) { … });
//   _list->Show(friends, this, &FriendWindow::ShowFriend);              (FriendRow&, const Friend&)
//
// It keeps the records and fills a row whenever it comes into view; a third parameter gets the index.
// `UpdateItemList` fills the rows in sight again, `ScrollTo` brings one to the top.
#pragma once
#include "Scripts/Common/UI/CachedList.h"
#include "Scripts/Common/UI/RowFiller.h"

class CachedVerticalList : public CachedList {
 public:
  HAS_FIELDS
  // Between the rows that come in; how long each takes; how far it rises.
  static constexpr float FADE_DELAY = 1 / 15.f, FADE_TIME = 1 / 3.f, MOVE_OFFSET = 16;

  void Init(Engine::Ptr<Engine::SceneObject> itemTemplate, Engine::Vector2 itemSize, Engine::Vector2 spacing,
            int columnCount, int showRowSize = 5, int cacheSize = 0) {
    Setup(true, itemTemplate, itemSize, spacing, columnCount, showRowSize, cacheSize);
  }
  // With the cells, gaps, columns and padding that the template gives the scroll view. Only the first call
  // counts.
  void Init(Engine::Ptr<Engine::SceneObject> itemTemplate, Engine::Ptr<Engine::SceneObject> notExist = {});
  // With the measures of a hidden grid, whose first child is the template of the views.
  void Init(const Engine::Flow& grid, Engine::Ptr<Engine::SceneObject> notExist = {});

  Engine::Ptr<Engine::SceneObject> NotExist;  // shown while there are no records
  bool KeepsPlace = false;                    // other records leave it where it is scrolled to
  template <class Row, class Records, class Fill>
  void Show(Records records, Fill fill) {
    const int count = int(std::size(records));
    ShowItems(count, RowFiller<Row>(std::move(records), std::move(fill)));
  }
  template <class Row, class Records>
  void Show(Records records) {
    Show<Row>(std::move(records), [](Row& row, const auto& record) { row.Init(record); });
  }
  template <class Records, class Owner, class Row, class... Record>
  void Show(Records records, Owner* owner, void (Owner::*fill)(Row&, Record...)) {
    Show<Row>(std::move(records), std::bind_front(fill, owner));
  }

  // With `dispPosition` that item has a view, and the owner scrolls to it.
  void SetItemCount(int itemCount, int startPosition = 0, bool isResetPosition = true, int dispPosition = 0) {
    EndListAnimation();
    SetCount(itemCount, startPosition, isResetPosition, dispPosition);
    if (std::exchange(IsPlayingAnimation, false)) PlayListAnimation();
  }
  void UpdateItemList(bool forcedUpdate = true) { Update(forcedUpdate); }  // forced: fills all views again
  void ScrollTo(int index, float offset = 0);  // its row to the top, or so far below it
  void SetBottom() { _scrollRect->SetVerticalNormalizedPosition(0); }

  bool IsPlayingAnimation = false;  // the next SetItemCount lets the rows come in one after the other
  void PlayListAnimation();
  void EndListAnimation();

 protected:
  void PlayEntry() override { PlayListAnimation(); }

 private:
  void ShowItems(int count, std::function<void(const View&, int)> fill);
  Engine::Ptr<Engine::SceneObject> _row;  // if the template of the list names it
};
