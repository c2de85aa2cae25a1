#include "Scripts/Const/CatalystConst.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeon.h"

using namespace Engine;

static const MstCatalyst* Find(int catalystId) {
  return MasterData::Inst().MASTER_CATALYST_LIST.Find(catalystId);
}
static std::string IconAddress(int catalystId) {
  auto* catalyst = Find(catalystId);
  return Format("Icon/catalyst/icon_ability_{0:D6}.png", catalyst ? catalyst->icon_id : 1);
}

Task<Picture> CatalystConst::LoadCatalystIcon(int catalystId, Token cancel,
                                              std::function<void(Picture)> callback) {
  return LoadSprite(IconAddress(catalystId), std::move(cancel), std::move(callback));
}
void CatalystConst::AttachCatalystIcon(Ptr<Image> image, int catalystId, bool hide) {
  image->SetEnabled(!hide);
  ImageAttach::Load(image, hide ? ImageAttach::Hide::COMPONENT : ImageAttach::Hide::NONE,
                    IconAddress(catalystId));
}

Map<int, CatalystConst::UserCatalystData> CatalystConst::GetUserCatalystDataByDungeon(int dungeonId) {
  auto rows = UserData::Inst().USER_DUNGEON_CATALYST_LIST.Records();
  std::erase_if(rows, [&](auto& row) { return row->dungeon_id != dungeonId; });
  auto rankOf = [](auto& row) {
    return Find(row->catalyst_id) ? int(Find(row->catalyst_id)->catalyst_rank) : 0;
  };
  SortBy(rows, Descending{rankOf}, &UserDungeonCatalyst::catalyst_id);
  Map<int, UserCatalystData> held;
  for (auto& row : rows) held.Set(row->catalyst_id, {row->catalyst_id, row->amount, row->win_count});
  return held;
}
// Catalysts work in the battle itself: the power on show is the same with and without them.
Status CatalystConst::GetAddCatalystStatus(const Status&, BattleConst::StageMode, int) { return {}; }

std::string CatalystConst::GetWinResultText(BattleConst::StageMode stageType, int dungeonId) {
  using enum CatalystId;
  if (stageType != BattleConst::StageMode::DUNGEON && stageType != BattleConst::StageMode::EVENT_CHRONICLE)
    return {};
  std::vector<std::string> lines;
  bool toldPower = false, toldGuard = false;
  for (auto& [number, held] : GetUserCatalystDataByDungeon(dungeonId)) {
    auto* catalyst = Find(number);
    const auto id = CatalystId(number);
    if (!catalyst) continue;
    if (id >= MEDAL_VALKYRIE_1 && id <= MEDAL_VALKYRIE_3 && !std::exchange(toldPower, true))
      lines.push_back(catalyst->name + "の効果で味方のパワーがアップ！");
    else if (id >= MEDAL_GUARDIAN_1 && id <= MEDAL_GUARDIAN_3 && !std::exchange(toldGuard, true))
      lines.push_back(catalyst->name + "の効果で味方のガードがアップ！");
    else if (id == UNITE_SEED && held.Amount >= 2 && held.Amount <= 4)
      lines.push_back(catalyst->name + "の獲得で強化効果が解放！");
  }
  return Join("\n", lines);
}
