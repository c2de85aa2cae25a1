#include "Screens/Gacha/Probability/ProbabilityGiftParts.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;

COMPONENT(ProbabilityGiftParts)
FIELDS_IN(ProbabilityGiftParts, Component, _cells)

static constexpr int MAX_POTENTIAL_LEVEL = 30;

void ProbabilityGiftParts::SetInitSetActive() {
  for (auto& cell : _cells) {
    cell.mainName->text = cell.subName->text = cell.probability->text = "";
    cell.icon->InactiveAll();
  }
}
void ProbabilityGiftParts::SetProbabilityStatus(const GiftData& gift, double ratio,
                                                const std::string& probabilityText, int index) {
  using enum GiftData::GiftType;
  Cell& cell = _cells[index];
  cell.icon->Init(gift, IconSize::MARK);
  cell.probability->text = probabilityText.empty() ? GachaConst::GetProbabilityText(ratio) : probabilityText;
  if (gift.Type == UNIT) ShowIdol(cell, gift.ID);
  if (gift.Type == INTERIOR) ShowInterior(cell, gift.ID);
  if (gift.Type == EQUIP || gift.Type == ITEM) cell.subName->text = GiftData::GetGiftName(gift.Type, gift.ID);
}
// A tap shows what she can become.
void ProbabilityGiftParts::ShowIdol(Cell& cell, int unitId) {
  using namespace AppConstData::Unit;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (!unit) return cell.icon->SetOnClickEvent({});
  cell.mainName->text = unit->dress_name;
  cell.subName->text = unit->name;
  const auto rank = MaxRank_Grade.GetOrDefault(unit->grade);
  const UnitDetailWindow::WindowParam best{.UnitId = unitId,
                                           .Level = MaxLevel_RankDict.GetOrDefault(rank),
                                           .Rank = int(rank),
                                           .IsShowMaxRankAndLevel = true,
                                           .UnitPotentialData = {{MAX_POTENTIAL_LEVEL}}};
  cell.icon->SetOnClickEvent([best] { UnitDetailWindow::Create(best); });
}
void ProbabilityGiftParts::ShowInterior(Cell& cell, int interiorId) {
  auto& master = MasterData::Inst();
  auto* interior = master.MASTER_HOTEL_INTERIOR.Find(interiorId);
  if (!interior) return;
  auto* category = master.MASTER_HOTEL_INTERIOR_SUB_CATEGORY.Find(interior->sub_category_id);
  cell.mainName->text = interior->name;
  cell.subName->text = "分類：" + (category ? category->name : "");
  cell.icon->GetInteriorIcon()->ShowFrame(true);
}
void ProbabilityGiftParts::SetOnClickIconEvent(std::function<void(int64_t)> onClick) {
  for (auto& cell : _cells)
    if (auto idol = cell.icon->GetCharaListIcon())
      cell.icon->SetOnClickEvent([onClick, id = idol->UnitId()] { onClick(id); });
}
