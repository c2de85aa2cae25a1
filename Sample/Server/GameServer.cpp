#include "Sample/Server/GameServer.h"

#include <ctime>
#include <random>

#include "Engine/Data/Cipher.h"
#include "Engine/Data/Json.h"
#include "Engine/Data/MessagePack.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"

using namespace Engine;

namespace Sample {
namespace {
std::string KeySetting(const char* name) {
  std::string key = FromBase64(Settings::Text(name));
  if (key.size() != 16) throw SettingsError(std::string(name) + " must be 16 bytes as Base64 text");
  return key;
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
      _key(KeySetting("CRYPT_KEY")),
      _iv(KeySetting("CRYPT_IV")),
      _fault(Fault(NamesOf(Fault()).Parse(Settings::Text("SAMPLE_FAULT")))),
      _faults(_fault == Fault::none ? 0 : -1),
      _web([this](auto& request) { return Answer(request); }, Settings::Number("SAMPLE_PORT")) {}

void GameServer::Break(Fault fault, int count) {
  std::lock_guard hold(_mutex);
  _fault = fault;
  _faults = count;
}
Fault GameServer::NextFault() {
  if (_faults == 0) return Fault::none;
  if (_faults > 0) --_faults;
  return _fault;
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
  if (FileExists(_file)) try {
      _state = Json::Read(ReadFile(_file)).AsMap();
    } catch (const std::exception& e) {
      std::string aside = _file + ".damaged-" + std::to_string(std::time(nullptr));
      std::fprintf(stderr, "sample server: %s; the file is kept as %s\n", e.what(), aside.c_str());
      MoveFile(_file, aside);
    }
  if (_state.empty())
    _state = {{"account_id", int(std::random_device()() % 90'000'000) + 10'000'000},
              {"login_token", RandomText(32)},
              {"use_server_id", 1},
              {"players", Value::Map{{"1", Value::Map{}}}}};
}
void GameServer::Save() {
  std::string text = Json::Write(_state);
  if (text == _saved) return;
  WriteFile(_file, text);
  _saved = std::move(text);
}

WebServer::Reply GameServer::Answer(const WebServer::Request& request) {
  std::lock_guard hold(_mutex);
  Fault fault = NextFault();
  if (fault == Fault::refuse) return {.status = 0};
  if (fault == Fault::time_out) return {.silent = true};
  auto reply = request.path == "/i.php"
                   ? AnswerOperation(request, fault == Fault::maintenance)
                   : WebServer::Reply{.status = 404, .body = "nothing at " + request.path};
  if (fault == Fault::cut) reply.cut = int64_t(reply.body.size() / 2);
  if (fault == Fault::garbage)
    for (size_t i = 0; i < reply.body.size(); ++i) reply.body[i] = char(i * 37 + 11);
  return reply;
}

WebServer::Reply GameServer::AnswerOperation(const WebServer::Request& request, bool maintenance) {
  Load();
  Value::Map parameters;
  auto* sealed = request.Field("p");
  if (sealed)
    parameters = MessagePack::Read(DecryptAes(_key, _iv, FromBase64(*sealed))).AsMap();
  else
    for (auto& [name, value] : request.form) parameters.Set(name, value);
  std::string controller = parameters["c"].ToText(), name = parameters["f"].ToText();

  auto& players = _state["players"].EditMap();
  std::string server = _state["use_server_id"].ToText();
  auto& player = players[server].EditMap();
  if (player.empty()) {
    player = Content::Folder("Start");
    player["UserStatus"].EditMap()["user_id"] =
        _state["account_id"].To<int64_t>() * 10 + Value(server).To<int>();
  }
  Call call{std::move(parameters), {{"result_code", 0}}, _state, player, DateTime::Now()};
  bool login = controller == "Index" && name == "nativeInit";
  if (maintenance) {
    call.Fail(10, "ただいまメンテナンス中です", "メンテナンス");
    call.reply["ed"] = call.Time(3600);
  } else if (!login && call.Text("token") != _state["login_token"].ToText())
    call.Fail(4, "ログイン情報が無効です\nタイトルに戻ります", "エラー", 4);
  else if (auto operation = Operation::Find(controller, name)) {
    for (auto& [field, remove] : {std::pair("add_prefs", false), {"del_prefs", true}}) {
      std::string text = call.Text(field);
      if (text.empty()) continue;
      std::vector<std::string> words;
      for (size_t from = 0, end; from <= text.size(); from = end + 1) {
        end = std::min(text.find('\t', from), text.size());
        words.push_back(text.substr(from, end - from));
      }
      auto& prefs = player["prefs"].EditMap();
      for (size_t i = 0; i < words.size(); i += remove ? 1 : 2)
        if (remove)
          prefs.Remove(words[i]);
        else if (i + 1 < words.size())
          prefs.Set(words[i], words[i + 1]);
      call.reply["prefs_saved"] = 1;
    }
    try {
      operation(call);
    } catch (const std::exception& e) {
      std::fprintf(stderr, "sample server: %s/%s: %s\n", controller.c_str(), name.c_str(), e.what());
      call.Fail(3, e.what());
    }
    Save();
  } else {
    std::fprintf(stderr, "sample server: there is no operation %s/%s\n", controller.c_str(), name.c_str());
    call.Fail(3, controller + "/" + name + " はサンプルサーバーにありません");
  }
  call.reply["now"] = call.Time();
  call.reply["sid"] = _state["login_token"].ToText().substr(0, 8);

  std::string packed = MessagePack::Write(std::move(call.reply));
  return {.body = MessagePack::Write(Value::Map{{"p", ToBase64(EncryptAes(_key, _iv, packed))}})};
}

std::unique_ptr<GameServer> StartSampleWorld() {
  if (!Settings::Flag("SAMPLE_WORLD")) return {};
  auto server = std::make_unique<GameServer>(DataFolder() + "sample-world.json");
  Settings::Set("API_ROOT", server->url());
  Settings::Set("CONTENT_ROOT", server->url() + "content/");
  Settings::Set("CAPTURE_ROOT", server->url() + "capture/api/");
  return server;
}
}  // namespace Sample
