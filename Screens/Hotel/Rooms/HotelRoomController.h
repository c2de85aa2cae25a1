// Makes the idols of a room live: they wander, step aside, talk, use interiors, and answer the player.
#pragma once
#include "Screens/Hotel/Rooms/HotelRoomGridGroup.h"
#include "Screens/Hotel/Unit/HotelUnitSDModel.h"

class HotelRoomController : public Engine::Component {
 public:
  using Unit = Engine::Ptr<HotelUnitSDModel>;
  using Interior = Engine::Ptr<HotelInteriorObject>;
  struct Placement {
    int InteriorId;
    HotelGridPosition Position;
    bool operator==(const Placement&) const = default;
  };

  void Construct(Engine::Ptr<HotelRoomGridGroup> floor) { _floor = floor; }
  void AddInterior(Interior interior) { _interiorObjects.Add(interior); }
  void AddUnit(Unit unit);
  const Engine::PtrList<HotelInteriorObject>& InteriorObjects() const { return _interiorObjects; }
  const Engine::PtrList<HotelUnitSDModel>& Units() const { return _units; }
  bool CanStandOn(HotelGridPosition cell) const;  // it is bare, or a rug lies there

  void LetWander(Unit unit);  // after a rest
  void ControllUnitBehavior(Unit unit);
  Engine::Task<> OnClickUnitByUserAsync(Unit unit);
  void OnFinishEditRoom(const std::vector<Placement>& newInteriors);  // who stands next to one is glad
  void PlayAllUnitsDoPose();
  void StopAllUnitsDoPose();

  // Where a walk ends that begins on this cell and goes this way.
  HotelGridPosition ChooseDestination(HotelGridPosition from, HotelGridPosition dir) const;

 protected:
  void OnUpdate() override;

 private:
  bool IsBare(HotelGridPosition cell) const;
  bool IsExistUnit(HotelGridPosition cell, const Unit& but) const;
  HotelGridPosition ChooseDirection(const Unit& unit) const;
  bool TryMeet(const Unit& unit, const Unit& other);
  void TryUseInterior(const Unit& unit);

  Engine::Task<> RestAndWander(Unit unit, Engine::Token token);
  Engine::Task<> Wander(Unit unit, HotelGridPosition dir, Engine::Token token);
  Engine::Task<> GoUndisturbed(Unit unit, HotelGridPosition dir, Engine::Token token);
  Engine::Task<> ReStartMoveUnitAsync(Unit unit, Engine::Token token);
  Engine::Task<> PlayTalkWithOtherUnitAsync(Unit unit, int otherUnitId);
  Engine::Task<> InteriorMotionAsync(Unit unit, Interior interior, MstHotelInteriorAnimation animation,
                                     Engine::Vector2 start);
  Engine::Task<> StartJoyMotionAsync(Unit unit);

  Engine::Ptr<HotelRoomGridGroup> _floor;
  Engine::PtrList<HotelInteriorObject> _interiorObjects, _interiorsInUse;
  Engine::PtrList<HotelUnitSDModel> _units;
  double _nextDecision = 0;  // real time
};
