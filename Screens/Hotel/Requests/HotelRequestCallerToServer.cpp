#include "Screens/Hotel/Requests/HotelRequestCallerToServer.h"

#include "Screens/Hotel/MasterData/MstHotelData.h"
#include "Screens/Hotel/UserData/HotelMissionBonus.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

Task<APIResult> HotelRequestCallerToServer::Request(std::string operation, NetManager::Parameters post,
                                                    Token cancel) {
  TouchGuardScope guard;
  const APIResult reply = co_await Common::Inst()->NetManager->LoadAsync("Hotel", operation, post);
  UserData::Inst().UpdateData(reply);
  cancel.Check();
  co_return reply;
}
Task<> HotelRequestCallerToServer::LoadData(Token cancel) {
  const APIResult reply = co_await Request("index", {}, cancel);
  MstHotelData::Inst()->SetMstData(reply.GetNestResult("MasterData"));
  MasterData::Inst().UpdateData(reply);
  UserHotelData::Inst()->SetUserData(reply.GetNestResult("UserData"));
  HotelMissionBonus::Inst()->SetBonusDatas(reply.GetNestResult("MissionRewardBonus"));
}
Task<> HotelRequestCallerToServer::SaveRoomLayout(NetManager::Parameters postData, Token cancel) {
  return Request("saveRoomLayout", std::move(postData), std::move(cancel));
}
