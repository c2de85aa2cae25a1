// The client of the game server. Requests wait in one queue and run one at a time; while a failed one waits
// for the player's decision, nothing else is sent.
#pragma once
#include <deque>

#include "Engine/Core/Scene.h"
#include "Scripts/Common/Network/APIResult.h"

enum class ResultCode;
class IAPIRequest;
class UserSharedPrefs;
class VuvirNativeSdkHandler;
namespace Engine {
class Picture;
}

class NetManager : public Engine::Component {
 public:
  enum class RequestStatus { IDLE, LOADING, DONE };
  enum class RequestType { Encrypt, MakeRequest };
  using Parameters = Engine::Value::Map;  // numbers, truth values and texts

  struct ResultInfo {
    ResultCode Code{};  // a success
    std::string Title, Body;
    int Dialog = 0;          // the buttons that the error window offers
    APIResult parsedResult;  // none when the client made up the code
  };

  // Looks at a failure first; true claims it: the request is dropped, and whoever claimed it tells the
  // player. It claims nothing once its owner is gone.
  class ErrorPredicate {
   public:
    ErrorPredicate() = default;
    template <class F>
      requires std::is_invocable_r_v<bool, F, const ResultInfo&>
    ErrorPredicate(F f) : _f(std::move(f)) {}
    template <class O, class F>
    ErrorPredicate(O* owner, F f)
        : _f([owner = Engine::Ptr<O>(owner), f](const ResultInfo& result) { return owner && f(result); }) {}
    bool operator()(const ResultInfo& result) const;

   private:
    std::function<bool(const ResultInfo&)> _f;
  };

  struct RequestInfo {
    bool WaitLoading = true;  // input is blocked while it runs
    RequestStatus Status = RequestStatus::IDLE;
    RequestType Type = RequestType::Encrypt;
    int ConnectID = 0;
    std::string Controller, Op;
    Parameters Post;
    Engine::Action<APIResult> Callback;
    ErrorPredicate OnError;
    Engine::Map<std::string, std::string> BinaryData;
    int64_t PrefsChanges = 0;        // the shared preferences that travel with it
    std::optional<APIResult> Reply;  // of a success
    Engine::Completion<> Ended{nullptr};
  };
  using Request = std::shared_ptr<RequestInfo>;

  // A queued request. It can be awaited: the wait ends when the request has left the queue, whatever came of
  // it; only the callback means success.
  class RequestOperation {
   public:
    explicit RequestOperation(Request request) : _request(std::move(request)) {}
    int ConnectID() const { return _request->ConnectID; }
    bool keepWaiting() const { return _request->Status != RequestStatus::DONE; }
    Engine::Task<> ToTask(Engine::Token token = {}) const;
    auto operator co_await() const { return _request->Ended.operator co_await(); }
    const std::optional<APIResult>& Reply() const { return _request->Reply; }
    // Adds a file to the form. Only before the request is sent: in the frame in which it was queued.
    void AddBinaryData(std::string fieldName, std::string bytes) const {
      _request->BinaryData.Set(std::move(fieldName), std::move(bytes));
    }

   private:
    Request _request;
  };

  RequestOperation Load(std::string controller, std::string op, Parameters post = {},
                        Engine::Action<APIResult> callback = {}, ErrorPredicate onError = {});
  RequestOperation Load(RequestInfo request);  // with all that a request can carry
  // Goes through the distribution platform, with nothing added to the parameters.
  RequestOperation PostMakeRequest(std::string controller, std::string op, Parameters post = {},
                                   Engine::Action<APIResult> callback = {}, ErrorPredicate onError = {});
  // The reply of a success. A request that is dropped ends its caller as cancelled; a fired token ends the
  // wait only.
  Engine::Task<APIResult> LoadAsync(std::string controllerName, std::string operationName,
                                    Parameters postData = {}, Engine::Token cancellation = {},
                                    ErrorPredicate OnError = {});
  Engine::Task<APIResult> LoadAsync(RequestInfo request, Engine::Token cancellation);
  // Queues one request for every listener that subscribes.
  struct ReplyStream {
    std::function<void(Engine::Action<APIResult>)> Subscribe;
  };
  ReplyStream LoadAsObservable(std::string c, std::string f, Parameters post = {},
                               ErrorPredicate OnError = {});
  // Outside the queue; the reply is ignored, and a failure too.
  Engine::Task<> LoadSendOnly(std::string controller, std::string op, Parameters post = {});

  void SetDefaultErrorHandler(Engine::Action<ResultInfo, Request> handler) {
    _onDefaultHandleError = std::move(handler);
  }
  // Ends the open failure: the request is sent again, or dropped.
  void RecoverFromError(bool isRetry);
  static void SetResultUnknownMessage(ResultCode resultCode, ResultInfo& result);

  void Reset();     // drops everything and forgets the session: the title starts over
  void Shutdown();  // nothing is ever sent again: the account was deleted
  bool IsLoading() const { return _loading || !_requestQueue.empty() || _errorHandling; }
  bool IsNetworkConnecting() const { return !_requestQueue.empty(); }
  bool IsBarring() const;  // the player waits for one of the requests, too

  // Pictures of the dorm server and of the content server; a picture that cannot be had is logged.
  Engine::Task<> LoadTexture(std::string imageName, Engine::Action<Engine::Picture> onLoaded);
  Engine::Task<> LoadImageTexture(std::string imageName, Engine::Action<Engine::Picture> onLoaded,
                                  Engine::Action<> reject);
  static std::string GetImageHashName(const std::string& imageName);  // how the content server names movies

  Engine::Event<Request> OnQueued, OnStartLoading, OnFinishLoading;
  bool UseEncrypt = true;
  float TimeoutSeconds = 10;
  std::string SessUniqID, CryptKey, CryptIV;
  static inline std::string ResHashKey;  // from the login

  // Set by the hub.
  UserSharedPrefs* SharedPrefs = nullptr;
  Engine::Ptr<VuvirNativeSdkHandler> SdkHandler;
  Engine::Action<APIResult> EveryUpdateOnApiSuccess;  // sees every successful reply before its callback

 protected:
  void OnCreate() override { ResetCryptKey(); }
  void OnUpdate() override;
  void OnDestroy() override { _run.Cancel(); }

 private:
  using Pairs = std::vector<std::pair<std::string, std::string>>;
  RequestOperation Queue(Request request);
  void SetPostData(RequestInfo& request, bool addPrefsData) const;
  Engine::Task<> Execute(Request request);
  Engine::Task<bool> WaitForNetwork(Engine::Token token);
  void HandleError(Request request);
  void DoneRequestQueue();
  void ResetCryptKey();
  std::unique_ptr<IAPIRequest> CreateRequest(const RequestInfo& request) const;
  std::unique_ptr<IAPIRequest> CreateEncryptRequest(std::string url, const RequestInfo& request) const;
  std::unique_ptr<IAPIRequest> CreatePlainRequest(std::string url, const RequestInfo& request) const;
  std::unique_ptr<IAPIRequest> CreatePluginMakeRequest(std::string url, const RequestInfo& request) const;
  APIResult ParseEncryptResponse(const IAPIRequest& response) const;
  APIResult ParsePlainResponse(const IAPIRequest& response) const;
  static Pairs TextParameters(const RequestInfo& request);
  Engine::Task<> Download(std::string url, std::string failure, Engine::Action<Engine::Picture> onLoaded,
                          Engine::Action<> reject);

  std::deque<Request> _requestQueue;  // the first one is running
  ResultInfo _lastResultInfo;
  Engine::Action<ResultInfo, Request> _onDefaultHandleError;
  Engine::CancelSource _run;  // ends the running exchange
  int _connectIDGenerator = 0;
  bool _loading = false, _errorHandling = false, _shutdown = false;
};
