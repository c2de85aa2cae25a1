// The gifts of the VIP levels.
#include "Sample/Server/Rewards.h"

using namespace Engine;
using Sample::Content;

OPERATION(GiftPack, openVipWindow) { call.Send({"UserStatus", "UserVipGiftReceive"}); }

OPERATION(GiftPack, addVipReward) {
  const int64_t level = call.Number("vip_level");
  auto* record = Content::Find("MstVipLevel", "level", level);
  if (!record || level > call.Player("UserStatus")["vip_level"].Or(0) ||
      call.Find("UserVipGiftReceive", "level", level))
    return call.Refuse("この報酬は受け取れません");
  call.Player("UserVipGiftReceive").EditList().push_back(Value::Map{{"level", level}, {"is_receive", 1}});
  for (auto& gift : Content::Table("MstVipLevelGiftSet"))
    if (gift["gift_set_id"] == record->Get("gift_set_id")) Sample::Grant(call, {gift});
  call.Send("UserVipGiftReceive");
}
