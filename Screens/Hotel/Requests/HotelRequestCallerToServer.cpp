#include "Screens/Hotel/Requests/HotelRequestCallerToServer.h"

#include "Screens/Hotel/MasterData/MstHotelData.h"
#include "Screens/Hotel/Mission/HotelMissionData.h"
#include "Screens/Hotel/UserData/HotelMissionBonus.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

Task<APIResult> HotelRequestCallerToServer::Request(std::string operation, NetManager::Parameters post,
                                                    Token cancel) {
  TouchGuardScope guard;
  const APIResult reply = co_await Server::Change("Hotel", operation, post);
  cancel.Check();
  co_return reply;
}
Task<APIResult> HotelRequestCallerToServer::Upload(std::string operation, NetManager::Parameters post,
                                                   Picture picture) {
  TouchGuardScope guard;
  auto net = Common::Inst()->NetManager;
  Completion<APIResult> answer(net.get());
  const auto request =
      net->Load("Hotel", operation, post, {net, [answer](const APIResult& reply) { answer.Set(reply); }});
  request.AddBinaryData("uploadImage", Pictures::ToPng(picture));
  co_await request;
  answer.Cancel();  // of a request that was dropped
  co_return co_await answer;
}
Task<> HotelRequestCallerToServer::LoadData(Token cancel) {
  const APIResult reply = co_await Request("index", {}, cancel);
  MstHotelData::Inst()->SetMstData(reply.GetNestResult("MasterData"));
  MasterData::Inst().UpdateData(reply);
  UserHotelData::Inst()->SetUserData(reply.GetNestResult("UserData"));
  HotelMissionData::Inst()->SetMissioData(reply.GetNestResult("MissionData"));
  HotelMissionBonus::Inst()->SetBonusDatas(reply.GetNestResult("MissionRewardBonus"));
}
Task<> HotelRequestCallerToServer::SaveRoomLayout(NetManager::Parameters postData, Token cancel) {
  return Request("saveRoomLayout", std::move(postData), std::move(cancel));
}
