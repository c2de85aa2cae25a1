#include "Screens/Home/Notice/TimeSaleNotice.h"

#include "Screens/GiftPack/TimeSale/GiftPackTimeSaleWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

// Tells whether it was bought.
static Task<bool> OpenTimeSaleGiftPack(MstGiftPack pack, Token token) {
  const Completion<bool> isBought(nullptr);
  ShowWindow<GiftPackTimeSaleWindow>({pack}, false, {nullptr, [isBought] { isBought.Set(false); }},
                                     {nullptr, [isBought] { isBought.Set(true); }});
  co_return co_await isBought.With(token);
}

std::vector<MstGiftPack> TimeSaleNotice::PacksOf(const APIResult& reply) {
  std::vector<MstGiftPack> packs;
  for (auto& map : reply.GetNestResultList("NotifyTimeSaleData")) packs.emplace_back(map);
  return packs;
}
Task<> TimeSaleNotice::Show(std::vector<MstGiftPack> packs, Token token) {
  if (packs.empty()) co_return;
  std::vector<int64_t> ids;
  for (auto& pack : packs) ids.push_back(pack.gift_pack_id);
  Server::Change("Home", "updateGiftPackTimeSaleNotify", {{"idList", Join(",", ids)}}, {.quiet = true})
      .Forget();
  for (auto& pack : packs)
    if (co_await OpenTimeSaleGiftPack(pack, token)) break;
}
