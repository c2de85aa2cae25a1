/*
 * Keeps requests in a queue and runs the front one. Queue appends and wakes the component,
 * OnUpdate starts the front request, and Execute sends it, parses the reply and either delivers it
 * or opens a failure. An open failure holds the queue through _errorHandling until
 * RecoverFromError removes the request or leaves it in front for another try. Reset cancels _run
 * and empties the queue, so code that goes on after a wait or a callback must check the run token
 * it took at its start before it touches shared state.
 */
#include "Scripts/Common/Network/NetManager.h"

#include "Engine/Device/Device.h"
#include "Libraries/Orrel/Utils/EditorMonitors.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/Network/IAPIRequest.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"

using namespace Engine;

namespace {
// Both in seconds: an offline client looks about 50 times, every 0.2 s for 10 s, before the
// request counts as timed out.
constexpr double OFFLINE_WAIT = 10, OFFLINE_STEP = 0.2;

// An error of the client's own says where it happened, never what was sent or received: both hold secrets.
void LogFailure(const char* what, const NetManager::RequestInfo& request, const std::string& why) {
  Log::Write(LogType::ERROR, Format("{0}\n{1}/{2}: {3}", what, request.Controller, request.Op, why));
}
}  // namespace

bool NetManager::ErrorPredicate::operator()(const ResultInfo& result) const {
  if (!_f) return false;
  // A predicate that throws counts as not claiming, so the failure still reaches the default
  // handler and the queue is not left hanging.
  try {
    return _f(result);
  } catch (const std::exception&) {
    Errors::Report(std::current_exception());
    return false;
  }
}

Task<> NetManager::RequestOperation::ToTask(Token token) const {
  return AsTask(_request->Ended.With(std::move(token)));
}

// ---------------------------------------------------------------- the queue
NetManager::RequestOperation NetManager::Load(std::string controller, std::string op, Parameters post,
                                              Action<APIResult> callback, ErrorPredicate onError) {
  return Load({.Controller = std::move(controller),
               .Op = std::move(op),
               .Post = std::move(post),
               .Callback = std::move(callback),
               .OnError = std::move(onError)});
}
NetManager::RequestOperation NetManager::Load(RequestInfo info) {
  auto request = std::make_shared<RequestInfo>(std::move(info));
  // Stamped once, when the request is queued. A retry therefore repeats the same parameters, even
  // if LoginToken or the session has changed in between.
  SetPostData(*request, true);
  return Queue(std::move(request));
}
NetManager::RequestOperation NetManager::PostMakeRequest(std::string controller, std::string op,
                                                         Parameters post, Action<APIResult> callback,
                                                         ErrorPredicate onError) {
  return Queue(std::make_shared<RequestInfo>(RequestInfo{.Type = RequestType::MakeRequest,
                                                         .Controller = std::move(controller),
                                                         .Op = std::move(op),
                                                         .Post = std::move(post),
                                                         .Callback = std::move(callback),
                                                         .OnError = std::move(onError)}));
}
NetManager::RequestOperation NetManager::Queue(Request request) {
  TextParameters(*request);  // misuse is the caller's error, not a failure of the network
  request->ConnectID = ++_connectIDGenerator;
  _requestQueue.push_back(request);
  // OnUpdate switches the component off when the queue is empty; without this a new request would
  // just lie there.
  SetEnabled(true);
  if (!_errorHandling) OnQueued(request);  // else the player is busy with the error window
  return RequestOperation(std::move(request));
}
Task<APIResult> NetManager::LoadAsync(std::string controllerName, std::string operationName,
                                      Parameters postData, Token cancellation, ErrorPredicate OnError) {
  return LoadAsync({.Controller = std::move(controllerName),
                    .Op = std::move(operationName),
                    .Post = std::move(postData),
                    .OnError = std::move(OnError)},
                   std::move(cancellation));
}
Task<APIResult> NetManager::LoadAsync(RequestInfo request, Token cancellation) {
  CancelSource end(cancellation, token());
  const auto operation = Load(std::move(request));
  co_await operation.ToTask(end.token());
  // Ended is set for dropped requests and by Reset as well; Reply is filled for a success alone,
  // which is what tells them apart.
  if (!operation.Reply()) throw Cancelled();
  co_return *operation.Reply();
}
NetManager::ReplyStream NetManager::LoadAsObservable(std::string c, std::string f, Parameters post,
                                                     ErrorPredicate OnError) {
  return {[self = Ptr<NetManager>(this), c, f, post, OnError](Action<APIResult> listener) {
    self->Load(c, f, post, std::move(listener), OnError);
  }};
}
Task<> NetManager::LoadSendOnly(std::string controller, std::string op, Parameters post) {
  RequestInfo info{.Status = RequestStatus::LOADING, .ConnectID = 999999999};
  info.Controller = std::move(controller);
  info.Op = std::move(op);
  info.Post = std::move(post);
  // False leaves the preferences out: nobody reads this reply, so their arrival could not be
  // confirmed.
  SetPostData(info, false);
  auto request = CreateRequest(info);
  request->TimeoutSeconds = TimeoutSeconds;
  // Waits on the component's token, not on _run, so Reset does not end it.
  co_await request->Send(token());
}

void NetManager::OnUpdate() {
  if (_loading || _errorHandling || _shutdown) return;
  if (_requestQueue.empty()) return SetEnabled(false);
  _loading = true;
  Request head = _requestQueue.front();
  OnStartLoading(head);
  // A listener of OnStartLoading may have called Reset and even queued a new request. Then the
  // head is no longer in front or _loading is off, and executing it would disturb the new run.
  if (!_requestQueue.empty() && _requestQueue.front() == head && _loading) Execute(head).Forget();
}
// Who waits for it goes on at once: between two requests of one flow the player has no moment to touch
// anything.
void NetManager::DoneRequestQueue() {
  Request done = _requestQueue.front();
  // Pops and clears _loading before telling anyone, so a listener or a resumed caller may queue
  // the next request at once. The queue must not be empty here.
  _requestQueue.pop_front();
  _loading = false;
  done->Status = RequestStatus::DONE;
  OnFinishLoading(done);
  done->Ended.Set();
}
bool NetManager::IsBarring() const {
  return std::ranges::any_of(_requestQueue, [](auto& request) { return request->WaitLoading; });
}

// ---------------------------------------------------------------- one exchange
Task<> NetManager::Execute(Request info) {
  // Taken before the first wait: Reset replaces _run, and a token fetched later would belong to
  // the new run.
  Token run = _run.token();
  auto failure = ResultCode::COMMUNICATION_ERROR;
  std::optional<APIResult> reply;
  try {
    info->Status = RequestStatus::LOADING;
    WebApiMonitor::SetRequest(*info);
    auto request = CreateRequest(*info);
    request->TimeoutSeconds = TimeoutSeconds;
    bool reachable = co_await WaitForNetwork(run);
    if (reachable) co_await request->Send(run);
    // A network that stays away is reported like a server that does not answer: both give
    // TIME_OUT, other faults keep COMMUNICATION_ERROR.
    if (!reachable || request->IsTimeout())
      failure = ResultCode::TIME_OUT;
    else if (request->IsError())
      LogFailure("Request error.", *info, request->Error());
    else
      try {
        reply = UseEncrypt ? ParseEncryptResponse(*request) : ParsePlainResponse(*request);
      } catch (const std::exception& e) {
        LogFailure(UseEncrypt ? "Encrypt Response parse error." : "Response JSON parse error.", *info,
                   Format("{0} ({1} bytes)", e.what(), request->Data().size()));
      }
  } catch (const std::exception& e) {
    LogFailure("Request error.", *info, e.what());
  }
  if (run.cancelled()) co_return;

  if (reply) {
    WebApiMonitor::SetResponse(info->ConnectID, *reply);
    // A missing or unreadable result_code counts as 1, a failure, so a reply such as {"a":1} is
    // not taken for a success.
    _lastResultInfo = {ResultCode((*reply)["result_code"].Or(1)), (*reply)["result_title"].Or(""),
                       (*reply)["result_body"].Or(""), (*reply)["result_dialog"].Or(0), *reply};
    // Also a failed request has delivered the preferences that came with it.
    if ((*reply)["prefs_saved"].Or(0) && SharedPrefs) SharedPrefs->ClearSentData(info->PrefsChanges);
  } else
    SetResultUnknownMessage(failure, _lastResultInfo);
  if (_lastResultInfo.Code != ResultCode::SUCCESS) {
    // RecoverFromError does nothing without this flag, so it has to be up before the predicate is
    // asked.
    _errorHandling = true;
    HandleError(info);
    co_return;
  }

  // Errors in these two are logged where they happen: the queue goes on.
  EveryUpdateOnApiSuccess(*reply);
  if (reply->ContainsKey("sid")) SessUniqID = (*reply)["sid"].Or("");
  // Stored before DoneRequestQueue sets Ended, because LoadAsync reads it as soon as it resumes.
  info->Reply = reply;
  info->Callback(*reply);
  if (run.cancelled()) co_return;  // one of them went back to the title
  DoneRequestQueue();
}
Task<bool> NetManager::WaitForNetwork(Token token) {
  // Measured in real time, so that a paused game still runs into the time-out.
  double deadline = World::current->now[int(Clock::REAL)] + OFFLINE_WAIT;
  while (!Device::Online(Environment::RootURL)) {
    if (World::current->now[int(Clock::REAL)] >= deadline) co_return false;
    co_await Seconds(OFFLINE_STEP, Clock::REAL, token);
  }
  co_return true;
}

// ---------------------------------------------------------------- failures
void NetManager::SetResultUnknownMessage(ResultCode resultCode, ResultInfo& result) {
  result = {resultCode, "エラー", "通信エラーが発生しました\nタイトルに戻ります", 4, {}};
}
void NetManager::HandleError(Request request) {
  Token run = _run.token();
  bool claimed = request->OnError(_lastResultInfo);
  if (run.cancelled()) return;
  // Without a default handler an unclaimed failure is dropped like a claimed one, so the queue
  // does not stall.
  if (!claimed && _onDefaultHandleError)
    _onDefaultHandleError(_lastResultInfo, request);
  else
    RecoverFromError(false);  // does nothing when the predicate has decided to try again
}
void NetManager::RecoverFromError(bool isRetry) {
  if (!_errorHandling) return;
  // On a retry the request is still in front, so clearing both flags is enough for the next
  // OnUpdate to send it again.
  _errorHandling = _loading = false;
  if (!isRetry) DoneRequestQueue();
}
void NetManager::Reset() {
  _run.Cancel();
  _run = CancelSource();
  SessUniqID.clear();
  _loading = _errorHandling = false;
  // The queue is swapped out first: a caller resumed by Ended may queue again without disturbing
  // this loop. Finding no Reply, LoadAsync ends as cancelled.
  for (auto& request : std::exchange(_requestQueue, {})) {
    request->Status = RequestStatus::DONE;
    request->Ended.Set();
  }
}
void NetManager::Shutdown() {
  // A request queued later stays in the queue: OnUpdate returns before it starts anything.
  _shutdown = true;
  Reset();
}
