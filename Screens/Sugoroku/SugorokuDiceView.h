// The dice of a roll, as they tumble over the screen and come to rest.
#pragma once
#include "Engine/Engine.h"

// One die. Its animator throws it; the picture turns with the throw until the face lies on top.
class SugorokuDie : public Engine::Component {
 public:
  FIELDS(_animator, _image)
  static constexpr float DiceAnimStartNormalizedTime = .3f;
  void Throw(int face);
  void Hide() { _animator->object()->SetActive(false); }  // it keeps its place among the others

 protected:
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::Animator> _animator;
  Engine::Ptr<Engine::Image> _image;
  int _face = 1, _turnsLeft = -1;
};

class SugorokuDiceView : public Engine::Component {
 public:
  FIELDS(_dice)
  void Throw(const std::vector<int>& faces);  // as many of them as there are dice
  void Hide() { object()->SetActive(false); }

 private:
  Engine::Routine ThrowLater(Engine::Ptr<SugorokuDie> die, int face);
  std::vector<Engine::Ptr<SugorokuDie>> _dice;
};
