// One space of the board, with what stands on it. It shows the type that it is told: during a turn that is
// not yet the one of its record.
#pragma once
#include "Screens/Sugoroku/SugorokuData.h"

class FavoriteIcon;

class SugorokuSpace : public Engine::Component {
 public:
  HAS_FIELDS
  using SpaceType = Sugoroku::SpaceType;
  static std::string IconAddress(SpaceType type);  // empty for those without one

  void Init(SugorokuData::Shared data, Engine::Vector2 place, bool isBig);
  void SetSprite(SpaceType type);
  void SetHaveBeen(bool haveBeen);
  void SetBroken(bool isBroken);
  void ShowLevel();  // a facility grows with it
  Engine::Task<> PlayLanding();
  Engine::Task<> PlayBreakAnim();

  SpaceType Type() const { return _spaceType; }
  bool HasSimpleGetEffect() const;
  Engine::Vector2 Place() const { return _place; }  // on the map
  Engine::Vector2 IconPlace() const { return _place + _imageObject->element()->position; }
  Engine::Picture Icon() const { return _imageObject->sprite; }  // the last one, also when it is gone
  Engine::Ptr<Engine::SceneObject> RootGuests() const { return _rootGuests; }
  Engine::Event<>& OnClick() const { return _button->clicked; }

 private:
  void LoadImage();
  void PlaceImage();
  void ShowBreaker(const UserSugorokuMap& broken);
  Engine::Task<> LoadBreakableSimbol(int breakType);
  Engine::Task<> Explode();

  std::vector<std::string> _spriteList;  // of the ground: small ahead, small passed, big ahead, big passed
  Engine::Ptr<Engine::Image> _imageSpace, _imageObject, _imageAnnex, _imageShadow, _imageBreak;
  Engine::Ptr<Engine::Element> _rootCollision;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _rootStart, _rootGuests, _rootBroken, _rootBreaker, _rootLevel;
  Engine::Ptr<FavoriteIcon> _iconBreaker;
  Engine::Ptr<Engine::Label> _textBreaker, _textLevel;

  SugorokuData::Shared _data;
  Engine::Vector2 _place;
  SpaceType _spaceType{};
  std::string _iconAddress;
  bool _isBigSize = false;
};
