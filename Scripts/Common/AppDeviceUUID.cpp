#include "Scripts/Common/AppDeviceUUID.h"

#include <sys/random.h>

#include <array>
#include <stdexcept>

#include "Engine/Device/Files.h"
#include "Engine/Device/OwnFiles.h"
#include "Scripts/Utils/KeyChainForIOS.h"

using namespace Engine;

static std::string Path() { return DataFolder() + "client.uuid"; }
void AppDeviceUUID::UUIDAdapterForAndroid::Save(const std::string& uuid) { WriteFile(Path(), uuid); }
std::optional<std::string> AppDeviceUUID::UUIDAdapterForAndroid::Load() { return ReadOwnFile(Path()); }
void AppDeviceUUID::UUIDAdapterForAndroid::Delete() { RemoveFile(Path()); }

void AppDeviceUUID::UUIDAdapterForIOS::Save(const std::string& uuid) { KeyChainForIOS::SetUUID(uuid); }
std::optional<std::string> AppDeviceUUID::UUIDAdapterForIOS::Load() { return KeyChainForIOS::GetUUID(); }
void AppDeviceUUID::UUIDAdapterForIOS::Delete() { KeyChainForIOS::DeleteUUID(); }

AppDeviceUUID::IUUIDAdapter& AppDeviceUUID::GetUUIDAdapter() {
  static UUIDAdapterForAndroid adapter;
  return adapter;
}
std::string AppDeviceUUID::LoadOrCreateUUID() {
  IsCreatedJustNow = false;
  if (auto stored = GetUUIDAdapter().Load(); stored && !stored->empty()) return *stored;
  auto uuid = CreateUUID();
  GetUUIDAdapter().Save(uuid);
  return uuid;
}
// It is what the server accepts for deleting the account, so nobody may be able to guess it.
std::string AppDeviceUUID::CreateUUID() {
  std::array<uint8_t, 16> bytes;
  if (getrandom(bytes.data(), bytes.size(), 0) != ssize_t(bytes.size()))
    throw std::runtime_error("no random numbers from the system");
  std::string uuid;
  for (size_t i = 0; i < bytes.size(); ++i) {
    if (i == 4 || i == 6 || i == 8 || i == 10) uuid += '-';
    uuid += "0123456789abcdef"[bytes[i] >> 4];
    uuid += "0123456789abcdef"[bytes[i] & 15];
  }
  IsCreatedJustNow = true;
  return uuid;
}
void AppDeviceUUID::DeleteUUID() { GetUUIDAdapter().Delete(); }
