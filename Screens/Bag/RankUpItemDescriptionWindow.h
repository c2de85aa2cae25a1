// Tells of a crystal, and leads to dismantling it or, for the two rare labels, to exchanging it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class BagItemHeadView;

class RankUpItemDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int itemId, int64_t amount, Engine::Action<> updateBagScreenEvent);

 private:
  static void Exchange(int itemId, Engine::Action<> onExchanged);

  Engine::Ptr<BagItemHeadView> _head;
  Engine::Ptr<Engine::Label> _textDescription, _textRoute;
  Engine::Ptr<Engine::Button> _buttonExchange, _buttonReset;
};
