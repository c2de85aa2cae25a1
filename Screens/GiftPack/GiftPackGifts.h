// The rewards of packs: reading them, showing them as icons, and presenting those that were received.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Network/APIResult.h"

class GiftIcon;
struct MstUnit;

namespace GiftPackGifts {

using Gifts = std::vector<GiftData>;
using GiftSets = std::vector<MstGiftPackGiftSet>;

GiftSets SetsOf(const APIResult& list);
Gifts Of(const GiftSets& sets);
int64_t VipPointsOf(const GiftSets& sets);
int RankWithinGrade(const MstUnit& unit, int rank);
std::vector<Engine::Ptr<GiftIcon>> ShowIn(const Engine::Ptr<Engine::SceneObject>& root, const Gifts& gifts,
                                          float scale);  // in place of its children
// As many as there are slots, of one level of a pass.
void ShowTrack(const Engine::Ptr<Engine::SceneObject>& root, const GiftSets& sets, int slots, bool isReceived,
               float scale);

struct Claimed {
  APIResult reply;  // merged
  GiftData::AddAndSend gifts;
};
Engine::Task<Claimed> Claim(std::string operation, Engine::Value::Map parameters, Engine::Token cancel);
void Present(const GiftData::AddAndSend& gifts, Engine::Action<> onClose = {});

}  // namespace GiftPackGifts
