/*
 * Turns a pack's raw data into steps with their gifts and their state, and tells from these which
 * steps can be claimed and how many free gems they hold in all.
 */
#include "Screens/GiftPack/StageProgress/GiftPackStageProgress.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

// A missing flag or value counts as 0, so such a step is neither cleared nor received.
GiftPackStageProgressItem::GiftPackStageProgressItem(const APIResult& entry)
    : GiftSetDataList(GiftPackGifts::SetsOf(entry["reward"])),
      IsReceived(entry["is_received"].Or(0) == 1),
      Clear(entry["clear"].Or(0) == 1),
      ClearValue(entry["clear_value"].Or(0)) {
  entry.Into(Step);
}

// Pack is declared before the other members and so is initialised first. They read Pack and not
// the parameter, which has been moved from by then; keep that order of declaration.
GiftPackStageProgress::GiftPackStageProgress(MstGiftPack pack)
    : Pack(std::move(pack)),
      DetailText(Pack.Raw["stage_progress_detail_text"].Or("")),
      InfoKey(Pack.Raw["stage_progress_info"].Or("GiftPackStageProgress")),
      StageType(Pack.GetValue("stage_type", GiftPackConst::StageProgress::StageType::STORY)) {
  for (auto& entry : Pack.Raw["stage_progress_list"].Rows())
    GiftPackStageProgressItemList.emplace_back(entry);
}

std::vector<int> GiftPackStageProgress::ReceivableStepIds() const {
  std::vector<int> ids;
  for (auto& item : GiftPackStageProgressItemList)
    if (IsPurchased() && item.CanReceive()) ids.push_back(item.Step.stage_progress_id);
  return ids;
}

// Sums over all steps, claimed or not, so the total does not shrink as the player collects. Steps
// with 100 and 50 free gems give 150.
int64_t GiftPackStageProgress::TotalGems() const {
  int64_t gems = 0;
  for (auto& item : GiftPackStageProgressItemList)
    for (auto& set : item.GiftSetDataList)
      if (set.gift_type == int(GiftData::GiftType::ITEM) &&
          set.gift_id == AppConstData::Item::ItemId::FREE_GEM)
        gems += set.amount;
  return gems;
}
