/*
 * Checks NetManager and the classes around it, mostly without a real connection. The Network
 * fixture builds a world with one NetManager and puts its own function in place of the transport:
 * it deciphers each request into sent and answers with what the test has put into answer. Tests
 * queue requests, step the world some frames and compare the text in events, which shows the order
 * of starts, callbacks, failures and finishes. One test logs in to the sample server instead; the
 * last two need no network at all.
 */
#include "Engine/Data/Cipher.h"
#include "Engine/Data/Json.h"
#include "Engine/Data/Written.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Engine/StepUntil.h"
#include "Libraries/Orrel/Network/Scripts/EncryptUtil.h"
#include "Sample/Server/GameServer.h"
#include "Sample/Server/WrittenText.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/Network/APIWebGLMakeRequest.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Payment/VuvirNativeSdkHandler.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Vuvir/DedizUzurodUVAVovovad.h"
#include "Scripts/Vuvir/VuvirUserText.h"

using namespace Engine;

namespace {
struct Network : testing::Test {
  World world;
  UserSharedPrefs prefs;
  Ptr<NetManager> net;
  std::vector<Value::Map> sent;                        // the requests, deciphered
  std::function<WebAnswer(const Value::Map&)> answer;  // none: no answer ever comes
  std::string events, log;

  Network() {
    Settings::Clear();
    // The keys must be loaded before NetManager is added, which reads them in OnCreate.
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    Environment::Reset();
    Environment::LoginToken = "t0ken";
    net = SceneObject::Create("Common")->Add<NetManager>();
    net->SharedPrefs = &prefs;
    // Makes no decision: after an unclaimed failure the queue stays blocked until the test calls
    // RecoverFromError.
    net->SetDefaultErrorHandler(
        {nullptr, [this](const NetManager::ResultInfo& result, const NetManager::Request&) {
           events += "error" + std::to_string(int(result.Code)) + " ";
         }});
    net->OnStartLoading.Add(nullptr,
                            [this](const NetManager::Request& r) { events += "start" + r->Op + " "; });
    net->OnFinishLoading.Add(nullptr,
                             [this](const NetManager::Request& r) { events += "finish" + r->Op + " "; });
    WebCall::scripted = [this](const WebRequest& request) -> std::optional<WebAnswer> {
      sent.push_back(Open(request.form.at(0).second));
      // No value means that the call stays open, which lets a test look at a request that hangs.
      if (!answer) return {};
      return answer(sent.back());
    };
    answer = [](auto&) { return Reply({{"result_code", 0}}); };
    Log::written = [this](LogType, const std::string& text) { log += text + "\n"; };
  }
  // The hooks are static and capture this; left in place they would point into a dead fixture
  // during the next test.
  ~Network() {
    Log::written = nullptr;
    WebCall::scripted = nullptr;
    Device::Reset();
    Environment::LoginToken = "";
    Settings::Clear();
  }
  static std::string Key(const char* name) { return FromBase64(Settings::Text(name)); }
  static Value::Map Open(const std::string& sealed) {
    return MessagePack::Read(DecryptAes(Key("CRYPT_KEY"), Key("CRYPT_IV"), FromBase64(sealed))).AsMap();
  }
  // Takes ready bytes, not a map, so that a test can seal damaged content.
  static std::string Seal(const std::string& bytes) {
    return MessagePack::Write(
        Value::Map{{"p", ToBase64(EncryptAes(Key("CRYPT_KEY"), Key("CRYPT_IV"), bytes))}});
  }
  static WebAnswer Reply(Value::Map map) { return {.body = Seal(MessagePack::Write(std::move(map)))}; }
  void Frames(int n, float step = 1 / 60.f) {
    while (n--) world.Step(step);
  }
  Action<APIResult> Note(std::string what) {
    return {nullptr, [this, what](const APIResult&) { events += what + " "; }};
  }
  // Notes how a caller goes on.
  void Await(std::string op, Token token = {}) {
    Start(net.get(), [this, op, token]() -> Task<> {
      // Runs however the coroutine is left, so "released" without "got" before it marks a caller
      // that was cancelled.
      Finally released([&] { events += "released "; });
      auto reply = co_await net->LoadAsync("A", op, {}, token);
      events += "got" + reply["result_title"].Or("") + " ";
    }).Forget();
  }
};
}  // namespace

// Both texts were made by other programs from what the two sides have agreed on.
TEST_F(Network, speaksTheProtocolToTheByte) {
  constexpr auto REQUEST =
      "+976ltSs68l003PoRSpGddKxfr3MesVgcJL1Kx+7ZPtVJM7LsHqc/RIBz/a41EVtfgqCLSrC1MejBRXEK8yTK68oFmg97lhn"
      "5brdRCbDkiGLKygiBqMCUryPcCbQSEAz1EWxRDwkGgUhqrBrjAkh61LJhi93gZ3tu1QkDlGttb+inL5oAeKxbanJpXIelK2p";
  constexpr auto REPLY =
      "gaFw2VhJS2VId0dMWDd4dzFTQUI5UDMyaHdneGhVUGRkZnE3MzZkRzBGOVV2bzVoWEMwY3pTSk9Rb3VRZFRmc1YvakRxcGtFcUpJTj"
      "diQUx2QXA4dTda"
      "R3c3UT09";
  Environment::ResVersion = "77";
  prefs.Set("c", 1);
  prefs.Set("a", 1);
  prefs.Set("b", true);
  prefs.Remove("c");
  WebRequest request;
  WebCall::scripted = [&](const WebRequest& r) {
    request = r;
    return WebAnswer{.body = FromBase64(REPLY)};
  };
  std::string reply;
  net->Load("Home", "open", {{"tab", 3}, {"first", true}, {"word", "花"}},
            {nullptr, [&](const APIResult& r) { reply = Json::Write(r.Map()); }});
  Frames(3);
  EXPECT_EQ(request.url, Environment::ServerURL());
  ASSERT_EQ(request.form.size(), 1u);
  EXPECT_EQ(request.form[0].first, "p");
  EXPECT_EQ(request.form[0].second, REQUEST);
  std::string headers;
  for (auto& [name, value] : request.headers) headers += name + ":" + value + "\n";
  EXPECT_EQ(headers, "Content-Type:application/x-www-form-urlencoded\nAccept-ViewType:7\n");
  EXPECT_EQ(reply, R"({"result_code":0,"sid":"s1d","name":"花","ids":[1,256,-1],"prefs_saved":1})");
  EXPECT_EQ(net->SessUniqID, "s1d");
  // The reply carried prefs_saved 1, so both lists of pending changes are empty again.
  EXPECT_EQ(prefs.GetAddKeyValueToSend() + prefs.GetDeleteKeyToSend(), "");
}

// The client sends the recorded bytes and reads the recorded reply; the sample server, given those bytes,
// answers the same but for its clock.
TEST_F(Network, bothSidesReplayRecordedExchanges) {
  WriteFile(DataFolder() + "recorded.json",
            R"({"account_id":7,"login_token":"recorded-token","use_server_id":1,"players":{"1":{}}})");
  Sample::GameServer server(DataFolder() + "recorded.json");
  const Value exchanges = Json::Read(ReadFile(ProgramFolder() + "Sample/Server/RecordedExchanges.json"));
  ASSERT_FALSE(exchanges.AsList().empty());
  for (auto& exchange : exchanges.AsList()) {
    SCOPED_TRACE(exchange["about"].ToText());
    const std::string request = exchange["request"].ToText();
    // Drops the session that the last reply may have brought, so that its sid does not slip into
    // the next request.
    net->Reset();
    Environment::LoginToken = exchange["token"].ToText();
    for (auto& [key, value] : exchange["prefs"].AsMap()) prefs.Set(key, value);
    std::string posted;
    WebCall::scripted = [&](const WebRequest& r) {
      posted = r.form.at(0).second;
      return WebAnswer{.body = FromBase64(exchange["reply"].ToText())};
    };
    Value read;
    net->Load(exchange["c"].ToText(), exchange["f"].ToText(), exchange["parameters"].AsMap(),
              {nullptr, [&](const APIResult& reply) { read = reply.Map(); }},
              [&](const NetManager::ResultInfo& result) {
                // A failed reply lands here instead of in the callback; claiming it drops the
                // request, so the queue is free for the next exchange.
                read = result.parsedResult.Map();
                return true;
              });
    Frames(3);
    EXPECT_EQ(posted, request) << Json::Write(Open(posted));
    EXPECT_EQ(Json::Write(read), Json::Write(exchange["read"]));

    // The recorded bytes go straight into the sample server, without the client. Its current time
    // is then replaced by the recorded one, the one field allowed to differ.
    Value answered =
        server.Open(server.Answer({.method = "POST", .path = "/i.php", .form = {{"p", request}}}).body);
    answered.EditMap()["now"] = exchange["read"]["now"];
    EXPECT_EQ(Json::Write(answered), Json::Write(exchange["read"]));
  }
}

TEST_F(Network, aBrowsersPageForwardsTheRequest) {
  struct Page : WebGLExternalCaller {
    std::string reply;
    Task<> makeRequest(std::string, std::string, std::string, int, Response response) override {
      response(reply);
      co_return;
    }
  };
  auto page = net->object()->Add<Page>();
  // "6Iqx" is Base64 for E8 8A B1, the three UTF-8 bytes of 花. An empty text and one that does not
  // decode give the same error.
  struct {
    const char *reply, *text, *error;
  } rows[] = {{"6Iqx", "花", ""}, {"", "", "result empty"}, {"no Base64!", "", "result empty"}};
  for (auto& row : rows) {
    page->reply = row.reply;
    APIWebGLMakeRequest request(page, "http://x/", "A", "b");
    auto sending = request.Send({});
    Frames(2);
    EXPECT_TRUE(sending.done() && request.IsDone());
    EXPECT_EQ(request.Text(), row.text);
    EXPECT_EQ(request.Error(), row.error);
  }
  // The page may also report by a JSON message; there the text is kept as it came, without
  // decoding.
  page->OnReceiveMakeRequest(R"({"RECEIVE":"6Iqx"})");
  EXPECT_EQ(page->LastMakeRequestResult.value().RECEIVE, "6Iqx");
}

TEST_F(Network, addsWhatEveryRequestCarries) {
  // The caller's token stays, while app_v and npf are overwritten in place, which is why they keep
  // their position ahead of kvl_adult.
  net->Load("A", "own", {{"token", "mine"}, {"app_v", 5}, {"npf", 1}});
  // Set after the first request was queued, so the session shows up in the second one.
  net->SessUniqID = "sid1";
  net->Load("A", "both");
  auto file = net->Load("A", "file", {{"kind", ResultCode::NO_ITEM}});
  // The same field twice: the later bytes replace the earlier ones, and one part is sent.
  file.AddBinaryData("image", "old");
  file.AddBinaryData("image", "png");
  WebRequest last;
  // Wraps the fixture's script instead of replacing it, so sent goes on filling.
  auto inner = WebCall::scripted;
  WebCall::scripted = [&](const WebRequest& r) { return last = r, inner(r); };
  Frames(12);
  ASSERT_EQ(sent.size(), 3u);
  EXPECT_EQ(
      Json::Write(sent[0]),
      R"({"c":"A","f":"own","token":"mine","app_v":"10000","npf":"3","kvl_adult":"False","app_rv":""})");
  EXPECT_EQ(sent[1]["sid"], "sid1");
  EXPECT_EQ(sent[2]["kind"], "303");
  ASSERT_EQ(last.parts.size(), 1u);
  EXPECT_EQ(last.parts[0].data, "png");
  EXPECT_EQ(last.headers.size(), 1u);  // the transport sets the type of a form with files
  EXPECT_THROW(net->Load("A", "x", {{"c", 1}}), std::invalid_argument);
  EXPECT_THROW(net->Load("A", "x", {{"list", Value::List{1}}}), std::invalid_argument);
}

TEST_F(Network, leavesOutWhatIsNotForAllAges) {
  // Numbers the rows by position: marks 0, 1, 2 give ids 0, 1, 2. A mark of 1 removes a row; a
  // mark of 2 leaves it.
  const auto rows = [](std::initializer_list<int> marks) {
    Value::List list;
    for (int mark : marks) list.push_back(Value::Map{{"id", int(list.size())}, {"is_adult", mark}});
    return list;
  };
  Value::List many(1000, Value::Map{{"id", 1}});  // stays packed until somebody reads it
  many.push_back(Value::Map{{"is_adult", 1}});
  // The notice is marked too, but it stays and its picture gets another name: "a" becomes "a_gn".
  Value::Map notice{{"notice_id", 7}, {"image_path", "a"}, {"is_adult", 1}};
  answer = [&](auto&) {
    return Reply({{"result_code", 0},
                  {"Episodes", rows({0, 1, 2})},
                  {"ById", Value::Map{{"3", Value::Map{{"is_adult", 1}}}, {"4", Value::Map{{"id", 4}}}}},
                  {"MstDungeon", Value::Map{{"dungeon_id", 1}, {"is_adult", 1}}},
                  {"Many", many},
                  {"MstNotice", Value::List{notice}}});
  };
  APIResult reply;
  net->Load("A", "1", {}, {nullptr, [&](const APIResult& r) { reply = r; }});
  Frames(3);
  EXPECT_EQ(Json::Write(reply["Episodes"]), R"([{"id":0,"is_adult":0},{"id":2,"is_adult":2}])");
  EXPECT_EQ(Json::Write(reply["ById"]), R"({"4":{"id":4}})");
  // A marked map standing alone under its key is taken out whole, so the key reads as nil.
  EXPECT_TRUE(reply["MstDungeon"].IsNil());
  EXPECT_EQ(reply["Many"].Rows().size(), 1000u);
  EXPECT_EQ(reply["MstNotice"].Rows().at(0)["image_path"].Or(""), "a_gn");
}

TEST_F(Network, runsOneRequestAtATimeAndRetriesTheSame) {
  int failures = 3;
  answer = [&](const Value::Map& request) {
    // The count falls for request "1" alone, as && stops before failures-- for the other. Its
    // tries see 3, 2 and 1 and fail; the fourth sees 0 and succeeds.
    bool fails = *request.Find("f") == "1" && failures-- > 0;
    return Reply({{"result_code", fails ? 3 : 0}});
  };
  auto first = net->Load("A", "1", {}, Note("ok1"));
  net->Load("A", "2", {}, Note("ok2"));
  Frames(5);
  EXPECT_EQ(events, "start1 error3 ");  // everything waits for the decision
  EXPECT_TRUE(net->IsLoading() && first.keepWaiting());
  // A new login between the tries must not show: the fourth try has to equal the first.
  Environment::LoginToken = "new";
  for (int i = 0; i < 3; ++i) {
    net->RecoverFromError(true);
    Frames(5);
  }
  Frames(10);
  EXPECT_EQ(events, "start1 error3 start1 error3 start1 error3 start1 ok1 finish1 start2 ok2 finish2 ");
  ASSERT_EQ(sent.size(), 5u);
  EXPECT_EQ(sent[3], sent[0]);
  EXPECT_FALSE(net->IsLoading() || first.keepWaiting());
}

// Whatever happens to a request, its caller goes on or is released, the queue goes on, and no secret is in
// the log.
TEST_F(Network, survivesEveryFault) {
  // 2 to the power of 40 fits no 32-bit int, so reading it as one falls back to the default.
  constexpr int64_t LARGE = int64_t(1) << 40;
  // "s3cret" goes into the replies as bait; the end of the test looks for it in the log.
  const std::string secret = "login_token", good = Reply({{"result_code", 0}, {secret, "s3cret"}}).body;
  struct {
    const char* name;
    WebAnswer answer;
    int code;  // 0: a success
  } rows[] = {
      {"refused", {.error = "connection refused"}, 2},
      {"time-out of the transport", {.timedOut = true}, -1},
      {"never answered", {.after = 1e9}, -1},
      {"cut", {.body = good.substr(0, good.size() / 2)}, 2},
      {"cut inside", {.body = Seal(MessagePack::Write(Value::Map{{secret, "s3cret"}}).substr(0, 15))}, 2},
      {"empty", {.body = ""}, 2},
      {"page", {.status = 500, .body = "<html>s3cret</html>"}, 2},
      {"other key",
       {.body = MessagePack::Write(
            Value::Map{{"p", ToBase64(EncryptAes("0123456789abcdef", Key("CRYPT_IV"), "s3cret"))}})},
       2},
      {"no Base64", {.body = MessagePack::Write(Value::Map{{"p", "s3cret!"}})}, 2},
      {"p is a list", {.body = MessagePack::Write(Value::Map{{"p", Value::List{1}}})}, 2},
      {"no map", {.body = Seal(MessagePack::Write(Value::List{1, "s3cret"}))}, 2},
      {"nil", {.body = Seal(MessagePack::Write({}))}, 1},
      {"no code", Reply({{"a", 1}}), 1},
      {"code out of range", Reply({{"result_code", LARGE}}), 1},
      {"unencrypted", {.body = MessagePack::Write(Value::Map{{"result_code", 0}})}, 0},
      {"odd fields",
       Reply({{"result_code", "0"}, {"result_dialog", LARGE}, {"sid", Value::List{}}, {"prefs_saved", "x"}}),
       0},
      {"refused by the server", Reply({{"result_code", 301}, {secret, "s3cret"}}), 301},
  };
  for (auto& row : rows) {
    SCOPED_TRACE(row.name);
    events = "";
    answer = [&](const Value::Map& request) {
      // The faulty answer goes to "bad"; "next" succeeds and shows that the queue still works.
      return *request.Find("f") == "bad" ? row.answer : Reply({{"result_code", 0}});
    };
    Await("bad");
    Await("next");
    // The row that stays unanswered needs the 10 s of TimeoutSeconds to pass, so its frames last 1
    // s: 20 s in all instead of a third of a second.
    Frames(20, row.answer.after ? 1 : 1 / 60.f);
    // A failure stops the queue, and "next" starts after RecoverFromError(false). The dropped
    // caller shows "released" without "got".
    if (row.code) {
      EXPECT_EQ(events, "startbad error" + std::to_string(row.code) + " ");
      events = "";
      net->RecoverFromError(false);
      Frames(10);
      EXPECT_EQ(events, "finishbad released startnext finishnext got released ");
    } else
      EXPECT_EQ(events, "startbad finishbad got released startnext finishnext got released ");
  }
  EXPECT_EQ(log.find("s3cret"), std::string::npos) << log;
  // Proves that failures were logged, for an empty log would pass the check above as well.
  EXPECT_NE(log.find("A/bad"), std::string::npos);
}

TEST_F(Network, errorsOfTheReplysReadersDoNotBlockTheQueue) {
  net->EveryUpdateOnApiSuccess = {nullptr, [](const APIResult&) { throw std::runtime_error("scan"); }};
  net->Load("A", "1", {}, {nullptr, [this](const APIResult&) {
                             events += "ok1 ";
                             throw std::runtime_error("callback");
                           }});
  net->Load("A", "2", {}, Note("ok2"));
  Frames(10);
  EXPECT_EQ(events, "start1 ok1 finish1 start2 ok2 finish2 ");
  // The scan fails for both requests, the callback for the first alone, which gives three errors
  // in this order; both requests still finish.
  EXPECT_EQ(Errors::Take(), (std::vector<std::string>{"scan", "callback", "scan"}));
}

TEST_F(Network, failuresAreClaimedFirst) {
  answer = [](auto&) { return Reply({{"result_code", 301}, {"result_title", "x"}}); };
  auto owner = SceneObject::Create("Window");
  // Makes a predicate that notes that it was asked. It claims the failure if yes is set and the
  // code is ITEM_NOT_ENOUGH, the 301 answered above.
  auto claims = [&](bool yes) {
    return [this, yes](const NetManager::ResultInfo& r) {
      events += "asked" + r.Title + " ";
      return yes && r.Code == ResultCode::ITEM_NOT_ENOUGH;
    };
  };
  // Four cases wait in the queue: claimed, declined, owner gone, and a predicate that retries by
  // itself.
  net->Load("A", "1", {}, Note("never"), claims(true));
  net->Load("A", "2", {}, Note("never"), claims(false));
  net->Load("A", "3", {}, Note("never"), {owner.get(), claims(true)});
  net->Load("A", "4", {}, Note("never"), [this](const NetManager::ResultInfo&) {
    answer = [](auto&) { return Reply({{"result_code", 0}}); };
    net->RecoverFromError(true);  // decides by itself to try again
    return true;
  });
  // Happens before the first frame, so when request 3 fails its owner no longer exists and its
  // predicate is not even asked.
  owner->Destroy();
  Frames(10);
  EXPECT_EQ(events, "start1 askedx finish1 start2 askedx error301 ");
  net->RecoverFromError(false);
  // The second call finds no open failure; if it did act, it would drop request 3 unsent.
  net->RecoverFromError(false);  // once is enough
  Frames(10);
  EXPECT_EQ(events.substr(events.find("finish2")),
            "finish2 start3 error301 ");  // its window is gone: nobody claims it
  net->RecoverFromError(false);
  Frames(10);
  // "never" does appear here: it is the note of the success callback, reached because the second
  // try succeeds. The true returned after the retry drops nothing, for the failure is already
  // closed.
  EXPECT_EQ(events.substr(events.find("finish3")), "finish3 start4 start4 never finish4 ");
}

TEST_F(Network, waitsForTheNetwork) {
  Device::flightMode = true;
  // Stops game time, so that the wait can advance on the real clock alone.
  world.timeScale = 0;
  net->Load("A", "1", {}, Note("ok"));
  // 90 frames of 0.1 s are 9 s, still inside the 10 s limit.
  Frames(90, .1f);
  EXPECT_EQ(events, "start1 ");
  Device::flightMode = false;
  Frames(5, .1f);
  EXPECT_EQ(events, "start1 ok finish1 ");
  Device::flightMode = true;
  net->Load("A", "2");
  // Now 10.5 s pass: the limit is reached, and the request fails without having been sent.
  Frames(105, .1f);
  EXPECT_EQ(events, "start1 ok finish1 start2 error-1 ");
  EXPECT_EQ(sent.size(), 1u);
}

TEST_F(Network, resetReleasesEveryoneAndShutdownSendsNothingMore) {
  answer = nullptr;
  CancelSource impatient;
  // Neither request gets an answer: "1" hangs at the front, "2" waits behind it with a token of
  // its own.
  Await("1");
  Await("2", impatient.token());
  Frames(3);
  impatient.Cancel();  // ends the wait, not the request
  EXPECT_EQ(events, "start1 released ");
  EXPECT_TRUE(net->IsNetworkConnecting());
  net->SessUniqID = "old";
  net->Reset();
  Frames(3);
  // Reset lets the remaining caller go without a finish event.
  EXPECT_EQ(events, "start1 released released ");
  EXPECT_FALSE(net->IsLoading());

  // A reply may itself lead back to the title.
  answer = [](auto&) { return Reply({{"result_code", 0}}); };
  // The callback runs inside Execute. After Reset the queue is empty, so Execute must stop there
  // and not remove a front request; "4" vanishes with the reset.
  net->Load("A", "3", {}, {nullptr, [this](const APIResult&) { net->Reset(); }});
  net->Load("A", "4", {}, Note("never"));
  Frames(5);
  net->Load("A", "5", {}, Note("ok"));
  Frames(5);
  EXPECT_EQ(events, "start1 released released start3 start5 ok finish5 ");
  EXPECT_FALSE(sent.back().Contains("sid"));

  net->Shutdown();
  // Still accepted into the queue after Shutdown, but not started: the last request sent stays
  // "5".
  auto last = net->Load("A", "6");
  Frames(5);
  EXPECT_TRUE(last.keepWaiting());
  EXPECT_EQ(sent.back()["f"], "5");
}

TEST_F(Network, sharedPreferencesTravelUntilTheyAreConfirmed) {
  bool saved = false;
  answer = [&](auto&) { return Reply({{"result_code", 3}, {"prefs_saved", saved}}); };
  // With no default handler an unclaimed failure is dropped at once, so these failing requests
  // need no RecoverFromError.
  net->SetDefaultErrorHandler({});
  // "x" is no date, so reading "day" as one gives the default passed in.
  prefs.Init(APIResult(Value::Map{{"UserSharedPrefs", Value::List{Value::Map{{"k", "flag"}, {"v", "True"}},
                                                                  Value::Map{{"k", "day"}, {"v", "x"}}}}}));
  EXPECT_TRUE(prefs.Get("flag", false));
  EXPECT_EQ(prefs.Get("day", DateTime(2020, 1, 1)), DateTime(2020, 1, 1));
  prefs.Set("a", "1");
  prefs.Remove("b");
  // Removed twice, yet the key must stand once in del_prefs.
  prefs.Remove("b");
  net->Load("A", "1");
  Frames(4);
  saved = true;
  // Carries the same changes as the first, since that reply said they were not saved.
  net->Load("A", "2");
  prefs.Set("a", "2");  // after the request was queued: still to be sent
  // Setting b again takes it off the deletions: the last request adds b and deletes nothing.
  prefs.Set("b", DateTime(2020, 1, 2));
  Frames(4);
  net->Load("A", "3");
  net->LoadSendOnly("A", "4").Forget();
  Frames(4);
  ASSERT_EQ(sent.size(), 4u);
  auto shown = [&](int i) { return sent[i]["add_prefs"].ToText() + "|" + sent[i]["del_prefs"].ToText(); };
  EXPECT_EQ(shown(0), "a\t1|b");
  EXPECT_EQ(shown(1), "a\t1|b");
  EXPECT_EQ(shown(2), "|");  // outside the queue, so it went first
  EXPECT_EQ(shown(3), "a\t2\tb\t2020/01/02 00:00:00|");
  EXPECT_EQ(prefs.GetAddKeyValueToSend(), "");
  prefs.Set("c", 1);
  prefs.ForgetPending();
  EXPECT_EQ(prefs.GetAddKeyValueToSend(), "");
  // Tabs separate keys and values in add_prefs, so a value that holds one is refused.
  EXPECT_THROW(prefs.Set("a", "x\ty"), std::invalid_argument);
}

// The real way over the network, through the platform and the sample world's server.
TEST_F(Network, logsInToTheSampleWorld) {
  WebCall::scripted = nullptr;
  auto server = Sample::StartSampleWorld();
  Environment::Reset();
  auto sdk = net->object()->Add<VuvirNativeSdkHandler>();
  net->SdkHandler = sdk;
  sdk->Net = net;
  // Initialisation delivers the login token; getMst below is stamped with it, as SetPostData reads
  // it when queueing.
  sdk->OnSuccessAppInit = {
      nullptr, [](const APIResult& reply) { Environment::LoginToken = reply["login_token"].Or(""); }};
  net->TimeoutSeconds = 0;  // a busy machine takes its time
  // Steps the world until the task is done instead of for a fixed number of frames, since the time
  // a real answer takes is not known.
  auto run = [](Task<> task) { EXPECT_TRUE(StepUntil([&] { return task.done(); })); };
  run(Start(net.get(), [&]() -> Task<> {
    co_await sdk->InitializeAsync();
    co_await sdk->CheckTitle();
    auto master = co_await net->LoadAsync("Title", "getMst");
    events += master["MasterData"].IsEmpty() ? "empty" : "tables";
  }));
  EXPECT_TRUE(sdk->IsInitialized());
  EXPECT_EQ(events, "startnativeInit finishnativeInit startgetMst finishgetMst tables");

  // Players' texts lose the characters that the platform refuses, and come back as a number.
  auto texts = net->object()->Add<VuvirUserText>();
  texts->SdkHandler = sdk;
  std::string id;
  run(Start(net.get(), [&]() -> Task<> { id = co_await texts->CreateUserTextAsync("花🎤"); }));
  EXPECT_GT(ToLong(id), 0);
  std::string updated;
  texts->UpdateUserText(5, Written("<3"), {nullptr, [&](const std::string& text) { updated = text; }});
  Frames(3);
  EXPECT_EQ(updated, "5");
  EXPECT_EQ(Sample::RegisteredText("5"), "<3");
}

TEST_F(Network, launcherHandsOverTheLogin) {
  // The value may follow the name after "=" or "-". Of the two app_id entries the one with the
  // slash counts: its "7x" is no number, whereas 1 would have been found.
  Device::arguments = {"/app=path", "/viewer_id=12", "/onetime_token-abc",
                       "/a=b=c",    "app_id=1",      "/app_id=7x"};
  EXPECT_EQ(DedizUzurodUVAVovovad::ParseCommandLines().Keys(),
            (std::vector<std::string>{"viewer_id", "onetime_token", "app_id"}));
  EXPECT_EQ(DedizUzurodUVAVovovad::TryGetVuvirAppIDFromCommandLines(), std::nullopt);
  EXPECT_EQ(DedizUzurodUVAVovovad::TryGetVuvirAppIDFromCommandLines({{"app_id", "7"}}), 7);
  auto launcher = net->object()->Add<DedizUzurodUVAVovovad>();
  launcher->Net = net;
  launcher->OpenErrorWindow = [this](std::string text) -> Task<> {
    events += text.substr(0, text.find('\n'));
    co_return;
  };
  launcher->CheckLogin("Launcher", "login", Note("ok")).Forget();
  Frames(4);
  EXPECT_EQ(events, "startlogin ok finishlogin ");
  EXPECT_EQ(sent[0]["vid"].ToText() + sent[0]["onetime_token"].ToText(), "12abc");
  // A refused login shows the error window, ends the program and leaves EnableLogin off.
  answer = [](auto&) { return Reply({{"result_code", 3001}}); };
  launcher->CheckLogin("Launcher", "login", Note("never")).Forget();
  Frames(4);
  EXPECT_TRUE(world.quit);
  EXPECT_NE(events.find("ログイン認証に失敗しました"), std::string::npos);
  EXPECT_FALSE(launcher->EnableLogin);
  Device::arguments.clear();
}

TEST(APIResult, readsWhateverTheServerSends) {
  APIResult reply(Json::Read(
      R"({"n":"12","f":"12.0","big":2147483648,"half":2.5,"half2":3.5,"zero":0,"five":5,"true":"true",
      "one":"1","nil":null,"code":"NO_ITEM","wrong":"no_item","map":{"2":{"x":1},"1":{"x":2}},"list":[{"x":1},7,{"x":3}],
      "numbers":["1",2,"x"]})"));
  // A text must be a whole number: "12" reads as 12, "12.0" falls back to the default.
  EXPECT_EQ(reply["n"].Or(0), 12);
  EXPECT_EQ(reply["f"].Or(-1), -1);
  // 2147483648 is one more than a 32-bit int holds; read as int64_t it comes through.
  EXPECT_EQ(reply["big"].Or(-1), -1);
  EXPECT_EQ(reply["big"].Or(int64_t(0)), 2147483648);
  // Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
  EXPECT_EQ(reply["half"].Or(0), 2);
  EXPECT_EQ(reply["half2"].Or(0), 4);
  EXPECT_FALSE(reply["zero"].Or(true));
  EXPECT_TRUE(reply["five"].Or(false));
  EXPECT_TRUE(reply["true"].Or(false));
  EXPECT_TRUE(reply["one"].Or(true));
  // Nil counts as absent when read with a default, though ContainsKey still finds the key.
  EXPECT_EQ(reply["nil"].Or("none"), "none");
  EXPECT_TRUE(reply.ContainsKey("nil"));
  EXPECT_EQ(reply["half"].Or(""), "2.5");
  EXPECT_EQ(reply["code"].Or(ResultCode::SUCCESS), ResultCode::NO_ITEM);
  // Names must match in case: "no_item" is not NO_ITEM.
  EXPECT_EQ(reply["wrong"].Or(ResultCode::UNKNOWN), ResultCode::UNKNOWN);
  // Compares addresses: a missing result is the shared Empty, not a new object.
  EXPECT_EQ(&APIResult::Empty.Map().AsMap(), &reply.GetNestResult("none").Map().AsMap());
  auto list = reply["list"].Rows(), map = reply["map"].Rows();
  ASSERT_EQ(list.size(), 3u);
  // The bare 7 becomes an empty row, so the rows after it keep their positions.
  EXPECT_TRUE(list[1].IsEmpty());
  EXPECT_EQ(list[2]["x"].Or(0), 3);
  // Rows of a map come in the order of the text, not sorted by key: "1" stands second and holds x
  // 2.
  EXPECT_EQ(map.at(1)["x"].Or(0), 2);
  EXPECT_EQ(reply["numbers"].Rows<int>(), (std::vector{1, 2, 0}));
  EXPECT_TRUE(reply["five"].Rows<int>().empty());
  // Unlike in Rows, the entry that is no map leaves its 0 at the end: 1, 3, 0 rather than 1, 0, 3.
  EXPECT_EQ(reply.GetArrayClass<int>("list", [](const APIResult& r) { return r["x"].Or(0); }),
            (std::vector{1, 3, 0}));
  EXPECT_EQ(APIResult()["x"].Or(5), 5);
  EXPECT_EQ(APIResult()["x"].Rows().size(), 0u);
}

TEST(EncryptUtil, deciphersFilesWithAKeyInTwoParts) {
  std::string key = ToBase64("0123456789abcdef0123456789abcdef"), iv = "fedcba9876543210", CS = "mask", CK;
  // The Base64 key has 44 characters; each is combined by XOR with the mask, which repeats after
  // 4, and written as hex. CK alone does not give the key.
  for (size_t i = 0; i < key.size(); ++i) CK += ToHex(std::string(1, char(key[i] ^ CS[i % CS.size()])));
  // The IV stands in front of the ciphertext, in the first 16 bytes of the file.
  EXPECT_EQ(EncryptUtil::DecryptFile(CK, CS, iv + EncryptAes(FromBase64(key), iv, "1,2,3\n")), "1,2,3\n");
  // A wrong second part shows as a DataError, not as garbled text.
  EXPECT_THROW(EncryptUtil::DecryptFile(CK, "other", iv + EncryptAes(FromBase64(key), iv, "1")), DataError);
  EXPECT_THROW(EncryptUtil::DecryptFile("", "", "short"), DataError);
}
