/*
 * Paints a marker for each notable cell of LegionAPI into a texture over the small map, and turns
 * taps on the map into fractions of its size. Init creates the texture, fits the map to the land
 * and draws the first markers, so the cells must be in the store by then. Later calls of
 * ShowCellStatus redraw all markers from the store, while the next boss and its compass are set
 * from outside.
 */
#include "Screens/Legion/LegionMap/LegionMiniMapView.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(LegionMiniMapView, Component, _miniMapImage, _imgBossNameBg, _imageCellMarker, _objCellNameList,
          _objNextBoss, _imageChangeViewIcon, _trfBossCompassArrow, _buttonChangeView, _buttonBossNameBg,
          _buttonBossCompass, _txtBossName, _eventTrigger, cursor, _maxRectHeight, _halfRectHeight,
          _colorMine, _colorCamp, _colorAdjacency, _colorOtherOccupy, _colorGateBoss, _colorFinalBoss)

void LegionMiniMapCursor::OnMove(Vector2 fraction) {
  const auto frame = Get<Element>();
  // The fraction is scaled by the parent, not by the frame itself: .25 in a parent 400 wide gives
  // x = 100.
  frame->position = {fraction.x * frame->parent()->width(), fraction.y * frame->parent()->height()};
}
void LegionMiniMapEventTrigger::OnClick(const Pointer& pointer) {
  const auto area = Get<Element>();
  const Vector2 local = area->ToLocal(pointer.position);
  SoundManager::Inst()->PlayButtonSE();
  OnClickPosition({local.x / area->width(), local.y / area->height()});
}

void LegionMiniMapView::Init(int mapId) {
  LegionSpriteLoader::AttachLegionMiniMap(_miniMapImage, mapId);
  _imageCellMarker->texture = Picture(TEXTURE_SIZE, TEXTURE_SIZE);
  FitToLand();
  UpdateView();
  ShowCellStatus();
  _buttonChangeView->OnlyOnClick(this, [this] {
    // The state starts as MAX, so the first press halves the view.
    _currentViewState = _currentViewState == ViewState::MAX ? ViewState::HALF_OPEN : ViewState::MAX;
    UpdateView();
  });
  for (auto& button : {_buttonBossNameBg, _buttonBossCompass})
    button->OnlyOnClick(this, [this] { OnClickBoss(); });
}
// A map that does not use all of the rows and columns is shown larger.
void LegionMiniMapView::FitToLand() {
  // Starting at 1 keeps the division below defined when there are no cells.
  int reach = 1;
  for (auto& [key, cell] : LegionAPI::Inst()->LegionCellDict)
    reach = std::max({reach, std::abs(cell.x), std::abs(cell.y)});
  const auto map = _eventTrigger->Get<Element>();
  // Half the texture is 150 cells, so a land reaching 100 cells from the middle is shown 1.5 times
  // as large as the parent, and one reaching 150 at just its size.
  map->SetSize(map->parent()->RectSize() * (TEXTURE_SIZE / 2.f / float(reach)));
}
void LegionMiniMapView::UpdateView() {
  const bool isOpen = _currentViewState == ViewState::MAX;
  Get<Element>()->SetHeight(isOpen ? _maxRectHeight : _halfRectHeight);
  _imageChangeViewIcon->rotation = isOpen ? 180 : 0;
  _objCellNameList->SetActive(isOpen);
}

// ---------------------------------------------------------------- markers
std::optional<ConstLegion::MiniMapCell> LegionMiniMapView::MarkerOf(const LegionCell& cell,
                                                                    const MstLegionObject& object) {
  using enum MiniMapCell;
  // Tested first, so a boss keeps its own marker whatever the state of its cell.
  if (object.IsBoss()) return object.IsFinalBoss() ? FINAL_BOSS : GATE_BOSS;
  // CanCollectEnergy parts the player's own cells from those of others, so a camp of someone else
  // is marked OTHER_OCCUPY and not CAMP.
  if (cell.isOccupied())
    return !cell.legionMapStatus->CanCollectEnergy() ? OTHER_OCCUPY : cell.isCamp() ? CAMP : MINE;
  if (cell.legionMapStatus && cell.isAdjacentToMyCell) return ADJACENCY;
  return {};
}
// The player's own and the bosses lie on top, where the crowd of the others cannot hide them.
void LegionMiniMapView::ShowCellStatus() {
  using enum MiniMapCell;
  Picture& texture = _imageCellMarker->texture;
  if (!texture) return;
  const auto store = LegionAPI::Inst();
  // Grouped by kind first, because the order of painting decides which marker stays visible where
  // they overlap.
  std::map<MiniMapCell, std::vector<const LegionCell*>> marked;
  for (auto& [key, cell] : store->LegionCellDict)
    if (auto* object = cell.legionMapStatus || cell.isBoss ? store->FindObject(cell) : nullptr)
      if (auto kind = MarkerOf(cell, *object)) marked[*kind].push_back(&cell);
  texture.Clear();
  for (auto kind : {OTHER_OCCUPY, ADJACENCY, MINE, CAMP, GATE_BOSS, FINAL_BOSS})
    for (auto* cell : marked[kind]) SetMarker(texture, cell->x, cell->y, GetMarkerColor(kind));
  texture.Touch();
}
// A square of seven pixels without its corners.
void LegionMiniMapView::SetMarker(Picture& texture, int x, int y, Color color) {
  constexpr int REACH = 3;
  // Packed as opaque ARGB whatever the alpha of the colour: red 255, green 128, blue 0 gives
  // 0xffff8000.
  const uint32_t pixel = 0xffu << 24 | color.r << 16 | color.g << 8 | color.b;
  for (int dy = -REACH; dy <= REACH; ++dy)
    for (int dx = -REACH; dx <= REACH; ++dx) {
      // Rows count downwards while y goes up, so MAX_Y_SIZE falls on row 0 and MIN_X_SIZE on
      // column 0.
      const int column = x + dx - ConstLegion::MIN_X_SIZE, row = ConstLegion::MAX_Y_SIZE - y - dy;
      const bool isInside = column >= 0 && column < texture.width() && row >= 0 && row < texture.height();
      // Only the corners reach 3 + 3 = 6 and drop out, which leaves 45 of 49 pixels.
      if (isInside && std::abs(dx) + std::abs(dy) < 2 * REACH) texture.Row(row)[column] = pixel;
    }
}
Color LegionMiniMapView::GetMarkerColor(MiniMapCell kind) const {
  // Indexed by the distance from MINE, so this order must follow that of the enum.
  const Color colors[] = {_colorMine, _colorOtherOccupy, _colorAdjacency,
                          _colorCamp, _colorGateBoss,    _colorFinalBoss};
  return colors[int(kind) - int(MiniMapCell::MINE)];
}

// ---------------------------------------------------------------- the next boss
void LegionMiniMapView::SetNextBossInfo(const MstLegionObject* boss) {
  _objNextBoss->SetActive(boss);
  if (!boss) return;
  _txtBossName->text = boss->name;
  _imgBossNameBg->color = boss->IsFinalBoss() ? _colorFinalBoss : _colorGateBoss;
}
void LegionMiniMapView::SetNextBossCompassArrow(Vector2 bossScreenPos) {
  const Vector2 way = bossScreenPos - _trfBossCompassArrow->worldPosition();
  // atan2 measures from the right, and the arrow points up when unrotated: a boss straight above
  // gives 90 - 90 = 0, one to the right -90.
  _trfBossCompassArrow->rotation = std::atan2(way.y, way.x) / DEGREE - 90;
}
