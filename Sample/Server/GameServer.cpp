#include "Sample/Server/GameServer.h"

#include <ctime>
#include <filesystem>
#include <random>
#include <set>

#include "Engine/Data/Cipher.h"
#include "Engine/Data/Json.h"
#include "Engine/Data/MessagePack.h"
#include "Engine/Data/Suggest.h"
#include "Engine/Device/Archive.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/OwnFiles.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Engine/Draw/Art.h"
#include "Sample/Server/ContentPack.h"
#include "Sample/Server/Dice.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/HotelServices.h"
#include "Sample/Server/Missions.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Tutorial.h"
#include "Sample/Server/WorldClock.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;

namespace Sample {
namespace {
constexpr std::string_view OPERATIONS = "/i.php";
constexpr int CLOSE_OR_RETRY = 3, RETRY_OR_TITLE = 6;  // buttons of the client's error window

std::vector<std::string> Words(const Value& text) {  // apart by tabs
  return text.ToText().empty() ? std::vector<std::string>() : Split(text.ToText(), "\t");
}
bool IsLogin(const std::string& controller, const std::string& name) {
  return (controller == "Index" && name == "nativeInit") ||
         (controller == "PreregisterGacha" && name == "userInit");
}
Fault GivenFault() {
  const std::string& given = Settings::Text("SAMPLE_FAULT");
  std::vector<std::string> names;
  for (auto& [name, fault] : NamesOf(Fault()).items) names.push_back(name);
  MustBeOneOf("SAMPLE_FAULT", given, names);
  return Fault(NamesOf(Fault()).Parse(given));
}
std::string RandomText(int digits) {
  static std::random_device dice;
  std::string text;
  while (digits-- > 0) text += "0123456789abcdef"[dice() & 15];
  return text;
}
}  // namespace

GameServer::GameServer(std::string file)
    : _file(std::move(file)),
      _key(FromBase64(Settings::Key("CRYPT_KEY"))),
      _iv(FromBase64(Settings::Key("CRYPT_IV"))),
      _fault(GivenFault()),
      _faults(_fault == Fault::none ? 0 : -1),
      _web([this](auto& request) { return Answer(request); }, Settings::Number("SAMPLE_PORT")) {
  Dice().seed();
  WorldClock::Set(Settings::Text("SAMPLE_CLOCK"));
  Set(Difficulty::Parse(Settings::Text("SAMPLE_DIFFICULTY")));
}

void GameServer::Break(Fault fault, int count, bool files) {
  std::lock_guard hold(_mutex);
  _fault = fault;
  _faults = count;
  _filesFail = files;
}
void GameServer::Set(Difficulty difficulty) {
  std::lock_guard hold(_mutex);
  _difficulty = difficulty;
  _twister = Twister(difficulty);
  WebCall::delay = [slow = difficulty.slow](const WebRequest& request) {
    return request.url.ends_with(OPERATIONS) ? slow : 0;
  };
}
Fault GameServer::NextFault(bool file) {
  if (_faults == 0 || (file && !_filesFail)) return Fault::none;
  if (_faults > 0) --_faults;
  return _fault;
}
int64_t GameServer::AccountId() {
  std::lock_guard hold(_mutex);
  Load();
  return _state["account_id"].To<int64_t>();
}
void GameServer::Reset() {
  std::lock_guard hold(_mutex);
  _state.clear();
  RemoveFile(_file);
}

Value GameServer::Open(const std::string& reply) const {
  return MessagePack::Read(DecryptAes(_key, _iv, FromBase64(MessagePack::Read(reply)["p"].ToText())));
}

void GameServer::Load() {
  if (!_state.empty()) return;
  if (const auto saved = ReadOwnFile(_file)) try {
      _state = Json::Read(*saved).AsMap();
    } catch (const std::exception& e) {
      std::fprintf(stderr, "sample server: %s; the file is kept as %s\n", e.what(), SetAside(_file).c_str());
    }
  if (_state.empty())
    _state = {{"account_id", int(std::random_device()() % 90'000'000) + 10'000'000},
              {"login_token", RandomText(32)},
              {"use_server_id", 1},
              {"players", Value::Map{{"1", Value::Map{}}}}};
  Value players = _state["players"];
  const DateTime now = WorldClock::Now(), last(_state["last_change"].Or(now.ticks));
  if (now < last && last < now.AddHours(1))  // fast frames have run ahead of the clock: it goes on from there
    WorldClock::Set(ToText(last));
  else if (now < last)
    TurnBack(players, last, now);
  _state["players"] = std::move(players);
}
void GameServer::Save() {
  if (Json::Write(_state) == _saved) return;
  _state["last_change"] = WorldClock::Now().ticks;
  std::string state = Json::Write(_state);
  WriteFile(_file, state);
  _saved = std::move(state);
}

WebServer::Reply GameServer::Answer(const WebServer::Request& request) {
  std::lock_guard hold(_mutex);
  Fault fault = NextFault(request.path != OPERATIONS);
  if (fault == Fault::refuse) return {.status = 0};
  if (fault == Fault::time_out) return {.silent = true};
  auto reply = request.path == OPERATIONS ? AnswerOperation(request, fault) : AnswerContent(request.path);
  if (fault == Fault::wrong_content && !reply.file.empty()) {
    reply.body = ReadFile(std::exchange(reply.file, {}));
    for (size_t i = 0; i < reply.body.size(); i += 50) reply.body[i] ^= 1;
  }
  if (!reply.file.empty() && (fault == Fault::cut || fault == Fault::garbage))
    reply.body = ReadFile(std::exchange(reply.file, {}));
  if (fault == Fault::cut) reply.cut = int64_t(reply.body.size() / 2);
  if (fault == Fault::garbage)
    for (size_t i = 0; i < reply.body.size(); ++i) reply.body[i] = char(i * 37 + 11);
  return reply;
}

static constexpr Size NEWS_PICTURE_SIZE{640, 360}, TOPIC_PICTURE_SIZE{1040, 585};

// The content server: "/content/VERSION/" and then "AssetCatalog/", "movie/" or "image/". Beside it lie the
// pictures of dorms.
WebServer::Reply GameServer::AnswerContent(const std::string& path) {
  auto parts = Split(path, "/");
  if (path.starts_with("/capture/api/"))
    if (auto png = DormPicture(parts.back()); !png.empty()) return {.body = std::move(png)};
  bool known = parts.size() > 4 && parts[1] == "content" && std::ranges::find(parts, "..") == parts.end();
  std::string rest;
  for (size_t i = 4; known && i < parts.size(); ++i) rest += (i > 4 ? "/" : "") + parts[i];
  std::string file;
  if (known && parts[3] == "AssetCatalog") file = PackedContent() + rest;
  if (known && parts[3] == "movie") file = ProgramFolder() + "Sample/Content/Movies/" + rest;
  if (known && parts[3] == "image") file = ProgramFolder() + "Sample/Content/Images/" + rest;
  if (known && parts[3] == "image" && parts[4] == "news" && !std::filesystem::is_regular_file(file))
    return {.body = Pictures::ToPng(PaintArt(rest, NEWS_PICTURE_SIZE))};
  if (known && parts[3] == "image" && parts[4] == "preregister")
    return {.body = Pictures::ToPng(PaintArt(rest, TOPIC_PICTURE_SIZE))};
  if (file.empty() || !std::filesystem::is_regular_file(file))
    return {.status = 404, .body = "nothing at " + path, .type = "text/plain"};
  return {.file = file};
}
// Every file below a folder with a mark of what it holds.
static std::string Marks(const std::string& folder,
                         std::string (*mark)(const std::filesystem::directory_entry&)) {
  std::set<std::string> marks;
  std::error_code none;
  for (auto& file : std::filesystem::recursive_directory_iterator(folder, none))
    if (file.is_regular_file()) marks.insert(file.path().string() + " " + mark(file) + "\n");
  return Join("", marks);
}
static std::string TimeOf(const std::filesystem::directory_entry& file) {
  return std::to_string(file.last_write_time().time_since_epoch().count());
}
static std::string ChecksumOf(const std::filesystem::directory_entry& file) {
  return std::to_string(Engine::Archive::Checksum(ReadOwnFile(file.path().string()).value_or("")));
}
// The folder of the packed assets. They are packed again when the content, the program or the loop points of
// the music have changed, and when a packed file was damaged.
const std::string& GameServer::PackedContent() {
  if (!_packed.empty()) return _packed;
  const std::string folder = DataFolder() + "sample-content/",
                    stamp = DataFolder() + "sample-content.made-from";
  const std::string from = Marks(ProgramFolder() + "Sample/Content", TimeOf) +
                           TimeOf(std::filesystem::directory_entry("/proc/self/exe")) +
                           ContentPack::Make("Sound/Setting/MusicLoopPoint.asset");
  if (ReadOwnFile(stamp) != from + Marks(folder, ChecksumOf)) {
    std::filesystem::remove_all(folder);
    auto& version = Content::Record("ContentVersion");
    ContentPack::Write(ProgramFolder() + "Sample/Content/Assets", folder, version.At("catalog_name").ToText(),
                       version.At("ab_hash_key").ToText());
    WriteFile(stamp, from + Marks(folder, ChecksumOf));
  }
  return _packed = folder;
}

// ---------------------------------------------------------------- operations
WebServer::Reply GameServer::AnswerOperation(const WebServer::Request& request, Fault fault) {
  Load();
  Value::Map parameters = ReadParameters(request), reply;
  const std::string controller = parameters["c"].ToText(), name = parameters["f"].ToText();
  if (fault == Fault::maintenance) {
    reply = Refusal(ResultCode::MAINTENANCE_MODE, "ただいまメンテナンス中です", "メンテナンス");
    reply["ed"] = Value(WorldClock::Now().AddHours(1)).ToText();
  } else if (fault == Fault::busy)
    reply = Refusal(ResultCode::SERVER_ERROR, "ただいまサーバーが混み合っています", "エラー", CLOSE_OR_RETRY);
  else if (fault == Fault::old_version)
    reply = Refusal(ResultCode::VERSION_UP, "", "アップデートのお知らせ");
  else if (!IsLogin(controller, name) && parameters["token"].ToText() != _state["login_token"].ToText())
    reply = Refusal(ResultCode::INVALID_TOKEN, "ログイン情報が無効です\nタイトルに戻ります", "エラー", 4);
  else
    reply = CarryOut(std::move(parameters));
  if (reply["result_code"].To<int>() != 0 && Settings::Flag("SAMPLE_TELL_REFUSALS"))
    std::fprintf(stderr, "sample server: refused %s/%s: %s\n", controller.c_str(), name.c_str(),
                 reply["result_body"].ToText().c_str());
  _twister.Twist(controller, reply);
  reply["now"] = Value(WorldClock::Now()).ToText();
  reply["sid"] = _state["login_token"].ToText().substr(0, 8);
  return {.body = Seal(std::move(reply))};
}
Value::Map GameServer::ReadParameters(const WebServer::Request& request) const {
  Value::Map parameters;
  if (auto* sealed = request.Field("p"))
    parameters = MessagePack::Read(DecryptAes(_key, _iv, FromBase64(*sealed))).AsMap();
  else
    for (auto& [name, value] : request.form) parameters.Set(name, value);
  if (auto* picture = request.Field("uploadImage")) parameters.Set("uploadImage", *picture);
  return parameters;
}
std::string GameServer::Seal(Value::Map reply) const {
  return MessagePack::Write(
      Value::Map{{"p", ToBase64(EncryptAes(_key, _iv, MessagePack::Write(std::move(reply))))}});
}

// An operation works on a copy of the state, which is kept when it succeeds: a failure has changed nothing.
Value::Map GameServer::CarryOut(Value::Map parameters) {
  const std::string controller = parameters["c"].ToText(), name = parameters["f"].ToText();
  const auto operation = Operation::Find(controller, name);
  if (!operation) {
    std::fprintf(stderr, "sample server: there is no operation %s/%s\n", controller.c_str(), name.c_str());
    return Refusal(ResultCode::SERVER_ERROR, controller + "/" + name + " はサンプルサーバーにありません");
  }
  const bool hasPreferences = KeepPreferences(parameters);
  Value::Map state = _state;
  Call call{std::move(parameters), {{"result_code", 0}}, state, PlayerIn(state), WorldClock::Now()};
  if (hasPreferences) call.reply["prefs_saved"] = 1;
  try {
    if (_difficulty.crowded) Crowd(call);
    EndPeriods(call);
    MissionWatch missions(call);
    operation(call);
    SendBeginnerMissionHint(call);
    missions.Count(controller + "/" + name);
  } catch (const std::exception& e) {
    std::fprintf(stderr, "sample server: %s/%s: %s\n", controller.c_str(), name.c_str(), e.what());
    call.reply = Refusal(ResultCode::SERVER_ERROR, e.what());
    if (hasPreferences) call.reply["prefs_saved"] = 1;
  }
  const bool isDone = call.reply["result_code"] == 0;
  // What was taken or given shows at once in the player's counters, whichever operation did it.
  const auto hasChanged = [&](const char* table) {
    return call.player.Get(table) != PlayerIn(_state).Get(table);
  };
  if (isDone && (hasChanged("UserItem") || hasChanged("UserItemLimited"))) call.Send("UserItem");
  if (isDone) std::swap(_state, state);
  try {
    Save();
  } catch (const FileError& e) {  // what is not stored has not happened
    std::fprintf(stderr, "sample server: %s\n", e.what());
    if (isDone) std::swap(_state, state);
    return Refusal(ResultCode::SERVER_ERROR, "データを保存できませんでした\n端末の空き容量を確認してください",
                   "エラー", RETRY_OR_TITLE);
  }
  return std::move(call.reply);
}
// The one on the chosen server; a new one when there is none yet.
Value::Map& GameServer::PlayerIn(Value::Map& state) {
  const std::string server = state["use_server_id"].ToText();
  auto& player = state["players"].EditMap()[server].EditMap();
  const bool isNew = player.empty();
  if (isNew) player = NewPlayer();
  auto& status = player["UserStatus"].EditMap();
  status["server_id"] = Value(server).To<int>();  // older worlds hold 1 for all
  if (!isNew) return player;
  status["user_id"] = state["account_id"].To<int64_t>() * 10 + Value(server).To<int>();
  status["create_time"] = Value(WorldClock::Now()).ToText();
  // The idols have been at work already: there is something to collect on the first day.
  player["UserAreaStage"].EditMap()["receive_auto_reward_time"] =
      Value(WorldClock::Now().AddHours(-3)).ToText();
  return player;
}
// They travel with any request, and are kept whatever becomes of it.
bool GameServer::KeepPreferences(const Value::Map& parameters) {
  auto& preferences = PlayerIn(_state)["prefs"].EditMap();
  const auto added = Words(parameters.Get("add_prefs")), removed = Words(parameters.Get("del_prefs"));
  for (size_t i = 0; i + 1 < added.size(); i += 2) preferences.Set(added[i], added[i + 1]);
  for (auto& key : removed) preferences.Remove(key);
  return !added.empty() || !removed.empty();
}

std::unique_ptr<GameServer> StartSampleWorld() {
  if (!Settings::Flag("SAMPLE_WORLD")) return {};
  auto server = std::make_unique<GameServer>(DataFolder() + "sample-world.json");
  const int seed = Settings::Number("SAMPLE_SEED");
  Dice().seed(seed ? seed : std::random_device()());
  if (!Settings::Flag("SAMPLE_TUTORIAL")) PassTitleQuestions(server->AccountId());
  Settings::Set("API_ROOT", server->url());
  Settings::Set("CONTENT_ROOT", server->url() + "content/");
  Settings::Set("CAPTURE_ROOT", server->url() + "capture/api/");
  return server;
}
}  // namespace Sample
