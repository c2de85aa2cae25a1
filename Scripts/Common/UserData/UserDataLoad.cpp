#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"

Engine::Task<> UserData::LoadAll(Engine::Ptr<NetManager> net) {
  auto reply = co_await net->LoadAsync("User", "getAllUserData");
  net->SharedPrefs->Init(reply);
  Inst().Init(reply);
}
