// Shows the featured idols of a page in turn: the one before fades out over the next.
#pragma once
#include "Screens/Gacha/Page/GachaUnitInfoView.h"

class GachaTransitionController : public Engine::Component {
 public:
  HAS_FIELDS
  struct TransitionViewData {
    Engine::Ptr<Engine::CanvasGroup> Canvas;
    Engine::Ptr<GachaUnitInfoView> UnitInfoView;
    Engine::Ptr<Engine::Image> BgImage;
    FIELDS(Canvas, UnitInfoView, BgImage)
  };
  void Construct(std::vector<int> pickUpUnitIds) { _showUnitIdArray = std::move(pickUpUnitIds); }
  Engine::Task<> PlayTransition(Engine::Token token, int startIndex = 0);  // until it is cancelled
  void Dispose() { _cts.Cancel(); }

 private:
  void Show(const TransitionViewData& view, int index);

  TransitionViewData _currentView, _beforeView;
  std::vector<std::string> _bgSpriteArray;
  float _waitTime = 5, _fadeTime = .6f;
  std::vector<int> _showUnitIdArray;
  Engine::CancelSource _cts;
};
