// The random identifier of this installation, in a file of its own.
#pragma once
#include <optional>
#include <string>

class AppDeviceUUID {
 public:
  static inline bool IsCreatedJustNow = false;
  static std::string LoadOrCreateUUID();
  static std::string CreateUUID();
  static void DeleteUUID();

  class IUUIDAdapter {
   public:
    virtual ~IUUIDAdapter() = default;
    virtual void Save(const std::string& uuid) = 0;
    virtual std::optional<std::string> Load() = 0;
    virtual void Delete() = 0;
  };
  class UUIDAdapterForAndroid : public IUUIDAdapter {  // a file
   public:
    void Save(const std::string& uuid) override;
    std::optional<std::string> Load() override;
    void Delete() override;
  };
  class UUIDAdapterForIOS : public IUUIDAdapter {  // the key store
   public:
    void Save(const std::string& uuid) override;
    std::optional<std::string> Load() override;
    void Delete() override;
  };
  static IUUIDAdapter& GetUUIDAdapter();
};
