// A pack that, once bought, pays out step by step as the player gets on in the story or the tower.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Const/GiftPackConst.h"

struct MstGiftPackStageProgress {
  int gift_pack_id = 0, stage_progress_id = 0, stage_type = 0;
  int clear_condition = 0;  // the chapter or floor to reach
  int gift_set_id = 0;
  std::string detail;
  FIELDS(gift_pack_id, stage_progress_id, stage_type, clear_condition, gift_set_id, detail)
};

struct GiftPackStageProgressItem {
  explicit GiftPackStageProgressItem(const APIResult& entry);
  bool CanReceive() const { return Clear && !IsReceived; }

  MstGiftPackStageProgress Step;
  std::vector<MstGiftPackGiftSet> GiftSetDataList;
  bool IsReceived = false, Clear = false;
  int ClearValue = 0;
};

struct GiftPackStageProgress {
  explicit GiftPackStageProgress(MstGiftPack pack);
  bool IsPurchased() const { return Pack.purchase_count > 0; }
  std::vector<int> ReceivableStepIds() const;  // none before it is bought
  int64_t TotalGems() const;

  MstGiftPack Pack;
  std::vector<GiftPackStageProgressItem> GiftPackStageProgressItemList;
  std::string DetailText, InfoKey;
  GiftPackConst::StageProgress::StageType StageType;
};
