// An interior that stands on the floor or hangs on a wall. Its object lies on the cell of its layout.
#pragma once
#include "Engine/Core/Scene.h"
#include "Screens/Hotel/Interiors/HotelInteriorLayoutData.h"
#include "Screens/Hotel/Rooms/HotelDepthSorter.h"

class HotelPicture;

class HotelInteriorObject : public Engine::Component {
 public:
  static Engine::Ptr<HotelInteriorObject> Create(const MstHotelInterior& master,
                                                 HotelInteriorLayoutData layout, int64_t layoutId,
                                                 Engine::Ptr<Engine::SceneObject> parent);
  const MstHotelInterior& Master() const { return _master; }
  const HotelInteriorLayoutData& Layout() const { return _layout; }
  int64_t LayoutId() const { return _layoutId; }
  HotelInteriorLayer Layer() const;
  bool IsRug() const;
  bool IsFlipX() const;
  std::vector<HotelGridPosition> Footprint() const { return _layout.Footprint(_master); }
  bool Covers(Engine::Vector2 worldPoint) const;
  // The room that it takes on the floor; none for a rug and on a wall, where it covers nobody.
  std::optional<HotelDepthSorter::Thing> Bounds() const;

  void MoveLayout(HotelInteriorLayoutData layout, Engine::Vector2 cellPoint);
  void SetHeld(bool isHeld);  // then it lets through what it hides, and the cells on which it would stand
  void ShowEffect();
  void PlaySE() const;

 private:
  void AdjustSpriteRendererPosition();
  Engine::Task<> LoadPicture();

  MstHotelInterior _master;
  HotelInteriorLayoutData _layout;
  int64_t _layoutId = 0;
  Engine::Ptr<HotelPicture> _spriteRenderer;
  int _spriteDiffNumber = -1;  // which of its pictures is shown
};
