// The slot machine of a merchandise corner: two reels of prizes and one that multiplies them. They stop where
// the server has said.
#pragma once
#include "Screens/Sugoroku/SugorokuRoll.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuSlotWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr float IconSpan = 188, ReelPosMin = -IconSpan / 2;
  static constexpr int rightIndexMax = 5;
  // Until it closes.
  static Engine::Task<> Create(SugorokuSlotResult slot, Engine::Action<> onFinishMovingReel,
                               Engine::Token flow);
  Engine::Task<> Init(SugorokuSlotResult slot, Engine::Action<> onFinishMovingReel);

 private:
  // A strip of cells, with a copy of the last one before and of the first one behind them.
  struct Reel {
    Engine::Ptr<Engine::Element> strip;
    int cellCount;
    int targetIndex, cellsToPass;
    float duration, wait;

    float Target() const { return float(targetIndex - 1) * IconSpan; }
    float Start() const { return Target() + float(cellsToPass) * IconSpan; }
    void SetReelPos(float reelPos) const;
  };
  void FillReels(const std::vector<MstSugorokuSlot>& cells);
  Engine::Task<> RollReel(Reel reel);

  Engine::Ptr<Engine::Button> _buttonStart, _buttonAll;
  Engine::Ptr<Engine::Element> _rectTransformLeftReel, _rectTransformCenterReel, _rectTransformRightReel,
      _templateReelParts;
};
