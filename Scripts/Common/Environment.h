// Which servers the client talks to, and what the login tells about them.
#pragma once
#include "Engine/Core/Enum.h"

struct Environment {
  ENUM_IN_CLASS(ServerID, Begin, DEV_01, DEV_02, DEV_03, DEV_04, DEV_05, DEV_06, DEV_07, DEV_08, DEV_09,
                DEV_10, DEV_11, DEV_12, DEV_13, DEV_14, DEV_15, REV_01 = 101, REV_02, REV_03, QA_01 = 201,
                QA_02, QA_03, QA_04, QA_05, STG = 301, MIRROR = 399, PROD = 400, End)

  static constexpr const char* EntryPoint = "i.php";
  static inline int AppID = -1;  // of the distribution platform, known after the launch
  static inline std::string ResVersion, RemoteCatalog, LoginToken;
  static inline ServerID ConnectServer = ServerID::PROD;
  // The addresses of the content server hold the resource version that was known when the server was last
  // set.
  static inline std::string RootURL, SourceAssetCatalogRemoteURL, SourceMovieDataURL, SourceImageDataURL,
      HotelCaptureURL;

  static void SetServer(ServerID serverID);
  static void SetResVersion(std::string resV) { ResVersion = std::move(resV); }
  static void SetRemoteCatalog(std::string catalogName) { RemoteCatalog = std::move(catalogName); }
  static void SetAppID(int appID) { AppID = appID; }
  static std::string ServerURL() { return RootURL + EntryPoint; }
  static std::string RemoteCatalogURL();
  static std::string ConnectServerName();
  static int BuildVersion();  // 1.2.3 gives 10203
  static void Reset();        // as at the start of the program
};
