// Portraits of the player's idols, two at a time. The pair in front fades out and in over the pair behind it.
#pragma once
#include "Engine/Engine.h"

class LevelSyncReinforceView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int DISPLAY_UNIT_COUNT = 2, DISPLAY_UNIT_LIST_COUNT_DEFAULT = 10;
  void SetView();
  static int AdjustDisplayUnitEvenCount(int count) { return count / DISPLAY_UNIT_COUNT * DISPLAY_UNIT_COUNT; }

 private:
  using Pair = std::vector<Engine::Ptr<Engine::Image>>;
  static std::vector<int> ChooseUnitIds();
  void LoadNext(const Pair& pair);
  Engine::Task<> Rotate();

  float _switchInterval = 3, _fadeDuration = 1;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupUnitsFront;
  Pair _unitImageFrontArray, _unitImageBackArray;
  std::vector<int> _displayedUnitIdOriginalList;
  size_t _next = 0;
};
