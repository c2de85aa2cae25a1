// Loads and stores the settings of this device, one record for each server environment.
#pragma once
#include "Engine/Core/Event.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Environment.h"

class AppDataAccessor {
 public:
  explicit AppDataAccessor(Environment::ServerID server = Environment::ConnectServer);
  const std::string& AppDataKey() const { return _key; }
  std::unique_ptr<::AppData> AppData;  // none before it is loaded or created
  Engine::Event<> OnLoad;              // ... and then this

  bool IsEmpty() const { return !AppData; }
  bool LoadAppData();  // false when nothing is stored; what cannot be read is an error
  void NewAppData();   // not stored yet
  void SaveAppData() const;
  void DeleteAppData();

 private:
  std::string _key;
};
