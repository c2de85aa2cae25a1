// The game server of the sample world. It runs inside the client program, on this machine's loopback address,
// and speaks the game's real protocol.
#pragma once
#include <mutex>

#include "Engine/Device/WebServer.h"
#include "Sample/Server/Difficulty.h"

namespace Sample {
// What can go wrong between client and server, for trying it out.
ENUM(Fault, none, refuse, time_out, cut, garbage, busy, maintenance, old_version, wrong_content)

class GameServer {
 public:
  // Settings: SAMPLE_PORT (0 = any free port), CRYPT_KEY, CRYPT_IV, SAMPLE_CLOCK, SAMPLE_FAULT,
  // SAMPLE_DIFFICULTY. The state is kept in `file` and written after every operation that changed it.
  explicit GameServer(std::string file);
  std::string url() const { return _web.url(); }
  int SilentCalls() const { return _web.silentCalls(); }  // that a time-out has to end

  // The next `count` requests meet this fault; without a count all until the next call. Files can be spared.
  void Break(Fault fault, int count = -1, bool files = true);
  void Set(Difficulty difficulty);  // from the next request on
  int64_t AccountId();
  void Reset();                                        // forgets every player
  Engine::Value Open(const std::string& reply) const;  // deciphers a reply; for tests

  Engine::WebServer::Reply Answer(const Engine::WebServer::Request& request);  // as through the net

 private:
  using Map = Engine::Value::Map;
  Engine::WebServer::Reply AnswerOperation(const Engine::WebServer::Request& request, Fault fault);
  Map ReadParameters(const Engine::WebServer::Request& request) const;
  std::string Seal(Map reply) const;
  Map CarryOut(Map parameters);  // the reply
  static Map& PlayerIn(Map& state);
  bool KeepPreferences(const Map& parameters);  // whether there were any
  Engine::WebServer::Reply AnswerContent(const std::string& path);
  const std::string& PackedContent();
  Fault NextFault(bool file);
  void Load();
  void Save();

  std::string _file, _key, _iv, _saved, _packed;
  std::mutex _mutex;
  Map _state;
  Difficulty _difficulty;
  Twister _twister{{}};
  Fault _fault = Fault::none;
  int _faults = 0;
  bool _filesFail = true;
  Engine::WebServer _web;  // last: it answers as soon as it exists
};

// Starts the server when the settings ask for the sample world, and points the addresses of the settings at
// it.
std::unique_ptr<GameServer> StartSampleWorld();
}  // namespace Sample
