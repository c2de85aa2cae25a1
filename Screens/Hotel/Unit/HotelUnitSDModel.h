// An idol in a room: her small figure, her place on the floor and her motions. What she does is decided by
// the room's controller; she does one thing at a time.
#pragma once
#include "Screens/Hotel/Interiors/HotelInteriorLayoutData.h"
#include "Screens/Hotel/MasterData/MstHotelData.h"
#include "Scripts/Common/SDCharacter/GenericSDModel3DController.h"

class HotelUnitGiftCanvas;

class HotelUnitSDModel : public Engine::Component {
 public:
  enum class Attention {
    FREE,      // the room may decide for her
    BUSY,      // only a tap stirs her
    ABSORBED,  // nothing does
  };
  static constexpr float HEIGHT = 1.9f;
  static Engine::Ptr<HotelUnitSDModel> Create(int unitId, HotelGridPosition cell,
                                              Engine::Ptr<Engine::SceneObject> parent);
  int UnitId() const { return _unitId; }
  int CharacterId() const { return _behavior.charactor_id; }
  bool IsLively() const { return _behavior.move_speed > 0; }  // else she only stands

  // Ends whatever she is doing. The token lasts until the next call, or until she is gone.
  Engine::Token Stop(Attention next);
  void Relax(Attention to = Attention::FREE) { _attention = to; }
  bool CanControllBehaviour() const { return _isInited && IsLively() && _attention == Attention::FREE; }
  bool CanPlayFansaMotion() const { return _isInited && IsLively() && _attention != Attention::ABSORBED; }
  Engine::Task<> WaitUntilFinishInit(Engine::Token token);

  // ---- on the floor
  Engine::Vector2 Place() const { return _place; }
  void SetPlace(Engine::Vector2 place);
  void SetLifted(bool isLifted);
  HotelGridPosition GetCurrentLocalPos() const;
  std::array<HotelGridPosition, 2> GetForwardNextPositions() const;
  HotelGridPosition Direction() const { return _direction; }  // of her last walk
  bool IsFlipped() const { return _isFlipped; }               // she faces +x and +y
  void SetDirectionAndFlipIfNeed(Engine::Vector2 destination);
  Engine::Task<> DOMove(Engine::Vector2 destination, Engine::Token token);
  bool Covers(Engine::Vector2 roomPoint) const;

  // ---- motions; the tasks end with them
  void PlayLoop(SDUnitMotionFileNameConst::CommonMotionMode mode);
  void PlayPoseMotion();
  Engine::Task<> PlayTalkMotion(Engine::Token token) { return PlayAny(_behavior.talk_motion_names, token); }
  Engine::Task<> PlayFansaMotion(Engine::Token token) { return PlayAny(_behavior.fansa_motion_names, token); }
  Engine::Task<> PlayJoyMotion(Engine::Token token) { return PlayAny(_behavior.joy_motion_names, token); }
  Engine::Task<> PlayInteriorMotion(std::string baseAnimationName, float loopDuration, bool isFlipChara,
                                    Engine::Token token);
  void SetInertiaActive(bool isActive);

  // ---- what she remembers
  bool CanPlayTalkWithUnit(int unitId) const;
  void AddPlayTalkWithUnit(int unitId);
  bool CanPlayInteriorAnimation(int64_t layoutId);  // not the same one twice in a row

  Engine::Ptr<HotelUnitGiftCanvas> GiftCanvas;  // only a friend's idol has one
  bool CanReceiveGift() const;

 private:
  Engine::Task<> Load();
  void Face(bool isFlipped);
  bool CanMove() const;  // no single motion is playing
  Engine::Task<> PlayOnce(std::string name, Engine::Token token);
  Engine::Task<> PlayAny(std::string names, Engine::Token token);

  int _unitId = 0;
  MstHotelCharactorBehavior _behavior;
  Engine::Ptr<GenericSDModel3DController> _controller;
  Engine::Ptr<SDModel3D> _model;
  bool _isInited = false, _isFlipped = false;
  Attention _attention = Attention::FREE;
  Engine::CancelSource _moveCts;
  Engine::Vector2 _place;
  HotelGridPosition _direction;
  std::optional<Engine::Vector2> _inertia;  // hers, while it is switched off
  std::optional<int64_t> _lastPlayedInteriorLayoutId;
  Engine::Map<int, double> _talkedAt;  // real time, by unit
};
