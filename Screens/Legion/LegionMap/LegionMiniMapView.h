// The whole map in small, with marks for venues and bosses, a cursor for the view, and a compass to the next
// boss.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/ConstLegion.h"

class LegionCell;
struct MstLegionObject;

// The frame of what the camera sees.
class LegionMiniMapCursor : public Engine::Component {
 public:
  void OnMove(Engine::Vector2 fraction);
  void OnPinch(float ratio) { Get<Engine::Element>()->scale = {1 / ratio, 1 / ratio}; }
};

// Tells where it is tapped, as parts of its size from its middle.
class LegionMiniMapEventTrigger : public Engine::Component, public Engine::ClickHandler {
 public:
  Engine::Event<Engine::Vector2> OnClickPosition;

 protected:
  void OnClick(const Engine::Pointer& pointer) override;
};

class LegionMiniMapView : public Engine::Component {
 public:
  HAS_FIELDS
  using MiniMapCell = ConstLegion::MiniMapCell;
  static constexpr int TEXTURE_SIZE = 300;  // one pixel to a cell
  Engine::Event<> OnClickBoss;              // its name or the compass
  Engine::Event<Engine::Vector2>& OnClickMinimap() const { return _eventTrigger->OnClickPosition; }
  LegionMiniMapCursor& Cursor() const { return *cursor; }

  void Init(int mapId);
  void ShowCellStatus();
  void SetNextBossInfo(const MstLegionObject* boss);
  void SetNextBossCompassArrow(Engine::Vector2 bossScreenPos);
  static std::optional<MiniMapCell> MarkerOf(const LegionCell& cell, const MstLegionObject& object);
  static void SetMarker(Engine::Picture& texture, int x, int y, Engine::Color color);

 private:
  enum class ViewState { HALF_OPEN, MAX };
  void FitToLand();
  void UpdateView();
  Engine::Color GetMarkerColor(MiniMapCell kind) const;

  Engine::Ptr<Engine::Image> _miniMapImage, _imgBossNameBg;
  Engine::Ptr<Engine::RawImage> _imageCellMarker;
  Engine::Ptr<Engine::SceneObject> _objCellNameList, _objNextBoss;
  Engine::Ptr<Engine::Element> _imageChangeViewIcon, _trfBossCompassArrow;
  Engine::Ptr<Engine::Button> _buttonChangeView, _buttonBossNameBg, _buttonBossCompass;
  Engine::Ptr<Engine::Label> _txtBossName;
  Engine::Ptr<LegionMiniMapEventTrigger> _eventTrigger;
  Engine::Ptr<LegionMiniMapCursor> cursor;
  float _maxRectHeight = 0, _halfRectHeight = 0;
  Engine::Color _colorMine, _colorCamp, _colorAdjacency, _colorOtherOccupy, _colorGateBoss, _colorFinalBoss;
  ViewState _currentViewState = ViewState::MAX;
};
