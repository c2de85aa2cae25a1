#include "Screens/GiftPack/GiftPackGifts.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

namespace GiftPackGifts {

GiftSets SetsOf(const APIResult& list) { return list.Rows<MstGiftPackGiftSet>(); }

Gifts Of(const GiftSets& sets) {
  Gifts gifts;
  for (auto& set : sets) gifts.push_back(set.ToGiftData());
  return gifts;
}

int64_t VipPointsOf(const GiftSets& sets) {
  int64_t points = 0;
  for (auto& set : sets)
    if (set.gift_type == int(GiftData::GiftType::VIP_POINT)) points += set.amount;
  return points;
}

int RankWithinGrade(const MstUnit& unit, int rank) {
  using namespace AppConstData::Unit;
  return std::clamp(rank, int(BaseRank_Grade.GetOrDefault(unit.grade)),
                    int(MaxRank_Grade.GetOrDefault(unit.grade)));
}

std::vector<Ptr<GiftIcon>> ShowIn(const Ptr<SceneObject>& root, const Gifts& gifts, float scale) {
  root->DestroyChildren();
  std::vector<Ptr<GiftIcon>> icons;
  for (auto& gift : gifts)
    icons.emplace_back(GiftIcon::Create(root))->InitSpecifyUnitDetailRankAndLevel(gift, scale);
  return icons;
}

void ShowTrack(const Ptr<SceneObject>& root, const GiftSets& sets, int slots, bool isReceived, float scale) {
  auto gifts = Of(sets);
  gifts.resize(std::min<size_t>(gifts.size(), slots));
  for (auto& icon : ShowIn(root, gifts, scale)) icon->SetSelectIndicatorActive(isReceived);
}

Task<Claimed> Claim(std::string operation, Value::Map parameters, Token cancel) {
  const auto idolsBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  const APIResult reply =
      co_await Server::Change("GiftPack", std::move(operation), std::move(parameters)).With(cancel);
  co_return Claimed{reply, GrantedBy(reply, idolsBefore)};
}

void Present(const GiftData::AddAndSend& gifts, Action<> onClose) { ShowRewards(gifts).Then(onClose); }

}  // namespace GiftPackGifts
