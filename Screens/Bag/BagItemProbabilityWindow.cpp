#include "Screens/Bag/BagItemProbabilityWindow.h"

#include "Screens/Bag/ItemLots.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;
using AppConstData::Item::ItemCategory;
using AppConstData::Item::ItemType;

COMPONENT(BagItemProbabilityWindow)
FIELDS_IN(BagItemProbabilityWindow, VantorWindow, attentionText, _header, _content, _table, _line)

static constexpr int CHOOSABLE_CAMPS = 4;

static Ptr<SceneObject> ShownCopy(Ptr<SceneObject> pattern, Ptr<SceneObject> parent) {
  auto copy = pattern->Clone(parent);
  copy->SetActive(true);
  return copy;
}

void BagItemProbabilityWindow::Create(int itemId) {
  if (MasterData::Inst().MASTER_ITEM_LIST.Contains(itemId)) ShowWindow<BagItemProbabilityWindow>(itemId);
}
Task<> BagItemProbabilityWindow::Prepare(Token token) {
  attentionText->text = GachaConst::PROBABILITY_ATTENTION_TEXT;
  auto lots = co_await ItemLots::Load(_itemId, token);
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(_itemId);
  if (item && item->category == int(ItemCategory::ITEM_GET_RAND) &&
      item->type == int(ItemType::GET_RANDOM_UNIT_CAMP))
    AddCampTables(lots);
  else
    AddTable(lots);
}
void BagItemProbabilityWindow::AddCampTables(const std::vector<MstItemLot>& lots) {
  for (int campId = 1; campId <= CHOOSABLE_CAMPS; ++campId) {
    auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(&MstCamp::camp_id, campId);
    if (!camp) continue;
    ShownCopy(_header->object(), _content)->Get<Label>()->text =
        Format("◆{0}確率　{1}", camp->name, GachaConst::GetProbabilityText(100));
    auto own = lots;
    std::erase_if(own, [campId](auto& lot) { return lot.campId() != campId; });
    AddTable(own);
  }
}
void BagItemProbabilityWindow::AddTable(const std::vector<MstItemLot>& lots) {
  int64_t total = 0;
  for (auto& lot : lots) total += lot.probability;
  auto table = ShownCopy(_table, _content);
  for (auto& lot : lots) {
    GiftData gift = ItemLots::GiftOf(lot);
    double chance = total > 0 ? GachaConst::CalcProbability(float(lot.probability) / float(total)) : 0;
    auto line = ShownCopy(_line, table);
    auto icon = GiftIcon::Create(line->Find("Icon"));
    icon->Init(gift, IconSize::MARK);
    if (gift.Type == GiftData::GiftType::UNIT)
      if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(gift.ID))
        icon->SetOnClickEvent(
            [best = UnitDetailWindow::WindowParam::AtBest(*unit)] { UnitDetailWindow::Create(best); });
    line->Find("Name")->Get<Label>()->text =
        GiftData::GetGiftName(GiftData::GiftType(lot.gift_type), lot.gift_id);
    line->Find("Chance")->Get<Label>()->text = GachaConst::GetProbabilityText(chance);
  }
}
