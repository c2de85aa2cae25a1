#include "Screens/Home/Notice/TimeSaleNotice.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ILinkedWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

static Task<> OpenTimeSaleGiftPack(MstGiftPack pack, Token token) {
  SceneParameters link;
  link.SetValue("gift_pack", std::move(pack));
  auto init = [link](Ptr<VantorWindow> window) {
    if (auto linked = window->Get<ILinkedWindow>()) linked->InitFromLink(link);
  };
  auto window = co_await Common::Inst()->WindowManager->OpenAsync<VantorWindow>(
      LayerName::MAIN, WindowName::GIFT_PACK_TIME_SALE_WINDOW, init, {}, true, token);
  co_await Until([window] { return !window; }, token);
}

std::vector<MstGiftPack> TimeSaleNotice::PacksOf(const APIResult& reply) {
  std::vector<MstGiftPack> packs;
  for (auto& map : reply.GetNestResultList("NotifyTimeSaleData")) Fill(packs.emplace_back(), map);
  return packs;
}
Task<> TimeSaleNotice::Show(std::vector<MstGiftPack> packs, Token token) {
  if (packs.empty()) co_return;
  std::vector<int64_t> ids;
  for (auto& pack : packs) ids.push_back(pack.gift_pack_id);
  Common::Inst()->NetManager->Load("Home", "updateGiftPackTimeSaleNotify", {{"idList", Join(",", ids)}});
  for (auto& pack : packs) co_await OpenTimeSaleGiftPack(pack, token);
}
