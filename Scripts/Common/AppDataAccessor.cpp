#include "Scripts/Common/AppDataAccessor.h"

#include "Libraries/Orrel/Utils/Prefs.h"

static std::string KeyOf(Environment::ServerID server) {
  int id = int(server);
  if (id >= 2 && id <= 13) return "app_data_dev" + std::to_string(id);
  if (id == 101) return "app_data_rev1";
  if (id >= 201 && id <= 205) return "app_data_qa" + std::to_string(id - 200);
  return server == Environment::ServerID::STG ? "app_data_stg" : "app_data_dev1";
}
AppDataAccessor::AppDataAccessor(Environment::ServerID server) : _key(KeyOf(server)) {}
bool AppDataAccessor::LoadAppData() {
  if (!Prefs::HasKey(_key)) return false;
  AppData = std::make_unique<::AppData>(Prefs::Load<::AppData>(_key));
  OnLoad();
  return true;
}
void AppDataAccessor::NewAppData() {
  AppData = std::make_unique<::AppData>();
  AppData->Initialize();
  OnLoad();
}
void AppDataAccessor::SaveAppData() const {
  if (AppData) Prefs::Save(_key, *AppData);
}
void AppDataAccessor::DeleteAppData() {
  Prefs::DeleteKey(_key);
  AppData.reset();
}
