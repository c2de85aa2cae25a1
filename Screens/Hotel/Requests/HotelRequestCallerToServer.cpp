#include "Screens/Hotel/Requests/HotelRequestCallerToServer.h"

#include "Screens/Hotel/MasterData/MstHotelData.h"
#include "Screens/Hotel/Mission/HotelMissionData.h"
#include "Screens/Hotel/UserData/HotelMissionBonus.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

Task<APIResult> HotelRequestCallerToServer::Upload(std::string operation, Server::Parameters post,
                                                   Picture picture) {
  return Server::Change("Hotel", std::move(operation), std::move(post),
                        {.uploads = {{"uploadImage", Pictures::ToPng(picture)}}});
}
Task<> HotelRequestCallerToServer::LoadData() {
  const APIResult reply = co_await Server::Change("Hotel", "index");
  MstHotelData::Inst()->SetMstData(reply["MasterData"]);
  MasterData::Inst().UpdateData(reply);
  UserHotelData::Inst()->SetUserData(reply["UserData"]);
  HotelMissionData::Inst()->SetMissioData(reply["MissionData"]);
  HotelMissionBonus::Inst()->SetBonusDatas(reply["MissionRewardBonus"]);
}
