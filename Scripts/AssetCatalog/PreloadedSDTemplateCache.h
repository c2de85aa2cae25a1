// The templates of small figures and the settings of their events: loaded once at the title.
#pragma once
#include <typeindex>

#include "Screens/Unit/SDCharacter/SDEventSettings.h"

class PreloadedSDTemplateCache {
 public:
  static constexpr const char* SdModelSettingAddress = "Screen/CommonSkeleton/EventSetting.json";
  PreloadedSDTemplateCache() { _current = this; }
  ~PreloadedSDTemplateCache() {
    if (_current == this) _current = nullptr;
  }
  template <class T>
  Engine::Ptr<T> GetTemplate() const {  // none before the preload
    auto t = _templates.find(typeid(T));
    return t == _templates.end() ? Engine::Ptr<T>() : t->second.template As<T>();
  }
  template <class T>
  void SetTemplate(Engine::Ptr<T> t) {
    _templates.emplace(typeid(T), t);
  }
  void SetSettings(SDEventSettings settings) {
    settings.Init();
    _settings = std::move(settings);
  }
  void Clear() { _templates.clear(); }  // the settings stay until the next preload

  // A new figure below the parent. Without a preloaded template she is a bare object with the model.
  template <class T>
  static Engine::Ptr<T> New(Engine::Ptr<Engine::SceneObject> parent) {
    if (auto t = _current ? _current->GetTemplate<T>() : Engine::Ptr<T>())
      return t->object()->Clone(parent)->template Get<T>();
    return Engine::SceneObject::Create("SDModel", parent)->template Add<T>();
  }
  static const SDEventSettings& Settings() {
    static const SDEventSettings none;
    return _current ? _current->_settings : none;
  }

 private:
  static inline PreloadedSDTemplateCache* _current = nullptr;
  std::map<std::type_index, Engine::Ptr<Engine::Component>> _templates;
  SDEventSettings _settings;
};
