// What the per-kind loaders have in common: one address, one tracked load.
#pragma once
#include "Engine/Ui/Graphic.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

using SpriteCallback = std::function<void(Engine::Picture)>;

// A token that fires later releases the sprite. The callback is called before the task ends, and only with a
// sprite.
Engine::Task<Engine::Picture> LoadSprite(std::string address, Engine::Token token = {},
                                         SpriteCallback callback = {});
// For a picture that a view can do without: none when it cannot be loaded.
Engine::Task<Engine::Picture> TryLoadSprite(std::string address, Engine::Token token);

// Sprites that lists show over and over: loaded once for each key, until they are cleared.
template <class Key>
class SpriteCache {
 public:
  Engine::Task<Engine::Picture> Load(Key key, std::string address, Engine::Token token) const {
    return Load(_all, std::move(key), std::move(address), std::move(token));
  }
  void Dispose() {
    for (auto& [key, op] : std::exchange(*_all, {})) op.Dispose();
  }

 private:
  using All = std::map<Key, LoadAssetOperation<Engine::Picture>>;
  static Engine::Task<Engine::Picture> Load(std::shared_ptr<All> all, Key key, std::string address,
                                            Engine::Token token) {
    auto& kept = (*all)[key];
    // The catalog may have freed it meanwhile, and what failed is tried again.
    if (!kept.IsValid() || kept.Handle().Failure()) {
      kept.Dispose();
      kept = AssetCatalogManager::Inst()->LoadAsset<Engine::Picture>(address);
    }
    auto op = kept;  // the map may change
    if (!op.IsDone()) co_await op.AsTask(std::move(token), false);
    co_return op.GetAsset();
  }
  std::shared_ptr<All> _all = std::make_shared<All>();
};

// Puts a sprite into an image once it has arrived. Only the latest attach of an image may change it, and a
// sprite loaded for the image is released with the image's object.
class ImageAttach : public Engine::Component {
 public:
  // What is hidden until then: the image's colour, the component, or its whole object. With IF_NONE the last
  // sprite stays, and the component is hidden when no other comes.
  enum class Hide { NONE, COLOR, COMPONENT, OBJECT, IF_NONE };
  static void Load(Engine::Ptr<Engine::Image> image, Hide hide, std::string address) {
    LoadAsync(std::move(image), hide, std::move(address)).Forget();
  }
  static Engine::Task<> LoadAsync(Engine::Ptr<Engine::Image> image, Hide hide, std::string address);
  // The same with a load that somebody else looks after. No sprite leaves the image hidden.
  static Engine::Task<> Show(Engine::Ptr<Engine::Image> image, Hide hide,
                             std::function<Engine::Task<Engine::Picture>(Engine::Token)> load);
  static void Clear(Engine::Ptr<Engine::Image> image, Hide hide);  // hides it and ends what was under way

 private:
  static Engine::Token Begin(const Engine::Ptr<Engine::Image>& image, Hide hide);
  static void Set(Engine::Image& image, Hide hide, Engine::Picture sprite);
  Engine::CancelSource _latest;
};
