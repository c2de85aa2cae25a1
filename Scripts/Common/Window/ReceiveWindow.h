// Shows what the player has just received. On its way out the currencies can fly into the header.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ReceiveWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Action = std::function<void()>;
  using Gifts = std::vector<GiftData>;
  static constexpr int SIZE_L = 0, SIZE_S = 1, ONE_LINE_NUM = 6;
  static constexpr int AUTO_ITEM_ID_LIST[] = {2050001, 2050002, 2040001,
                                              1010001};  // in the order in which they fly
  // A currency of a closing window flies to where it is counted; with the item's id.
  static inline Engine::Event<int> OnItemTaken;
  struct WindowParam {
    Gifts AddGifts;
    int Size = 0;  // not consulted: the number of rewards decides
    std::string Title, Message;
    Action OnClose;
    bool Grouping = true, ShowEffect = false;
  };
  static void Create(Gifts receiveGifts, bool showEffect, std::string title, Action onClose, bool grouping,
                     std::string message);
  static void Create(Gifts receiveGifts, int size = 0, std::string title = {}, Action onClose = {},
                     bool grouping = true);
  static void CreateNoEffect(Gifts receiveGifts, int size = 0, std::string title = {}, Action onClose = {},
                             bool grouping = true);
  static void Create(WindowParam param);

  void Init(Gifts receiveGifts, int size, std::string title, bool useEffect, Action onClose, bool grouping,
            std::string message);
  void Close() override;

 private:
  using VantorWindow::Init;
  void SetReceiveList(const Gifts& receiveGifts);
  Engine::Ptr<Engine::Label> _textTitle, _textMsg;
  Engine::Ptr<Engine::SceneObject> _rootIconParent;
  std::vector<int> _baseRewards;  // those of AUTO_ITEM_ID_LIST that are shown
  bool _useEffect = true, _told = false;
  Action _onClose;
};

class ReceiveWindowS : public ReceiveWindow {};  // the smaller layout
