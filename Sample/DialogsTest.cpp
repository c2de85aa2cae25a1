// Every standard dialog opens over the real hub and the sample server, and closes at each moment of its life.
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Sample/Page.h"
#include "Sample/Server/GameServer.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

namespace {
struct Dialogs : testing::Test {
  World world;
  std::unique_ptr<Sample::GameServer> server;
  Dialogs() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    server = std::make_unique<Sample::GameServer>(DataFolder() + "server.json");
    WebCall::scripted = [this](const WebRequest& request) -> std::optional<WebAnswer> {
      auto path = request.url.substr(request.url.find('/', 8));
      auto reply = server->Answer({.method = "POST", .path = path, .form = request.form});
      if (!reply.file.empty()) reply.body = ReadFile(reply.file);
      return WebAnswer{.status = reply.status, .body = reply.body, .headers = reply.headers};
    };
    Page::All().at("dialogs")();
  }
  ~Dialogs() {
    WebCall::scripted = nullptr;
    Settings::Clear();
  }
  void Steps(int n) {
    while (n-- > 0) world.Step(1 / 60.f);
  }
  template <class F>
  bool Wait(F f, int frames = 1800) {
    for (; frames > 0; --frames, Steps(1))
      if (f()) return true;
    return false;
  }
  static Ptr<WindowManager> Windows() { return Common::Inst()->WindowManager; }
  bool Closed() {
    return Wait([&] { return !Windows()->IsWindowControl(); }, 600);
  }
  bool Open() {  // at rest and to be touched
    return Wait(
        [&] {
          auto all = Windows()->OpenWindows();
          return !all.empty() && all.back()->IsOpened() && !Windows()->IsWindowGuardEnabled();
        },
        600);
  }
};
}  // namespace

TEST_F(Dialogs, closeAtEachMoment) {
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  Steps(2);
  struct Row {
    const char* name;
    std::function<void()> close;
  };
  auto top = [] {
    auto all = Windows()->OpenWindows();
    return all.empty() ? nullptr : all.back();
  };
  std::vector<Row> moments;
  for (int frames : {0, 1, 3, 6, 12})
    moments.push_back({"while it opens", [=, this] {
                         Steps(frames);
                         if (auto window = top()) window->Close();
                       }});
  moments.push_back({"open", [=, this] {
                       EXPECT_TRUE(Open());
                       if (auto window = top()) window->Close();
                     }});
  moments.push_back({"twice", [=, this] {
                       EXPECT_TRUE(Open());
                       auto window = top();
                       for (int i = 0; i < 2; ++i)
                         if (window) window->Close();
                       Steps(1);
                       if (window) window->Close();
                     }});
  moments.push_back({"all together", [=, this] {
                       EXPECT_TRUE(Open());
                       Windows()->CloseAllWindow().Forget();
                     }});
  moments.push_back({"destroyed", [=, this] {
                       EXPECT_TRUE(Open());
                       if (auto window = top()) window->object()->Destroy();
                     }});

  for (auto& button : world.Find("Dialogs")->GetAll<Button>())
    for (auto& moment : moments) {
      SCOPED_TRACE(button->object()->name + ", " + moment.name);
      button->Press();
      moment.close();
      // What was still on its way opens after all, and closes as well.
      for (int i = 0; i < 8 && (Steps(2), !Wait([&] { return !Windows()->IsWindowControl(); }, 60)); ++i)
        if (auto window = top()) window->Close();
      ASSERT_TRUE(Closed());
      EXPECT_EQ(Errors::Take(), std::vector<std::string>{});
    }
}

TEST_F(Dialogs, everyNameOpens) {
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  for (auto& [name, value] : NamesOf(WindowName{}).items) {
    SCOPED_TRACE(name);
    Windows()->Open<VantorWindow>(LayerName::MAIN, WindowName(value));
    ASSERT_TRUE(Open());
    Windows()->CloseAllWindow().Forget();
    ASSERT_TRUE(Closed());
    EXPECT_EQ(Errors::Take(), std::vector<std::string>{});
  }
}
