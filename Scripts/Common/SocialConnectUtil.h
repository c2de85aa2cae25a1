// The ways out of the game: its pages on the web, by the addresses of the settings, and the platform's update
// menu.
#pragma once
#include <functional>
#include <string>

struct SocialConnectUtil {
  struct URL {
    static std::string OFFICIAL_SITE();
    static std::string HELP();
    static std::string DISCORD_URL();
    static std::string OFFICIAL_SNS();
  };
  struct AppUpdate {
    static inline std::string STORE_URL;
    static void StoreUpdateURL(std::string url) { STORE_URL = std::move(url); }
  };
  static void OpenOfficialSite();
  static void OpenOfficialSNS(bool fromSystemWindow = false);
  static void OpenDiscord();
  static void OpenInquiry();
  // Asks above everything else, and tells when the question has gone.
  static void OpenInquiryFromSystemWindow(std::function<void()> onDone);
  static void OpenExternalSite(std::string url);
  static void OpenAppUpdateURL();
  static std::string GenerateInquiryUriForNative();  // a mail to the support, with what it needs to know
};
