/*
 * Draws one line of the odds, either a rank heading or up to two prizes. Show picks the part by
 * the line's view type and hides the other, so one row template serves both kinds. For prizes,
 * SetProbabilityStatus prepares the shared parts and then fills one or two cells through SetCell.
 */
#include "Screens/Legion/LegionMission/LegionMissionProbabilityParts.h"

#include "Screens/Gacha/Probability/ProbabilityGachaRarityParts.h"
#include "Screens/Gacha/Probability/ProbabilityGiftParts.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/LegionMission.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;
using GiftType = GiftData::GiftType;

FIELDS_IN(LegionMissionProbabilityGiftParts, Component, _giftParts, _imgCoin, _txtPrice)
FIELDS_IN(LegionMissionProbabilityParts, Component, _probabilityGiftParts, _probabilityRarityParts)

static constexpr double WHOLE = LegionMissionProbParts::SUM_RATIO_PROBABILITY;

void LegionMissionProbabilityGiftParts::SetProbabilityStatus(const LegionMissionProbParts& line) {
  // A rank with an odd number of prizes ends in a line with just one. Its second id is then 0, and
  // the second cell is hidden and not filled.
  const bool hasSecond = line.gift_id_2 >= 1;
  _giftParts->SetInitSetActive();
  _giftParts->SetPartsActive(1, hasSecond);
  _giftParts->SetActiveBg(0, line.bg_index);
  _giftParts->SetActiveBg(1, !line.bg_index);
  SetCell(0, {GiftType(line.gift_type_1), line.gift_id_1, line.amount_1}, line.probability_1, line.item_id_1,
          line.price_1);
  if (hasSecond)
    SetCell(1, {GiftType(line.gift_type_2), line.gift_id_2, line.amount_2}, line.probability_2,
            line.item_id_2, line.price_2);
}
void LegionMissionProbabilityGiftParts::SetCell(int index, const GiftData& prize, double probability,
                                                int coinId, int64_t price) {
  constexpr double STEPS = 1e6;  // all that a float knows: else 35 in 100 would be cut to 34.99%
  // A float of 0.35 widens to about 0.349999994; times 1e6 it rounds to 350000. With a WHOLE of
  // 100 that gives exactly 35.
  _giftParts->SetProbabilityStatus(prize, std::round(probability * STEPS) * WHOLE / STEPS, "", index);
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imgCoin[index], coinId);
  _txtPrice[index]->text = std::to_string(price);
}

void LegionMissionProbabilityParts::Show(const LegionMissionProbParts& line) {
  const bool isHeader = line.viewType == LegionMissionProbParts::VIEW_TYPE_HEADER;
  _probabilityRarityParts->object()->SetActive(isHeader);
  _probabilityGiftParts->object()->SetActive(!isHeader);
  // The heading shows the text for the whole, because the chances below it are shares within that
  // rank alone.
  if (isHeader)
    _probabilityRarityParts->SetRarityStatus(line.rarity, GachaConst::GetProbabilityText(WHOLE));
  else
    _probabilityGiftParts->SetProbabilityStatus(line);
}
