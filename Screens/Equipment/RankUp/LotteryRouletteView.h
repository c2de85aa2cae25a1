// A wheel whose sectors light up in turn, slower and slower, until the pin rests on the result.
#pragma once
#include "Engine/Engine.h"

class LotteryRouletteView : public Engine::Component {
 public:
  HAS_FIELDS
  struct Candidate {
    Engine::Picture Sprite;
    Engine::Color BackEffectColor;
  };
  void SetCandidates(std::vector<Candidate> candidates);  // by sector
  void Initialize();                                      // all sectors lit
  void SetAfterLotteryView(int resultIndex);
  Engine::Task<> PlayLotteryAnimation(int resultIndex, Engine::Token cancel);

 private:
  void RefreshCandidatesHighlight(int index);

  std::vector<Engine::Ptr<Engine::Element>> _sectors;
  std::vector<Engine::Ptr<Engine::Image>> _candidateImages, _candidateGrayoutImages;
  Engine::Ptr<Engine::Image> _backEffect;
  Engine::Ptr<Engine::Element> _pin;
  Engine::Color _defaultBackColor{255, 255, 255};
  float spinTime = 5;
  int minSpinCount = 20;

  std::vector<Candidate> _candidates;
};
