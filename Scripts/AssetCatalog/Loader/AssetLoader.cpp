#include "Scripts/AssetCatalog/Loader/AssetLoader.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

void AssetLoader::Construct(Token token) {
  Clear();
  Item.Construct(token);
  UnitIllust.Construct(token);
  RankWord.Construct(token);
}
void AssetLoader::Clear() {
  NoneSprite::Clear();
  RankWord.Dispose();
  UnitIllust.Dispose();
  Item.Dispose();
}
int AssetLoader::TryGetLoadableUnitId(const std::vector<int>& loadable, int unitId, int defaultUnitId) {
  auto has = [&](int id) { return std::ranges::find(loadable, id) != loadable.end(); };
  if (has(unitId)) return unitId;
  auto& master = MasterData::Inst();
  auto* unit = master.MASTER_UNIT_LIST.Find(unitId);
  if (!unit || !master.MstCharacterDict.Contains(unit->character_id)) return defaultUnitId;
  auto* first = master.MASTER_UNIT_LIST.Find(&MstUnit::character_id, unit->character_id);
  return first && has(first->unit_id) ? first->unit_id : defaultUnitId;
}
