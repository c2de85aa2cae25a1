/*
 * Sends the start and the finish of a battle through one shared coroutine, Send. The stage mode
 * must be set beforehand, since that is when the controller and operation are chosen. Send hands
 * the route, the posted map and the failure handler to Transport, then applies the reply to the
 * params and calls the caller back. A nil reply skips both of these steps.
 */
#include "Screens/Battle/Request/BattleRequest.h"

#include "Screens/Battle/Request/BattleFinishParams.h"
#include "Screens/Battle/Request/BattleStartParams.h"

using namespace Engine;

static Task<APIResult> SendByNetManager(std::string controller, std::string operation, Value::Map post,
                                        BattleRequest::OnError onError) {
  auto client = World::current->First<NetManager>();
  if (!client) throw std::runtime_error("there is no server client to send a battle's request");
  // Shared with the callback, so a late call would still write to living memory; if the callback
  // never runs, the reply stays nil.
  auto reply = std::make_shared<APIResult>();
  Action<APIResult> take(nullptr, [reply](const APIResult& result) { *reply = result; });
  co_await client->Load(std::move(controller), std::move(operation), std::move(post), take,
                        std::move(onError));
  co_return *reply;
}
BattleRequest::Sender BattleRequest::Transport = SendByNetManager;

// A mode without a row is stored all the same and reported as an error, while the route keeps its
// previous value, at first Battle/startBattle.
void BattleRequest::BaseRequestParams::StageMode(BattleConst::StageMode mode) {
  _stageMode = mode;
  for (auto& method : MethodMap())
    if (method.mode == mode) {
      _apiController = method.controller;
      _apiOp = method.operation;
      return;
    }
  auto* name = NamesOf(mode).Find(int64_t(mode));
  Errors::Report("指定されたStageMode = " + (name ? *name : std::to_string(int(mode))) +
                 " には通信APIが登録されていません");
}

// These two overloads let Send treat both kinds of params alike: the finish holds its request by
// value, the start by shared pointer.
static auto& Base(const BattleRequest::BaseRequestParams& request) { return request; }
static auto& Base(const std::shared_ptr<BattleStartParams::RequestParams>& request) { return Base(*request); }

// The pointer is taken by value, so the coroutine keeps the params alive across the wait even if
// the caller lets go of them.
template <class Params>
static Task<APIResult> Send(std::shared_ptr<Params> params, BattleRequest::OnResponse onResponse,
                            BattleRequest::OnError onError) {
  // Transport can be assigned from outside, so it may be empty.
  if (!BattleRequest::Transport)
    throw std::runtime_error("there is no server client to send a battle's request");
  const BattleRequest::BaseRequestParams& request = Base(params->Request);
  APIResult reply = co_await BattleRequest::Transport(request.ApiController(), request.ApiOp(),
                                                      params->ApplyRequest(), std::move(onError));
  if (reply.IsNil()) co_return reply;  // failed, and handled by whoever claimed the failure
  // Applied before the callback, which can therefore already read the filled Response.
  params->ApplyResponse(reply);
  if (onResponse) onResponse(reply);
  co_return reply;
}

Task<APIResult> BattleRequest::StartBattleAsync(std::shared_ptr<BattleStartParams> startParams,
                                                OnResponse onResponse, OnError onError) {
  return Send(std::move(startParams), std::move(onResponse), std::move(onError));
}
Task<APIResult> BattleRequest::FinishBattleAsync(std::shared_ptr<BattleFinishParams> finishParams,
                                                 OnResponse onResponse, OnError onError) {
  return Send(std::move(finishParams), std::move(onResponse), std::move(onError));
}
