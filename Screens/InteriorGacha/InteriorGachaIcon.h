// A box that a drawn interior comes in. One with an effect has a finer box, jumps higher and sparkles.
#pragma once
#include "Engine/Engine.h"

class InteriorIcon;

class InteriorGachaIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int interiorId);  // unseen until it drops in
  void PlayScaleBox();
  void PlayOpenBox(float openTime);

 private:
  Engine::Task<> ShowIcon(float delay);
  void CreateInteriorIconEffect();

  Engine::Ptr<Engine::Element> _rootBox, _rootIcon;
  Engine::Ptr<Engine::Image> _imageBox, _imageUnBox, _imageCircle;
  Engine::Ptr<Engine::SceneObject> _rootTwinkle, _rareTwinkle;
  Engine::Ptr<Engine::Animator> _animatorBox;
  Engine::Ptr<InteriorIcon> _icon;
  Engine::Ptr<Engine::Label> _textName;
  float _rareScale = 2, _boxScaleTime = .2f, _boxScaleOverShoot = 3, _boxFirstScale = .8f,
        _boxFirstTime = .05f, _boxHuwahuwaTime = .2f, _boxHuwahuwaOverShoot = 15;
  int _fadeCircleValue = 150;
  bool _isRare = false;
};
