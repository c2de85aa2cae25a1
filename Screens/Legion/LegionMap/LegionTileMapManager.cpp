/*
 * Loads the tiles, feeds the five layers with them and answers touches on the map. Camera moves
 * and zooms lead to UpdateMapView, which refills the one list of cells that the layers share; the
 * layers then call back here for the tile of each cell while they paint. A touch is resolved to
 * the root cell of a venue, leaves a mark that HighlightTile reads, and is passed on through
 * OnTouchCell. Changes of the store show only after UpdateStateProcess or another repaint.
 */
#include "Screens/Legion/LegionMap/LegionTileMapManager.h"

#include <set>

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionBattle/LegionEnemies.h"
#include "Screens/Legion/LegionMap/LegionCameraController.h"
#include "Screens/Legion/LegionMap/LegionCellOverlays.h"
#include "Screens/Legion/LegionMap/LegionGrid.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace ConstLegion;
using LegionGrid::CellCenter;

FIELDS_IN(LegionTileMapManager, Component, _layerGround, _layerState, _layerHighlight, _layerObject,
          _layerClose, _cameraController, _overlays, _transparentAlphaValue, _highlightTileDisplayDistance)

Task<> LegionTileMapManager::Init(LegionCellPos center, Token cancel) {
  co_await LoadTiles(cancel);
  // Set once the tiles are in, so an UpdateStateProcess that comes during the wait does nothing;
  // the one at the end of Init makes up for it.
  isInitialized = true;
  InitLayers();
  InitDragBounds();
  _overlays->Init(_cameraController);
  _cameraController->OnTap.Add(this, &LegionTileMapManager::Touch);
  _cameraController->OnScroll.Add(this, &LegionTileMapManager::ResetPrevTouchCell);
  _cameraController->OnCameraMove.Add(this, &LegionTileMapManager::UpdateMapView);
  _cameraController->OrthographicRatio.changed.Add(this, [this](float) { UpdateMapView(); });
  // Comes after the handlers are added, so that a camera move it causes reaches UpdateMapView and
  // fills the list of cells.
  MoveToPos(center.x, center.y);
  UpdateStateProcess();
}
void LegionTileMapManager::InitDragBounds() {
  // Both start at the opposite end, so the first cell replaces them: cells at x = -40 and 60 leave
  // -40 and 60. Only x is narrowed to the land; y keeps the full range of the map.
  int least = MAX_X_SIZE, most = MIN_X_SIZE;
  for (auto& [key, cell] : LegionAPI::Inst()->LegionCellDict) {
    least = std::min(least, cell.x);
    most = std::max(most, cell.x);
  }
  _cameraController->SetDragBounds(
      {float(std::max(least, MIN_X_SIZE)) * CELL_SIZE_X, MIN_Y_SIZE * CELL_SIZE_Y},
      {float(std::min(most, MAX_X_SIZE)) * CELL_SIZE_X, MAX_Y_SIZE * CELL_SIZE_Y});
}

// ---------------------------------------------------------------- tiles
static Task<Picture> UnlessFailed(Task<Picture> load) {
  // A failed load ends as a warning and an empty picture, which the layers skip, so one bad tile
  // does not keep the map from opening.
  try {
    co_return co_await load;
  } catch (const std::exception& error) {
    Log::Write(LogType::WARNING, error.what());
  }
  co_return {};
}
Task<> LegionTileMapManager::LoadTiles(Token cancel) {
  const auto store = LegionAPI::Inst();
  // Sets, because many cells share a tile and each id is to be loaded only once.
  std::set<int> grounds, objects, ranks, states;
  for (auto& [key, cell] : store->LegionCellDict) {
    grounds.insert(cell.g);
    // The same test for empty objects as in ObjectTile, so no picture is loaded that it would not
    // ask for.
    if (store->FindObject(cell) && !cell.isEmptyObject()) objects.insert(cell.o);
  }
  for (auto& highlight : store->MstLegionAreaEnemyHighlightRankDict)
    ranks.insert(highlight.enemy_highlight_rank);
  // Counts through the enum, so the states from OCCUPANCY to DISCARD must stay consecutive;
  // StateTile finds no picture for a state outside them.
  for (int state = int(GroundState::OCCUPANCY); state <= int(GroundState::DISCARD); ++state)
    states.insert(state);

  std::vector<Task<Picture>> loads;
  // places[i] is where the result of loads[i] belongs, so both must grow together. The pointers
  // lead into the tile maps and are held across the wait, so no entry may move or be removed until
  // the pictures are stored.
  std::vector<Picture*> places;
  auto load = [&](Tiles& tiles, auto loadTile, const std::set<int>& ids) {
    for (int id : ids) {
      loads.push_back(UnlessFailed((LegionAssetLoader::Inst()->Tile.*loadTile)(id, cancel)));
      places.push_back(&tiles[id]);
    }
  };
  load(_dicGroundTile, &LegionTileLoader::LoadLegionGroundTile, grounds);
  load(_dicObjectTile, &LegionTileLoader::LoadLegionObjectTile, objects);
  load(_dicHighlightTile, &LegionTileLoader::LoadLegionHighlight, ranks);
  load(_dicStateTile, &LegionTileLoader::LoadLegionStateTile, states);
  load(_dicCampTile, &LegionTileLoader::LoadLegionCampTile, {CAMP_ID, OTHER_CAMP_ID});
  const std::vector<Picture> pictures = co_await WhenAll(std::move(loads), cancel);
  for (size_t i = 0; i < pictures.size(); ++i) *places[i] = pictures[i];
}
void LegionTileMapManager::InitLayers() {
  auto init = [this](Ptr<LegionTileLayer> layer, LegionTileLayer::Source source) {
    // Each layer gets the same shared list, which is why UpdateMapView clears and refills it
    // instead of making a new one.
    layer->Init(_cameraController, _legionCellDrawList, std::move(source));
  };
  init(_layerGround, [this](auto& cell) { return Tile{_dicGroundTile.Find(cell.g)}; });
  init(_layerState,
       [this](auto& cell) { return cell.canAccessCell ? StateTile(cell.StateTileID()) : Tile{}; });
  init(_layerHighlight, [this](auto& cell) { return HighlightTile(cell); });
  init(_layerObject, [this](auto& cell) { return ObjectTile(cell); });
  // The counterpart of the state layer: a cell gets either its state or the CLOSE tile, depending
  // on canAccessCell.
  init(_layerClose,
       [this](auto& cell) { return cell.canAccessCell ? Tile{} : StateTile(GroundState::CLOSE); });
}
LegionTileLayer::Tile LegionTileMapManager::ObjectTile(const LegionCell& cell) const {
  // An accessible camp shows a camp tile, chosen by whether its user is the player. With the state
  // NONE it falls through to its ordinary object tile.
  if (cell.canAccessCell && cell.isCamp() && cell.StateTileID() != GroundState::NONE)
    return {
        _dicCampTile.Find(cell.userID() == UserData::Inst().USER_STATUS->user_id ? CAMP_ID : OTHER_CAMP_ID)};
  if (cell.isEmptyObject()) return {};
  // The list holds the large neighbours of the last touched venue, which are drawn at .4 by
  // default so that the venue behind them can be seen.
  return {_dicObjectTile.Find(cell.o),
          std::ranges::count(_prevTouchCellNeighborList, &cell) ? _transparentAlphaValue : 1};
}
// The mark of the last touch, else the rank of the venue's enemies, which fades with the distance.
LegionTileLayer::Tile LegionTileMapManager::HighlightTile(const LegionCell& cell) const {
  using Highlight = MstLegionAreaEnemyHighlightRank;
  // Marks and ranks belong to the root, so all cells of a large venue are highlighted alike.
  const LegionCell& venue = *cell.RootCell;
  // The mark comes before the access test, and at full alpha, so it does not fade with the
  // distance as a rank does.
  if (&venue == _prevTouchCell && _touchMark != GroundState::NONE) return StateTile(_touchMark);
  const auto store = LegionAPI::Inst();
  auto* object = store->FindObject(venue);
  if (!venue.canAccessCell || !object || object->IsObstacle()) return {};
  auto* highlight = store->MstLegionAreaEnemyHighlightRankDict.Find(
      &Highlight::area_id, venue.a, &Highlight::object_type, object->object_type, &Highlight::object_level,
      object->object_level);
  if (!highlight) return {};
  // Measured from the cell itself, so a large venue can fade across its width. With the default of
  // 30, a distance of 15 gives alpha .5, and from 30 on it is 0 or less, which Paint skips.
  const float distance = Length(CellCenter(cell.x, cell.y) - _cameraController->Position());
  return {_dicHighlightTile.Find(highlight->enemy_highlight_rank),
          1 - distance / std::abs(_highlightTileDisplayDistance)};
}

// ---------------------------------------------------------------- the view
void LegionTileMapManager::UpdateMapView() {
  constexpr int MARGIN = 3;  // large venues reach in from outside
  if (!LegionAPI::HasInstance()) return;
  const auto store = LegionAPI::Inst();
  // Screen y counts upwards here: first is the cell at the top left, last the one at the bottom
  // right.
  const auto first = LegionGrid::NearestCell(_cameraController->ScreenToWorld({0, Interface::HEIGHT})),
             last = LegionGrid::NearestCell(_cameraController->ScreenToWorld({Interface::WIDTH, 0}));
  _legionCellDrawList->clear();
  // From the top row down, so that nearer, lower rows are painted over the ones behind them.
  for (int y = first.y + MARGIN; y >= last.y - MARGIN; --y)
    for (int x = first.x - MARGIN; x <= last.x + MARGIN; ++x)
      if (auto* cell = store->FindCell(x, y)) _legionCellDrawList->push_back(cell);
  // The area is that of the venue nearest to the middle of the view, even when the middle itself
  // lies off the land.
  auto* venue = GetLegionCellByWorldPos(_cameraController->Position());
  OnChangedCurrentAreaId.Set(venue ? venue->a : NONE_AREA_ID);
  Repaint();
}
void LegionTileMapManager::Repaint() {
  for (auto& layer : {_layerGround, _layerState, _layerHighlight, _layerObject, _layerClose})
    layer->Repaint();
}
void LegionTileMapManager::UpdateStateProcess() {
  if (!isInitialized) return;
  _overlays->Refresh();
  Repaint();
}
void LegionTileMapManager::MoveToPos(int x, int y) {
  ResetPrevTouchCell();
  _cameraController->MoveTo(CellCenter(x, y));
}
void LegionTileMapManager::CreateCellOccupancyEffect(int x, int y) {
  _overlays->PlayOccupancyEffect({x, y});
  SoundManager::Inst()->PlayCommonSE("se_adv_single_kira");
}
Task<> LegionTileMapManager::PlayCollectEnergyAnimation(Vector2 buttonPos) {
  return _overlays->PlayCollectEnergyAnimation(buttonPos);
}

// ---------------------------------------------------------------- touches
LegionCell* LegionTileMapManager::GetLegionCellByWorldPos(Vector2 place) {
  const auto store = LegionAPI::Inst();
  const LegionCellPos under = LegionGrid::NearestCell(place);
  // Off the land there is no cell under the place, so the search below goes through all cells for
  // the closest centre. The result is null only when the store has no cells, or for a cell without
  // a root.
  if (auto* cell = store->FindCell(under.x, under.y)) return cell->RootCell;
  auto nearest = std::ranges::min_element(store->LegionCellDict, {}, [place](auto& entry) {
    return Length(CellCenter(entry.second.x, entry.second.y) - place);
  });
  return nearest == store->LegionCellDict.end() ? nullptr : nearest->second.RootCell;
}
void LegionTileMapManager::Touch(Vector2 place) {
  if (!LegionAPI::HasInstance() || LegionAPI::Inst()->TutorialData.IsInTutorialProgress()) return;
  LegionCell* venue = GetLegionCellByWorldPos(place);
  if (!venue) return;
  // HighlightTile reads this together with _touchMark, so both are set before the repaint.
  _prevTouchCell = venue;
  _touchMark = UpdateTouchCell(*venue);
  _prevTouchCellNeighborList = LegionAPI::Inst()->GetNeighborCellList(*venue);
  // Venues of a single cell stay opaque; just the large ones are made see-through.
  std::erase_if(_prevTouchCellNeighborList, [](auto* neighbor) { return !neighbor->IsMultiple(); });
  Repaint();
  // Raised even if UpdateTouchCell gave no mark, so listeners also hear of closed venues and
  // defeated bosses.
  OnTouchCell(venue);
}
LEGION_GROUND_CELL_STATE LegionTileMapManager::UpdateTouchCell(const LegionCell& venue) {
  const auto store = LegionAPI::Inst();
  // Access is tested before all else: a closed venue only names the class that opens its area, and
  // says nothing if no such class is found.
  if (!venue.canAccessCell) {
    if (auto* opening = store->MstLegionClassList.Find(store->GetClassIDByAreaRelease(venue.a)))
      Tell(Format(TEXT_CLASS_OPEN_CELL, opening->name));
    return GroundState::NONE;
  }
  if (venue.isBoss && venue.isBossDefeat()) return GroundState::NONE;
  // A free start position is refused with a message and the UNSELECT mark, without the button
  // sound, unless the player already stops there.
  if (!venue.isStop && store->IsFreeStartPosition(venue)) {
    Tell(TEXT_CELL_IS_START_POSITION);
    return GroundState::UNSELECT;
  }
  SoundManager::Inst()->PlayButtonSE();
  return venue.isStop ? GroundState::UNSELECT : GroundState::SELECT;
}
void LegionTileMapManager::ResetPrevTouchCell() {
  // HighlightTile needs a mark other than NONE, so clearing it is enough to remove the highlight
  // while the cell stays remembered.
  _touchMark = GroundState::NONE;
  Repaint();
}
TimeSpan LegionTileMapManager::CalcLeftHealTime(const LegionCell& cell) {
  const auto revival = LegionEnemies::HealTimeAt(cell);
  // A revival already past gives zero rather than a negative time, the same as no revival at all.
  return revival ? std::max(*revival - ServerTimeKeeper::Inst().Now(), {}) : TimeSpan();
}
