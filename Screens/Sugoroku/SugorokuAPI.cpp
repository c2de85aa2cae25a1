#include "Screens/Sugoroku/SugorokuAPI.h"

#include "Scripts/Common/Network/Server.h"

using namespace Engine;
using Reply = SugorokuAPI::Reply;

static constexpr auto CONTROLLER = "Sugoroku";

Reply SugorokuAPI::Index() { return Server::Change(CONTROLLER, "index"); }
Reply SugorokuAPI::RollDice() { return Server::Change(CONTROLLER, "rollDice"); }
Reply SugorokuAPI::BuyDice(int count) { return Server::Change(CONTROLLER, "buyDice", {{"count", count}}); }
Reply SugorokuAPI::AnswerQuiz(int answerId) {
  return Server::Change(CONTROLLER, "answerQuiz", {{"answer_id", answerId}});
}

Reply SugorokuAPI::LevelUpSpace(Sugoroku::SpaceType type, int level) {
  return Server::Change(CONTROLLER, "levelUpSpace", {{"space_type", int(type)}, {"level", level}});
}
Reply SugorokuAPI::RepairSpace(Sugoroku::SpaceType type) {
  return Server::Change(CONTROLLER, "repairSpace", {{"space_type", int(type)}});
}
Reply SugorokuAPI::GetMapLevelDetail() { return Server::Ask(CONTROLLER, "getMapLevelDetail"); }
Reply SugorokuAPI::GetVisitLog() { return Server::Ask(CONTROLLER, "getVisitLog"); }

Reply SugorokuAPI::LotOther(bool isRevenge) {
  return Server::Ask(CONTROLLER, "lotOther", {{"is_revenge", int(isRevenge)}});
}
Reply SugorokuAPI::VisitOther(int64_t otherUserId, bool isRevenge) {
  return Server::Ask(CONTROLLER, "visitOther",
                     {{"other_user_id", otherUserId}, {"is_revenge", int(isRevenge)}});
}
Reply SugorokuAPI::GetCurrentKeepReward() { return Server::Ask(CONTROLLER, "getCurrentKeepReward"); }
Reply SugorokuAPI::UseCamouflageItem() { return Server::Change(CONTROLLER, "userCamouflageItem"); }
Reply SugorokuAPI::PayPenalty() { return Server::Change(CONTROLLER, "payPenalty"); }
Reply SugorokuAPI::ReturnToSelfMap() { return Server::Change(CONTROLLER, "returnToSelfMap"); }

Reply SugorokuAPI::BuyGoods(int goodsIndex) {
  return Server::Change(CONTROLLER, "buyGoods", {{"goods_index", goodsIndex}});
}
Reply SugorokuAPI::GetRewardScore() { return Server::Ask(CONTROLLER, "getRewardScore"); }
Reply SugorokuAPI::AcquireRewardScore(int itemId) {
  return Server::Change(CONTROLLER, "acquireRewardScore", {{"item_id", itemId}});
}
Reply SugorokuAPI::GetAchievement() { return Server::Ask(CONTROLLER, "getAchievement"); }
Reply SugorokuAPI::ReceiveAchievementReward(int seriesId, int receiveId) {
  return Server::Change(CONTROLLER, "recieveAchievementReward",
                        {{"series_id", seriesId}, {"receive_id", receiveId}});
}
