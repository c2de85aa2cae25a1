// Base of tests that play the game without a net: every request goes straight to the sample server.
#pragma once
#include <gtest/gtest.h>

#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Sample/Looks.h"
#include "Sample/Server/GameServer.h"
#include "Sample/Server/Tutorial.h"

struct TestWorld : testing::Test {
  Engine::World world;
  std::unique_ptr<Sample::GameServer> server;
  double slowness = 0;  // seconds until a reply of the server arrives
  TestWorld() {
    using namespace Engine;
    // The order counts: Clear drops what an earlier test set, and the values set after Load can't
    // be replaced by those of the file.
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    Settings::Set("SAMPLE_TUTORIAL", "no");
    Settings::Set("SAMPLE_CLOCK", "2026-05-13 12:00:00");
    Sample::LoadLooks();
    server = std::make_unique<Sample::GameServer>(DataFolder() + "server.json");
    Sample::PassTitleQuestions(server->AccountId());
    WebCall::scripted = [this](const WebRequest& request) -> std::optional<WebAnswer> {
      auto path = request.url.substr(request.url.find('/', 8));
      auto form = request.form;
      for (auto& part : request.parts) form.emplace_back(part.name, part.data);
      auto reply = server->Answer({.method = "POST", .path = path, .form = std::move(form)});
      // A silent reply ends in a timeout after one second, whatever the slowness is.
      if (reply.silent) return WebAnswer{.timedOut = true, .after = 1};
      if (!reply.status || reply.cut >= 0) return WebAnswer{.error = "connection lost"};
      if (!reply.file.empty()) reply.body = ReadFile(reply.file);
      return WebAnswer{
          .status = reply.status, .body = reply.body, .headers = reply.headers, .after = slowness};
    };
  }
  ~TestWorld() override {
    // The callback holds this and uses the server, so it has to go before the members are
    // destroyed.
    Engine::WebCall::scripted = nullptr;
    Engine::Settings::Clear();
  }

  void Steps(int n) {
    while (n-- > 0) world.Step(1 / 60.f);
  }
  // Steps until it is so; the limit is game time.
  template <class F>
  bool Wait(F f, float seconds = 30) {
    // The default of 30 seconds gives 1800 tries. The condition is tested before each step, so one
    // that already holds costs no game time.
    for (int i = int(seconds * 60); i > 0; --i, world.Step(1 / 60.f))
      if (f()) return true;
    return false;
  }
  bool TitleReady() {
    return Wait([&] { return world.scenes.active() == "Title" && world.Find("TapToStart"); });
  }
  void Start() {
    for (auto& root : world.roots)
      if (root->name == "Title") return root->Find("Background")->Get<Engine::Button>()->Press();
  }
};
