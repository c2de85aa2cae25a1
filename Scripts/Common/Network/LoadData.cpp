// What the title loads. The stores themselves know nothing of the network.
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Network/Scripts/EncryptUtil.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"

using namespace Engine;

Task<> MasterData::LoadAll(Ptr<NetManager> net, Ptr<AssetCatalogManager> catalog) {
  Inst().Init(co_await net->LoadAsync("Title", "getMst"));
  // Comes second because the file is deciphered with CK and CS of the instance on which Init has
  // just run.
  co_await InitUnitStatusBase(catalog);
}
Task<> MasterData::PreLoadForUserIcon(Ptr<NetManager> net) {
  Inst().UpdateData(co_await net->LoadAsync("Title", "getUserIconMst"));
}
Task<> MasterData::InitUnitStatusBase(Ptr<AssetCatalogManager> catalog) {
  auto file =
      co_await catalog->LoadAssetAsync<TextAsset>("MasterData/eca4390324ec75327f35580a83080095.bytes");
  auto& master = Inst();
  // The key comes in two parts, CK and CS, and the IV stands in front of the ciphertext; a wrong
  // part ends in a DataError.
  master.InitUnitStatusBase(EncryptUtil::DecryptFile(master.CK(), master.CS(), file.bytes));
}

Task<> UserData::LoadAll(Ptr<NetManager> net) {
  auto reply = co_await net->LoadAsync("User", "getAllUserData");
  // One reply feeds both stores, so preferences and user data show the same state of the server.
  net->SharedPrefs->Init(reply);
  Inst().Init(reply);
}
