#include "Scripts/Common/Environment.h"

#include "Engine/Data/Text.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Settings.h"

using namespace Engine;

void Environment::SetServer(ServerID serverID) {
  ConnectServer = serverID;
  if (serverID != ServerID::PROD) return;  // no other has addresses of its own
  std::string content = Settings::Folder("CONTENT_ROOT") + ResVersion + "/";
  SourceAssetCatalogRemoteURL = content + "AssetCatalog/";
  SourceMovieDataURL = content + "movie/";
  SourceImageDataURL = content + "image/";
  RootURL = Settings::Folder("API_ROOT");
  HotelCaptureURL = Settings::Folder("CAPTURE_ROOT");
}
std::string Environment::RemoteCatalogURL() {
  return RemoteCatalog.empty() ? "" : SourceAssetCatalogRemoteURL + "Android/" + RemoteCatalog;
}
std::string Environment::ConnectServerName() { return Value(ConnectServer).ToText(); }
int Environment::BuildVersion() {
  auto parts = Split(Device::appVersion, ".");
  parts.resize(3);
  return ToInt(parts[0]) * 10000 + ToInt(parts[1]) * 100 + ToInt(parts[2]);
}
void Environment::Reset() {
  AppID = -1;
  ResVersion = RemoteCatalog = LoginToken = "";
  SetServer(ServerID::PROD);
}
