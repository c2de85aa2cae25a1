/*
 * Shows a venue's tile in a window: Init shifts the image to suit the object's footprint and then
 * starts an asynchronous load of either the ground or the object tile.
 */
#include "Screens/Legion/LegionTileIcon.h"

#include "Screens/Legion/LegionAssetLoader.h"
#include "Scripts/Common/MasterData/LegionTables.h"

using namespace Engine;

FIELDS_IN(LegionTileIcon, Component, _imgIcon, _trfIcon, _defaultOffsetValue, _singleCellObjectOffsetValue,
          _threeCellObjectOffsetValue, _sixCellObjectOffsetValue)

void LegionTileIcon::Init(const LegionCell& cell) {
  // Without the loader the icon is left as it is.
  if (!LegionAssetLoader::HasInstance()) return;
  SetOffset(cell);
  // The loading function holds copies, since it can outlast the cell passed to Init.
  ImageAttach::Show(_imgIcon, ImageAttach::Hide::COMPONENT,
                    [isFloor = cell.isEmptyObject(), ground = cell.g, object = cell.o](Token cancel) {
                      auto& tiles = LegionAssetLoader::Inst()->Tile;
                      return isFloor ? tiles.LoadLegionGroundTile(ground, cancel)
                                     : tiles.LoadLegionObjectTile(object, cancel);
                    })
      .Forget();
}
void LegionTileIcon::SetOffset(const LegionCell& cell) {
  // Floor and unknown objects keep the default offset on both axes; for known objects only y
  // depends on the footprint.
  Vector2 offset{_defaultOffsetValue, _defaultOffsetValue};
  if (auto* object = LegionTables::Inst().Objects.Find(cell.o); object && !cell.isEmptyObject())
    offset.y = object->multiple_cell_type == ConstLegion::MULTIPLE_CELL_SIX ? _sixCellObjectOffsetValue
               : object->multiple_cell_type == ConstLegion::MULTIPLE_CELL_THREE
                   ? _threeCellObjectOffsetValue
                   : _singleCellObjectOffsetValue;
  _trfIcon->SetOffsets(offset, offset);
}
