// How each kind of asset is made from its file, or without one: every address has an answer.
#pragma once
#include "Engine/Data/Json.h"
#include "Engine/Engine.h"
#include "Engine/Sound/Sound.h"
#include "Libraries/Orrel/Utils/Exceptions.h"

struct TextAsset {  // a file as it is
  std::string bytes;
};

// Content that is made when it is asked for, in place of a file:
// `REGISTER MadeContent("Sound/Setting/", [](std::string address) { return …; });`
// An empty text means that there is none.
class MadeContent {
 public:
  MadeContent(const char* prefix, std::string (*make)(std::string address));
  static std::string Find(const std::string& address);
};

// A template that the program builds itself:
// `REGISTER MadeTemplate("ScreenTemplate/Home/Home.template", [](Ptr<SceneObject> root) { … });`
class MadeTemplate {
 public:
  using Build = void (*)(Engine::Ptr<Engine::SceneObject> root);  // an empty object, named after the address
  MadeTemplate(std::string address, Build build) { All()[std::move(address)] = build; }
  static std::map<std::string, Build>& All();
};

// Specialise it for a new kind of asset. `Read` makes it from the bytes of its file, `Make` when there is no
// file.
template <class T>
struct AssetType;

template <>
struct AssetType<TextAsset> {
  static Engine::Task<TextAsset> Read(std::string address, std::string file);
  static Engine::Task<TextAsset> Make(std::string address);
};
// Sprites. `SHEET.png[NAME]` is one of a sheet; each is a file of its own in its bundle.
template <>
struct AssetType<Engine::Picture> {
  static Engine::Task<Engine::Picture> Read(std::string address, std::string file);
  static Engine::Task<Engine::Picture> Make(std::string address);
};
template <>
struct AssetType<Engine::ClipRef> {
  static Engine::Task<Engine::ClipRef> Read(std::string address, std::string file);
  static Engine::Task<Engine::ClipRef> Make(std::string address);
  // What the game's tables know of a sound that is generated.
  static inline std::function<Engine::SoundHints(const std::string& address)> hints;
};
// Templates: subtrees that are never shown themselves, only their copies.
template <>
struct AssetType<Engine::Ptr<Engine::SceneObject>> {
  using Template = Engine::Ptr<Engine::SceneObject>;
  static Engine::Task<Template> Read(std::string address, std::string file);
  static Engine::Task<Template> Make(std::string address);
  static void Release(Template& asset) {
    if (asset) asset->Destroy();
  }
  // Builds the template of an address below World::Templates(), from a layout where there is one.
  static std::function<Template(const std::string& address, const std::string& layout)> build;
};
// Data assets: records with FIELDS, stored as JSON.
template <class T>
struct AssetType<std::shared_ptr<T>> {
  static Engine::Task<std::shared_ptr<T>> Read(std::string, std::string file) {
    auto asset = std::make_shared<T>();
    Engine::Fill(*asset, Engine::Json::Read(file));
    co_return asset;
  }
  static Engine::Task<std::shared_ptr<T>> Make(std::string address) {
    if constexpr (requires { T::Make(address); })
      co_return std::make_shared<T>(T::Make(address));
    else
      throw NotLoadedException("there is no " + address);
  }
};

// Spreads work that only the main thread can do over several frames.
Engine::Task<> ShareFrame();
