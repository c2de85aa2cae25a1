// Templates that lists copy by the dozen. They are loaded once in a title pass.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

class SDEventSettings;

class PreloadedTemplates {
 public:
  // The template's component of this type, to be copied with its object; none when it was not loaded.
  template <class T>
  Engine::Ptr<T> GetTemplate() const {
    auto it = _templates->find(Engine::TypeName<T>());
    return it == _templates->end() || !it->second ? nullptr : it->second->template Get<T>();
  }
  // Keeps the template under the class that its address names. Loads nothing twice.
  Engine::Task<> MakeLoadTemplateTask(std::string address, Engine::Token token = {}) const {
    return Load(_templates, std::move(address), std::move(token));
  }
  void Clear() { _templates->clear(); }

 protected:
  using Map = std::map<std::string, Engine::Ptr<Engine::SceneObject>, std::less<>>;
  static Engine::Task<> Load(std::shared_ptr<Map> templates, std::string address, Engine::Token token);
  std::shared_ptr<Map> _templates = std::make_shared<Map>();
};

class PreloadedIconCache : public PreloadedTemplates {
 public:
  Engine::Task<> Preload(Engine::Token token = {}) const;
};

class PreloadedSDTemplateCache : public PreloadedTemplates {
 public:
  static constexpr const char* SdModelSettingAddress = "Screen/CommonSkeleton/EventSetting.json";
  Engine::Task<> Preload(Engine::Token token = {});
  // The events of small figures; they outlive `Clear`. Who defines the record says how it is read.
  const std::shared_ptr<::SDEventSettings>& SDEventSettings() const { return *_settings; }
  static inline std::function<std::shared_ptr<::SDEventSettings>(const std::string& json)> readSettings;
  Engine::Task<> LoadSDEventSettingData(std::string address, Engine::Token token = {}) const;

 private:
  std::shared_ptr<std::shared_ptr<::SDEventSettings>> _settings =
      std::make_shared<std::shared_ptr<::SDEventSettings>>();
};
