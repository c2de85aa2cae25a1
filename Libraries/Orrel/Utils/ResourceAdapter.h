// Loads one thing from where it is kept: in the program, on the web, among the movies, or in the asset
// catalog. Whoever asks polls the request until it is done.
#pragma once
#include "Engine/Device/Web.h"
#include "Engine/Video/VideoPlayer.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

// Starts a load by the chosen method and hands back a request with one interface for all sources.
// LoadAsync picks the method, Start builds the matching request, and its constructor begins the
// load, except for a movie, which begins when it is given a player. The caller polls IsDone(),
// takes the result with GetData() and returns it with Dispose(). The default method is shared by
// all callers.
class ResourceAdapter {
 public:
  ENUM_IN_CLASS(Method, DEFAULT, RESOURCES, WEB, VIDEO_PLAYER, ASSET_CATALOG)
  static constexpr int ASSET_CATALOG_CACHE_LEVEL = 100;

  class BaseResourceRequest {
   public:
    virtual ~BaseResourceRequest() = default;
    virtual bool IsDone() = 0;
    // For sources that cannot measure their progress: 0 until done, then 1.
    virtual float Progress() { return IsDone(); }
    virtual bool IsEmpty() const { return false; }
    std::string_view Type() const { return _type; }  // the name of the type that was asked for
    virtual void Dispose() = 0;                      // gives back what was loaded
    // Ask for the same type as in LoadAsync. The data is fetched anew on each call, which for a
    // web request means decoding the body again, so keep the result.
    template <class T>
    T GetData() {  // none before it is done, after a failure, and for another type
      auto data = Data();
      return data.Is<T>() ? data.As<T>() : T();
    }

   protected:
    virtual Engine::Value Data() = 0;

   private:
    friend ResourceAdapter;
    // Set by LoadAsync after construction, so it is still empty in the constructors of the
    // requests. It views the type's name and does not own it.
    std::string_view _type;
  };
  using Request = std::shared_ptr<BaseResourceRequest>;

  // Gives no data: the movie plays from the player. One that is not ready after three seconds is given up;
  // the player tells whether it is prepared.
  class ResourceRequestFromVideoPlayer final : public BaseResourceRequest {
   public:
    static constexpr float TIMEOUT_SECONDS = 3;
    static inline std::string MovieDataURL;  // the folder of all movies, ending in "/"
    explicit ResourceRequestFromVideoPlayer(std::string url) : _url(std::move(url)) {}
    // Starts the movie and the time limit; the address is MovieDataURL, the url and ".mp4", so the
    // folder must be set before.
    void SetVideoPlayer(Engine::Ptr<Engine::VideoPlayer> videoPlayer);
    bool IsDone() override;
    void Dispose() override { _videoPlayer = nullptr; }

   protected:
    Engine::Value Data() override { return {}; }

   private:
    std::string _url;
    Engine::Ptr<Engine::VideoPlayer> _videoPlayer;
    // Shared with the player's failure handler, which can outlive this request. Empty means that
    // no failure was reported.
    std::shared_ptr<std::string> _receivedError = std::make_shared<std::string>();
    double _prepareTime = 0;
  };

  static void SetDefaultMethod(Method method) { _defaultMethod = method; }
  template <class T>
  static Request LoadAsync(const std::string& url, Method method = Method::DEFAULT) {
    // DEFAULT is replaced here and has no case in Start, so making DEFAULT itself the default
    // method leads to the exception there.
    auto request = Start<T>(url, method == Method::DEFAULT ? _defaultMethod : method);
    request->_type = Engine::TypeName<T>();
    return request;
  }

 private:
  template <class T>
  static Request Start(const std::string& url, Method method) {
    switch (method) {
      case Method::RESOURCES:
        return std::make_shared<FromResources<T>>(url);
      case Method::WEB:
        return std::make_shared<FromWeb<T>>(url);
      case Method::VIDEO_PLAYER:
        // T is not used for a movie: the request is the same for each type and its GetData() gives
        // an empty one.
        return std::make_shared<ResourceRequestFromVideoPlayer>(url);
      case Method::ASSET_CATALOG:
        return std::make_shared<FromAssetCatalog<T>>(url);
      default:
        throw UnsupportedOperationException("指定されたメソッドは実装されていません。：" +
                                            Engine::Value(method).ToText());
    }
  }

  template <class T>
  struct FromAssetCatalog final : BaseResourceRequest {
    LoadAssetOperation<T> operation;
    explicit FromAssetCatalog(const std::string& url)
        : operation(AssetCatalogManager::Inst()->LoadAsset<T>(url, ASSET_CATALOG_CACHE_LEVEL)) {}
    bool IsDone() override { return operation.IsDone(); }
    // An operation that is no longer valid counts as complete, so that a progress bar does not
    // hang.
    float Progress() override { return operation.IsValid() ? operation.Handle().PercentComplete() : 1; }
    void Dispose() override { operation.Dispose(); }
    Engine::Value Data() override { return Engine::Value::Of(operation.GetAsset()); }
  };
  template <class T>
  struct FromResources final : BaseResourceRequest {
    // Must stand before load: members are initialised in this order, and the task gets its copy of
    // this pointer at once.
    std::shared_ptr<std::optional<T>> asset = std::make_shared<std::optional<T>>();
    Engine::Task<> load;
    explicit FromResources(std::string url) : load(Load(std::move(url), asset)) {}
    // Static and with parameters by value, so the coroutine's frame owns the address and the
    // target and does not depend on the request's members while it waits.
    static Engine::Task<> Load(std::string url, std::shared_ptr<std::optional<T>> to) {
      *to = co_await AssetType<T>::Make(std::move(url));
    }
    bool IsDone() override { return load.done(); }
    void Dispose() override { asset->reset(); }
    // Stays empty until the task has stored the asset, and is empty again after Dispose().
    Engine::Value Data() override { return *asset ? Engine::Value::Of(**asset) : Engine::Value(); }
  };
  template <class T>
  struct FromWeb final : BaseResourceRequest {
    Engine::WebCall call;
    explicit FromWeb(std::string url) : call(Engine::WebRequest{.url = std::move(url)}) {}
    // A disposed call is empty and counts as done, so a loop that still polls it comes to an end.
    bool IsDone() override { return !call || call.done(); }
    float Progress() override { return call ? call.progress() : 1; }
    void Dispose() override { call = {}; }
    // An unsupported type is noticed only here, after a successful answer, and not when the load
    // starts.
    Engine::Value Data() override {
      // An error page has a body too; without the check of the status a 404 would be decoded as if
      // it were the asset.
      if (!call || !call.done() || call.failed() || call.status() >= 400) return {};
      if constexpr (std::is_same_v<T, Engine::Picture>)
        return Engine::Value::Of(Engine::Pictures::FromBytes(call.body()));
      else if constexpr (std::is_same_v<T, TextAsset>)
        return Engine::Value::Of(TextAsset{call.body()});
      else if constexpr (std::is_same_v<T, std::string>)  // text or bytes
        return Engine::Value::Of(call.body());
      else if constexpr (std::is_same_v<T, Engine::ClipRef>)
        return Engine::Value::Of(Engine::DecodeSound(call.body(), "download"));
      else
        throw UnsupportedTypeException("この型はWebから読み込めません：" +
                                       std::string(Engine::TypeName<T>()));
    }
  };
  static inline Method _defaultMethod = Method::RESOURCES;
};
