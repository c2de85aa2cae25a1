/*
 * Frames the dorm with a camera and a world that can both move. Panning shifts the world while the
 * camera rests at its home point; following moves the camera and leaves the world alone.
 * ResetFollower turns the camera's offset back into a shift of the world, so that panning can go
 * on from there. Init must come first, as it makes the world and the pictures that the other
 * methods use.
 */
#include "Screens/Hotel/EntryPoints/HotelWorldViewController.h"

#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Screens/Hotel/Rooms/HotelPicture.h"

using namespace Engine;

COMPONENT(HotelWorldViewController)
FIELDS_IN(HotelWorldViewController, Component, _mainCamera, _baseCameraZoomScale, _cameraHeight, _moveLimit,
          _zoomMin, _zoomMaxRate, _zoomRatio, _zoomToChara, _followSeconds, _camOffsetOnFollowing)

static constexpr float CAMERA_DISTANCE = 50;

static std::string BuildingOf(int roomShapeId) { return Format("hotel_bg_building{0:D2}.png", roomShapeId); }
static std::string LightOf(int roomShapeId) { return Format("hotel_bg_light01_{0:D2}.png", roomShapeId); }

// What falls on a white wall there: all of it by day, a dim blue at night.
static Color LightIn(const Picture& scenery) {
  constexpr int SAMPLES = 16, FULL_DAYLIGHT = 150;
  if (!scenery) return {};
  int r = 0, g = 0, b = 0;
  // Reads the centres of a 16 by 16 grid instead of every pixel: in a picture 320 wide the columns
  // are 10, 30 and so on up to 310.
  for (int i = 0; i < SAMPLES * SAMPLES; ++i) {
    const uint32_t pixel = scenery.At((2 * (i % SAMPLES) + 1) * scenery.width() / (2 * SAMPLES),
                                      (2 * (i / SAMPLES) + 1) * scenery.height() / (2 * SAMPLES));
    r += int(pixel >> 16 & 255), g += int(pixel >> 8 & 255), b += int(pixel & 255);
  }
  // Each channel is drawn halfway to the grey mean, then scaled so that 150 becomes full white.
  // Averages of 60, 40 and 20 have the mean 40; red gives (60 + 40) / 2 = 50, and 50 * 255 / 150 =
  // 85.
  auto part = [grey = (r + g + b) / 3](int sum) {  // coloured light seems paler than it is
    return uint8_t(std::min((sum + grey) / 2 / (SAMPLES * SAMPLES) * 255 / FULL_DAYLIGHT, 255));
  };
  return {part(r), part(g), part(b)};
}

void HotelWorldViewController::Init() {
  using namespace HotelIsometry;
  object()->SetLayer(Layers::Number("Hotel"));
  _mainCamera->orthographic = true;
  _mainCamera->clears = false;  // the background covers all
  _mainCamera->cullingMask = Layers::Mask("Hotel");
  Camera::ownLayers |= _mainCamera->cullingMask;
  _background = HotelPicture::Create("Background", _mainCamera->object(), BACKGROUND);
  // As a child of the camera it goes along with every move, at the same distance as the room.
  _background->object()->position.z = CAMERA_DISTANCE;
  _trfWorld = NewObject("World", object());
  _building = HotelPicture::Create("Building", _trfWorld, BUILDING, {.5f, 1});
  _lighting = HotelPicture::Create("Light", _trfWorld, LIGHT);
}
Vector2 HotelWorldViewController::ToWorld(Vector2 pointer) const {
  const Vector3 point = _mainCamera->ViewportToWorldPoint(
      {pointer.x / Interface::WIDTH, pointer.y / Interface::HEIGHT, CAMERA_DISTANCE});
  return {point.x, point.y};
}
Vector2 HotelWorldViewController::CameraPosition() const {
  return {_mainCamera->object()->position.x, _mainCamera->object()->position.y};
}
void HotelWorldViewController::SetCameraPosition(Vector2 point) {
  _mainCamera->object()->position = {point.x, point.y, -CAMERA_DISTANCE};
}

Task<> HotelWorldViewController::PreloadRoomShape(int roomShapeId, Token token) {
  return WhenAll(HotelPicture::LoadTexture(BuildingOf(roomShapeId), token),
                 HotelPicture::LoadTexture(LightOf(roomShapeId), token));
}
void HotelWorldViewController::SetRoomShapeId(int roomShapeId) {
  // Shape ids start at 1 and the scales at 0. With three scales, id 0 takes the first and id 7 the
  // third; the list must not be empty. The pictures below still use the id as given.
  _currentRoomShapeIndex = size_t(std::clamp(roomShapeId, 1, int(_baseCameraZoomScale.size())) - 1);
  _building->ShowTexture(BuildingOf(roomShapeId)).Forget();
  _lighting->ShowTexture(LightOf(roomShapeId)).Forget();
  ResetWorld();
}
void HotelWorldViewController::SetBackground(int interiorId) { ShowBackground(interiorId).Forget(); }
Task<> HotelWorldViewController::ShowBackground(int interiorId) {
  // The light is taken from the sprite, so the background has to be shown first.
  co_await _background->ShowInterior(interiorId, 0);
  _building->color = LightIn(_background->sprite);
}
void HotelWorldViewController::ResetWorld() {
  // Stops the approach, which would otherwise go on changing the zoom and lag set here. It also
  // shifts the world, so the world's position is cleared after it.
  ResetFollower();
  _trfWorld->position = {};
  SetCameraPosition({0, _cameraHeight});
  SetCameraZoom(BaseZoom());
}

// The closer the camera is, the farther the world may go.
void HotelWorldViewController::MoveWorld(Vector2 pixels) {
  // With a limit of 2 at a base zoom of 6, a camera zoomed in to 3 allows 2 * 6 / 3 = 4 units
  // either way.
  const Vector2 limit = _moveLimit * (BaseZoom() / _mainCamera->orthographicSize);
  Vector3& place = _trfWorld->position;
  place.x = std::clamp(place.x + pixels.x * UnitsPerPixel(), -limit.x, limit.x);
  place.y = std::clamp(place.y + pixels.y * UnitsPerPixel(), -limit.y, limit.y);
}
void HotelWorldViewController::SetZoomValueScroll(float step) {
  // The approach has to end first, or its next step would overwrite the zoom set by the wheel.
  _approach.Complete();
  SetCameraZoom(
      std::clamp(_mainCamera->orthographicSize + _zoomRatio * step, _zoomMin, BaseZoom() * _zoomMaxRate));
}
void HotelWorldViewController::SetFollower(Ptr<SceneObject> follower) {
  _approach.Kill();
  _follower = follower;
  const Vector3 feet = object()->ToLocal(follower->worldPosition());
  // The lag is how far the camera now is from its goal, so following starts without a jump. With
  // the camera at x 5, feet at 2 and no offset it is 3, then 1.5 at half the way and 0 at the end.
  const Vector2 lag = _lag = CameraPosition() - Vector2{feet.x, feet.y} - _camOffsetOnFollowing;
  _approach =
      AnimatePart(this, _followSeconds, [this, lag, from = _mainCamera->orthographicSize](float part) {
        // Only the lag and the zoom are animated; OnLateUpdate adds the lag to the present place
        // of the feet, so an idol who walks on is still met.
        _lag = lag * (1 - part);
        SetCameraZoom(Between(from, _zoomToChara, part));
      }).SetEase(Ease::OUT_CUBIC);
}
void HotelWorldViewController::ResetFollower() {
  _approach.Kill();
  _follower = nullptr;
  // World and camera move by the same amount, which keeps the picture still. A camera at x 3 goes
  // back by 3 and the world with it; a camera already at home changes nothing.
  const Vector2 home{0, _cameraHeight}, way = home - CameraPosition();
  _trfWorld->position = _trfWorld->position + Vector3{way.x, way.y, 0};
  SetCameraPosition(home);
}
void HotelWorldViewController::OnLateUpdate() {
  if (_follower) {
    const Vector3 feet = object()->ToLocal(_follower->worldPosition());
    SetCameraPosition(Vector2{feet.x, feet.y} + _camOffsetOnFollowing + _lag);
  }
  // The orthographic size is half the visible height. A sprite 1000 pixels high at size 5 gets 100
  // pixels per unit and so is 10 units high, just the height of the view.
  if (_background && _background->sprite)  // it fills the picture at every zoom
    _background->pixelsPerUnit = float(_background->sprite.height()) / (2 * _mainCamera->orthographicSize);
}
