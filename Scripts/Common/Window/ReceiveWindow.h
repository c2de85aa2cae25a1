// Shows what the player has just received. On its way out the currencies can fly into the header.
// `ShowRewards` shows it.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Common/Window/WindowName.h"

class ReceiveWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Gifts = std::vector<GiftData>;
  static constexpr int ONE_LINE_NUM = 6;
  static constexpr int AUTO_ITEM_ID_LIST[] = {2050001, 2050002, 2040001,
                                              1010001};  // in the order in which they fly
  // A currency of a closing window flies to where it is counted; with the item's id.
  static inline Engine::Event<int> OnItemTaken;

  static WindowName NameFor(size_t gifts) {  // they have a small and a large layout
    return gifts > ONE_LINE_NUM ? WindowName::RECEIVE_WINDOW : WindowName::RECEIVE_WINDOW_S;
  }
  void Init(const Gifts& receiveGifts, std::string title, bool useEffect, std::string message);
  void Close() override;

 private:
  void SetReceiveList(const Gifts& receiveGifts);
  Engine::Ptr<Engine::Label> _textTitle, _textMsg;
  Engine::Ptr<Engine::SceneObject> _rootIconParent;
  std::vector<int> _baseRewards;  // those of AUTO_ITEM_ID_LIST that are shown
  bool _useEffect = true;
};

class ReceiveWindowS : public ReceiveWindow {};  // the smaller layout
