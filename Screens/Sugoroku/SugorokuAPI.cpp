#include "Screens/Sugoroku/SugorokuAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;
using Reply = SugorokuAPI::Reply;

static constexpr auto CONTROLLER = "Sugoroku";

static Reply Load(std::string operation, NetManager::Parameters post = {}) {
  return Server::Change(CONTROLLER, std::move(operation), std::move(post));
}
static Reply Merge(std::string operation, NetManager::Parameters post = {}) {
  return Server::Change(CONTROLLER, std::move(operation), std::move(post));
}

Reply SugorokuAPI::Index() { return Merge("index"); }
Reply SugorokuAPI::RollDice() { return Merge("rollDice"); }
Reply SugorokuAPI::BuyDice(int count) { return Merge("buyDice", {{"count", count}}); }
Reply SugorokuAPI::AnswerQuiz(int answerId) { return Merge("answerQuiz", {{"answer_id", answerId}}); }

Reply SugorokuAPI::LevelUpSpace(Sugoroku::SpaceType type, int level) {
  return Load("levelUpSpace", {{"space_type", int(type)}, {"level", level}});
}
Reply SugorokuAPI::RepairSpace(Sugoroku::SpaceType type) {
  return Merge("repairSpace", {{"space_type", int(type)}});
}
Reply SugorokuAPI::GetMapLevelDetail() { return Load("getMapLevelDetail"); }
Reply SugorokuAPI::GetVisitLog() { return Load("getVisitLog"); }

Reply SugorokuAPI::LotOther(bool isRevenge) { return Load("lotOther", {{"is_revenge", int(isRevenge)}}); }
Reply SugorokuAPI::VisitOther(int64_t otherUserId, bool isRevenge) {
  return Load("visitOther", {{"other_user_id", otherUserId}, {"is_revenge", int(isRevenge)}});
}
Reply SugorokuAPI::GetCurrentKeepReward() { return Load("getCurrentKeepReward"); }
Reply SugorokuAPI::UseCamouflageItem() { return Merge("userCamouflageItem"); }
Reply SugorokuAPI::PayPenalty() { return Merge("payPenalty"); }
Reply SugorokuAPI::ReturnToSelfMap() { return Merge("returnToSelfMap"); }

Reply SugorokuAPI::BuyGoods(int goodsIndex) { return Merge("buyGoods", {{"goods_index", goodsIndex}}); }
Reply SugorokuAPI::GetRewardScore() { return Load("getRewardScore"); }
Reply SugorokuAPI::AcquireRewardScore(int itemId) {
  return Merge("acquireRewardScore", {{"item_id", itemId}});
}
Reply SugorokuAPI::GetAchievement() { return Load("getAchievement"); }
Reply SugorokuAPI::ReceiveAchievementReward(int seriesId, int receiveId) {
  return Merge("recieveAchievementReward", {{"series_id", seriesId}, {"receive_id", receiveId}});
}
