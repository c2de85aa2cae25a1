// Templates that lists copy by the dozen. They are loaded once in a title pass.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/AssetCatalog/SDEventSettings.h"

class PreloadedTemplates {
 public:
  // The template's component of this type, to be copied with its object; none when it was not loaded.
  template <class T>
  Engine::Ptr<T> GetTemplate() const {
    auto it = _templates->find(Engine::TypeName<T>());
    return it == _templates->end() || !it->second ? nullptr : it->second->template Get<T>();
  }
  Engine::Ptr<Engine::SceneObject> GetTemplate(std::string_view className) const {
    auto it = _templates->find(className);
    return it == _templates->end() ? nullptr : it->second;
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

// Small figures ask for it without knowing who holds it.
class PreloadedSDTemplateCache : public PreloadedTemplates {
 public:
  static constexpr const char* SdModelSettingAddress = "Screen/CommonSkeleton/EventSetting.json";
  PreloadedSDTemplateCache() { _current = this; }
  ~PreloadedSDTemplateCache() {
    if (_current == this) _current = nullptr;
  }
  Engine::Task<> Preload(Engine::Token token = {});
  Engine::Task<> LoadSDEventSettingData(std::string address, Engine::Token token = {}) const;
  void SetSettings(SDEventSettings settings) const {
    settings.Init();
    *_settings = std::move(settings);
  }

  // A new figure below the parent. Without a preloaded template she is a bare object with the model.
  template <class T>
  static Engine::Ptr<T> New(Engine::Ptr<Engine::SceneObject> parent) {
    if (auto t = _current ? _current->GetTemplate<T>() : Engine::Ptr<T>())
      return t->object()->Clone(parent)->template Get<T>();
    return Engine::SceneObject::Create("SDModel", parent)->template Add<T>();
  }
  static const SDEventSettings& Settings() {  // they outlive `Clear`
    static const SDEventSettings none;
    return _current ? *_current->_settings : none;
  }

 private:
  static inline PreloadedSDTemplateCache* _current = nullptr;
  std::shared_ptr<SDEventSettings> _settings = std::make_shared<SDEventSettings>();
};
