/*
 * Runs files, preferences, settings, archives and web calls against a real folder, forked
 * processes and a server inside the test. A listener empties the data folder before each test and
 * lets background jobs run inside the call, unless a test turns that off. Tests that wait for
 * tasks or web calls create a World and step its frames until the work is done. Error messages are
 * often compared as whole texts, so a new wording in the engine has to be repeated here.
 */
#include <fcntl.h>
#include <sys/file.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>

#include <csignal>
#include <cstring>
#include <filesystem>
#include <fstream>

#include "Engine/Device/Archive.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/OwnFiles.h"
#include "Engine/Device/Platform.h"
#include "Engine/Device/Preferences.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Engine/Device/WebServer.h"
#include "Engine/StepUntil.h"

using namespace Engine;

namespace {
// Every test begins with an empty data folder of its own.
struct FreshFolder : testing::EmptyTestEventListener {
  // The process id keeps test programs that run at the same time out of each other's folder.
  std::string folder =
      (std::filesystem::temp_directory_path() / ("client-test-" + std::to_string(getpid()))).string();
  void OnTestStart(const testing::TestInfo&) override {
    // Comes first, because SetDataFolder makes the folder anew and checks that it can be written.
    Remove();
    SetDataFolder(folder);
    // Set again for each test, since one of them switches it off and leaves it so.
    BackgroundJob::atOnce = true;
  }
  void OnTestProgramEnd(const testing::UnitTest&) override { Remove(); }
  void Remove() {
    Preferences::Close();
    while (BackgroundJob::running > 0) usleep(200);  // they may still write there
    std::filesystem::remove_all(folder);
  }
};
// The comma expression turns the registration into an initializer, so it happens before the tests
// run. Append takes ownership of the listener; nothing here deletes it.
const int freshFolder = (testing::UnitTest::GetInstance()->listeners().Append(new FreshFolder), 0);

// Gives "none" when nothing is thrown, so an error that fails to appear shows up as a wrong text
// in the comparison.
template <class F>
std::string ErrorOf(F f) {
  try {
    f();
  } catch (const std::exception& e) {
    return e.what();
  }
  return "none";
}
// Writes straight into the place, without the second file and the rename of WriteFile, to plant
// damaged or foreign content. The stream is a temporary, so the file is closed when the statement
// ends.
void Spill(const std::string& path, std::string_view text) { std::ofstream(path, std::ios::binary) << text; }
}  // namespace

TEST(Files, ReplacedWholeOrNotAtAll) {
  // Neither folder exists yet, so the first write has to make both.
  std::string path = DataFolder() + "deep/er/save.dat", old(100'000, 'a');
  WriteFile(path, old);
  std::string text = old + "b";
  // No room: the write stops in the middle.
  symlink("/dev/full", (path + ".new").c_str());
  try {
    WriteFile(path, text);
    FAIL();
  } catch (const FileError& e) {
    // Opening the ".new" file follows the link, and /dev/full answers each write with ENOSPC,
    // which becomes FULL.
    EXPECT_EQ(e.kind, FileError::FULL);
    EXPECT_EQ(e.what(), "cannot write " + path + ": the disk is full");
  }
  // The failed write removed only the link beside the file; the rename was never reached.
  EXPECT_EQ(ReadFile(path), old);
  // What a killed program left beside it does no harm.
  Spill(path + ".new", "half");
  WriteFile(path, text);
  EXPECT_EQ(ReadFile(path), text);
  EXPECT_FALSE(FileExists(path + ".new"));

  // The path is a regular file by now, so no folder can be made of it. A find result of 0 means
  // that the message begins with this text; the reason after it is left open.
  EXPECT_EQ(ErrorOf([&] { WriteFile(path + "/below", ""); }).find("cannot make the folder " + path), 0);
  EXPECT_EQ(ErrorOf([&] { ReadFile(path + "x"); }),
            "cannot read " + path + "x: there is no such file or folder");
}

// The system kills it at a certain byte of a write, so that every try hits one.
TEST(Files, NothingIsLostWhenTheProgramIsKilled) {
  const std::string path = DataFolder() + "state", old(100'000, 'a'), text(200'000, 'b');
  WriteFile(path, old);
  Preferences::Set("key", old);
  // Closed before the fork, so that the child opens the store itself and does not share an open
  // one with its parent.
  Preferences::Close();
  // The limits run from 10'000 to 10'000 + 12'000 * 15 = 190'000 bytes. All lie below the 200'000
  // bytes of the new text, so no child can finish its write.
  for (rlim_t kill = 0; kill < 16; ++kill) {
    const pid_t child = fork();
    if (child == 0) {
      const rlimit noDump{}, longest{10'000 + 12'000 * kill, RLIM_INFINITY};
      // Sixteen children die by a signal that would otherwise leave a core dump each.
      setrlimit(RLIMIT_CORE, &noDump);
      setrlimit(RLIMIT_FSIZE, &longest);
      // An ignored signal stays ignored in a forked child, and another test here ignores this one.
      // With the default action the write kills the child instead of returning an error.
      std::signal(SIGXFSZ, SIG_DFL);
      // Odd rounds hit the preferences, even ones the plain file.
      if (kill % 2)
        Preferences::Set("key", text);
      else
        WriteFile(path, text);
      // Reached only if the write was not stopped; the parent then sees a normal exit and the
      // signal check fails. _exit also skips the exit handlers that the child inherited from the
      // test program.
      _exit(0);
    }
    int status = 0;
    waitpid(child, &status, 0);
    EXPECT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == SIGXFSZ);
    // Compared inside EXPECT_TRUE, so that a failure does not print 100'000 letters.
    EXPECT_TRUE(ReadFile(path) == old);
    EXPECT_TRUE(Preferences::Find("key") == old);
    // Find has opened the store in the parent; it must be closed again before the next fork.
    Preferences::Close();
  }
}

TEST(Files, LastWriteWinsAndCallersGoOnInTheFrame) {
  // With jobs on other threads, the fifty writes may reach the disk in any order.
  BackgroundJob::atOnce = false;
  World world;
  std::string path = DataFolder() + "state";
  std::vector<Task<>> writes;
  for (int i = 0; i < 50; ++i) writes.push_back(WriteFileAsync(path, std::to_string(i)));
  // Each call above took its turn when it was made, so this one holds the highest. A job that
  // comes later finds a newer text written and leaves the file alone.
  WriteFile(path, "last");
  Task<> all = WhenAll(std::move(writes));
  ASSERT_TRUE(StepUntil([&] { return all.done(); }));
  EXPECT_EQ(ReadFile(path), "last");

  std::string error;
  // The target is passed as a parameter because parameters live in the coroutine's frame, while
  // captures would stay in the lambda object.
  auto fail = [](std::string* to) -> Task<> {
    try {
      co_await ReadFileAsync("/nowhere");
    } catch (const FileError& e) {
      *to = e.what();
    }
  };
  auto t = fail(&error);
  ASSERT_TRUE(StepUntil([&] { return t.done(); }));
  EXPECT_EQ(error, "cannot read /nowhere: there is no such file or folder");
}

TEST(PreferenceStore, KeepsEverythingThroughDamage) {
  std::string big(3000, 'x'), path = DataFolder() + "preferences.db";
  Preferences::Set("empty", "");
  // A hundred values of about 3000 bytes make the store some 300'000 bytes long, so the damage
  // below hits its contents and not just its end.
  for (int i = 0; i < 100; ++i) Preferences::Set("key" + std::to_string(i), big + std::to_string(i));
  Preferences::Remove("key7");
  Preferences::Close();
  // An empty value is not the same as a missing one, which gives nullopt.
  EXPECT_EQ(Preferences::Find("empty"), "");
  EXPECT_EQ(Preferences::Find("key7"), std::nullopt);
  EXPECT_EQ(Preferences::Find("key99"), big + "99");
  Preferences::Close();

  std::string file = ReadFile(path);
  // Overwrites 10'000 bytes and leaves the last 10'000 as they were, so the length of the file
  // does not give the damage away.
  std::fill(file.end() - 20'000, file.end() - 10'000, '\xff');
  Spill(path, file);
  EXPECT_EQ(Preferences::Find("empty"), "");  // saved from the part before the damage
  auto errors = Errors::Take();
  ASSERT_EQ(errors.size(), 1u);
  EXPECT_NE(errors[0].find("was set aside as " + path + ".damaged-"), std::string::npos) << errors[0];
  Preferences::Close();

  Spill(path, "not a store at all, but long enough to be taken for one by its size");
  // The first access after the damage is a write this time; it has to succeed in a new store that
  // holds nothing else.
  Preferences::Set("a", "b");
  EXPECT_EQ(Preferences::Keys(), std::vector<std::string>{"a"});
  EXPECT_EQ(Errors::Take().size(), 1u);
  int kept = 0;
  for (auto& f : std::filesystem::directory_iterator(DataFolder()))
    kept += f.path().string().find(".damaged-") != std::string::npos && f.path().extension() != ".shm";
  // Two stores were damaged, so at least two files must have been set aside. Those ending in .shm
  // do not count.
  EXPECT_GE(kept, 2);
}

// A process of its own, whose files may not grow: as on a full disk.
TEST(PreferenceStore, WhatTheDiskDoesNotTakeCountsAndIsStoredLater) {
  Preferences::Set("old", "1");
  Preferences::Set("gone", "1");
  // Static, so that the callback needs no capture; set back to 0 in case the test is repeated in
  // one process.
  static int told;
  told = 0;
  Preferences::notStored = [] { ++told; };
  rlimit usual;
  getrlimit(RLIMIT_FSIZE, &usual);
  // Changes only the soft limit. The hard one keeps its value, so the process may raise the soft
  // limit again later.
  const auto limit = [&](rlim_t size) {
    const rlimit full{size, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
  };
  // While the signal is ignored, a write beyond the limit fails with EFBIG instead of ending the
  // process.
  signal(SIGXFSZ, SIG_IGN);
  limit(1);
  Preferences::Set("new", "2");
  Preferences::Remove("gone");
  EXPECT_EQ(Preferences::Find("new"), "2");
  EXPECT_EQ(Preferences::Keys(), (std::vector<std::string>{"new", "old"}));
  // Two changes could not be stored, yet the callback and the error list hear of it once.
  EXPECT_EQ(told, 1);
  EXPECT_EQ(Errors::Take().size(), 1u);
  limit(usual.rlim_cur);
  // This write has room again and must take the earlier changes with it: after reopening, "new" is
  // there and "gone" is not.
  Preferences::Set("last", "3");
  Preferences::Close();
  EXPECT_EQ(Preferences::Keys(), (std::vector<std::string>{"last", "new", "old"}));
  Preferences::notStored = {};
}

TEST(PreferenceStore, OutlivesItsFolderAndWhatStandsInItsPlace) {
  Preferences::Set("a", "1");
  std::filesystem::remove_all(DataFolder());  // while the program runs
  Preferences::Set("b", "2");
  Preferences::Close();
  // The stored "a" was deleted along with the folder, so it can only come back from what the
  // running program still held.
  EXPECT_EQ(Preferences::Keys(), (std::vector<std::string>{"a", "b"}));

  Preferences::Close();
  const std::string path = DataFolder() + "preferences.db", own = DataFolder() + "own";
  std::filesystem::remove(path);
  // A folder with something in it cannot be removed by a plain unlink or rmdir, which makes it the
  // hardest thing to find in a file's place.
  std::filesystem::create_directories(path + "/folder");
  std::filesystem::create_directories(own + "/folder");
  EXPECT_EQ(Preferences::Find("a"), std::nullopt);
  EXPECT_EQ(ReadOwnFile(own), std::nullopt);
  EXPECT_FALSE(FileExists(own));
  // Two obstacles stood in the way, and each is reported.
  EXPECT_EQ(Errors::Take().size(), 2u);
}

TEST(Files, OneProgramToAFolder) {
  EXPECT_TRUE(ClaimDataFolder());
  int status = 0;
  // A flock belongs to the opened file, not to the process. The child opens the file anew and
  // therefore competes with its parent's lock; being refused makes the comparison false and the
  // exit status 0.
  if (const pid_t other = fork(); other == 0)
    _exit(flock(open((DataFolder() + "in-use").c_str(), O_RDWR), LOCK_EX | LOCK_NB) == 0);
  else
    waitpid(other, &status, 0);
  EXPECT_EQ(status, 0);
}

TEST(SettingsFile, NamesFileLineAndWhatWasExpected) {
  Settings::Clear();
  std::string a = DataFolder() + "a", b = DataFolder() + "b";
  Spill(a, "# addresses\nROOT = http://127.0.0.1:1/\n\nCOUNT = 12\nON = maybe\n");
  Settings::Load(a);
  EXPECT_EQ(Settings::Folder("ROOT"), "http://127.0.0.1:1/");
  EXPECT_EQ(Settings::Number("COUNT"), 12);
  EXPECT_EQ(ErrorOf([] { Settings::Flag("ON"); }), a + ":5: ON must be yes or no, not \"maybe\"");
  EXPECT_EQ(ErrorOf([] { Settings::Key("ON"); }), a + ":5: ON must be 16 bytes as Base64 text");
  EXPECT_EQ(ErrorOf([] { Settings::Text("OFF"); }), "no setting OFF in " + a);
  Spill(b, "COUNT=a lot\nROOOT=x");
  EXPECT_EQ(ErrorOf([&] { Settings::Load(b); }), b + ":2: there is no setting ROOOT; did you mean ROOT?");
  EXPECT_EQ(ErrorOf([] { Settings::Set("COLOUR", "red"); }),
            "there is no setting COLOUR; there are COUNT, ON, ROOT");
  EXPECT_EQ(ErrorOf([] { Settings::Number("COUNT"); }),
            b + ":1: COUNT must be a whole number, not \"a lot\"");
  Spill(b, "just words");
  EXPECT_EQ(ErrorOf([&] { Settings::Load(b); }), b + ":1: expected NAME = value, found \"just words\"");
  Settings::Clear();
}

TEST(ArchiveFile, OpensWhatItPacksAndNothingDamaged) {
  std::string text(10'000, 'a'), noise;
  for (int i = 0; i < 5000; ++i) noise += char(i * i * 7 >> 3);
  std::string packed = Archive::Pack({{"a/text.txt", text}, {"絵.png", noise}, {"empty", ""}});
  // The 77 bytes in front stand for a file that has an archive somewhere inside; the offset is
  // handed to the constructor.
  std::string path = DataFolder() + "x.zip", before(77, '?');
  WriteFile(path, before + packed);
  auto open = [&](uint32_t sum) { return std::make_unique<Archive>(path, before.size(), sum); };
  auto archive = open(Archive::Checksum(packed));
  // An opened archive must go on reading after its file has lost its name.
  RemoveFile(path);
  EXPECT_EQ(archive->Read("a/text.txt"), text);
  EXPECT_EQ(archive->Read("絵.png"), noise);
  EXPECT_EQ(archive->Read("empty"), "");
  EXPECT_EQ(archive->Names().size(), 3u);
  EXPECT_THROW(archive->Read("b"), ArchiveError);

  std::string damaged = before + packed;
  damaged[1000] ^= 1;
  WriteFile(path, damaged);
  EXPECT_EQ(ErrorOf([&] { open(Archive::Checksum(packed)); }), path + ": its content is damaged");
  // With a sum of 0 the damaged archive still opens, and the fault comes out only when the entry
  // is read.
  EXPECT_EQ(ErrorOf([&] { open(0)->Read("絵.png"); }), path + ": 絵.png is damaged");
  // Cuts inside the bytes in front, among the entries, and 77 bytes before the end, since
  // packed.size() leaves out the part in front.
  for (size_t cut : {size_t(10), size_t(500), packed.size()}) {
    WriteFile(path, (before + packed).substr(0, cut));
    EXPECT_THROW(open(0), ArchiveError) << cut;
  }
}

// Whoever packs an archive may claim what he likes about it: nothing is written anywhere, no memory is taken
// on his word, and every lie is an error.
TEST(ArchiveFile, BelievesNoClaims) {
  const std::string path = DataFolder() + "x.zip";
  const std::string packed = Archive::Pack({{"../../outside", std::string(5000, 'a')}, {"/etc/passwd", "b"}});
  WriteFile(path, packed);
  EXPECT_EQ(Archive(path).Read("/etc/passwd"), "b");  // a name is only a name
  EXPECT_FALSE(FileExists(DataFolder() + "../../outside"));

  // These are the ZIP signatures of an entry in the central list and of the end record. The first
  // entry found is "../../outside", the one read below.
  const size_t list = packed.find("PK\x01\x02"), end = packed.rfind("PK\x05\x06");
  struct Lie {
    size_t at;
    const char* about;
  };
  for (auto lie :
       {Lie{list + 20, "its packed size"}, Lie{list + 24, "its size"}, Lie{list + 28, "its name's length"},
        Lie{list + 42, "its place"}, Lie{end + 12, "the list's length"}, Lie{end + 16, "the list's place"}})
    for (uint32_t claim : {0xffffffffu, 0x7fffffffu, 1u}) {
      // A new copy for each round, so that exactly one field lies at a time.
      std::string hostile = packed;
      // The name's length is a field of two bytes; four would also overwrite the length that
      // follows it.
      std::memcpy(hostile.data() + lie.at, &claim, lie.about == std::string("its name's length") ? 2 : 4);
      WriteFile(path, hostile);
      EXPECT_THROW(Archive(path).Read("../../outside"), ArchiveError) << lie.about << " " << claim;
    }
}

TEST(Web, FormsFilesAndFailures) {
  World world;
  std::string big(3'000'000, 'z');
  WebServer server([&](const WebServer::Request& r) {
    WebServer::Reply reply;
    if (r.path == "/form") {
      reply.headers = {{"X-Answer", "yes"}};
      for (auto& [name, value] : r.form) reply.body += name + "=" + value + ";";
      // Asked for in small letters although the call sends Accept-ViewType: header names do not
      // depend on case.
      if (auto* h = r.Header("accept-viewtype")) reply.body += "view" + *h;
    } else if (r.path == "/silent")
      reply.silent = true;
    else if (r.path == "/slow")
      reply.body = big, reply.pace = 10;
    else {
      reply.status = r.path == "/missing" ? 404 : 200;
      reply.body = r.path == "/missing" ? "no such page" : big;
      if (r.path == "/cut") reply.cut = 1'000'000;
    }
    return reply;
  });
  // Puts the server's address in front, steps frames until the call has ended and returns it for
  // inspection.
  auto ended = [&](WebRequest request) {
    request.url = server.url() + request.url;
    WebCall call(std::move(request));
    EXPECT_TRUE(StepUntil([&] { return call.done(); }));
    return call;
  };
  WebRequest form{
      .url = "form", .headers = {{"Accept-ViewType", "7"}}, .form = {{"p", "a+b/c=&あ"}, {"q", ""}}};
  auto call = ended(form);
  EXPECT_EQ(call.body(), "p=a+b/c=&あ;q=;view7");
  EXPECT_EQ(call.header("x-answer"), "yes");
  // A zero byte, a line break and two dashes resemble the borders between parts. The size 6 is
  // given because the text would otherwise end at its zero byte.
  form.parts = {{.name = "png", .data = std::string("\0\r\n--\xff", 6)}};
  EXPECT_EQ(ended(form).body(), "p=a+b/c=&あ;q=;png=" + std::string("\0\r\n--\xff", 6) + ";view7");

  std::string file = DataFolder() + "download";
  call = ended({.url = "big", .file = file});
  EXPECT_EQ(ReadFile(file), big);
  EXPECT_EQ(call.received(), int64_t(big.size()));
  EXPECT_EQ(call.progress(), 1);
  // What goes into a file is not kept in memory as well.
  EXPECT_TRUE(call.body().empty());
  struct Case {
    const char* url;
    double timeout;
    int status;
    bool failed, timedOut;
  };
  // The three outcomes differ: a 404 is a complete answer and no failure, a line cut after
  // 1'000'000 of 3'000'000 bytes keeps its status 200 but fails, and silence ends in a timeout
  // without a status.
  for (auto c :
       {Case{"missing", 0, 404, false, false}, {"cut", 0, 200, true, false}, {"silent", .1, 0, true, true}}) {
    call = ended({.url = c.url, .file = file, .timeout = c.timeout});
    EXPECT_EQ(call.status(), c.status) << c.url;
    EXPECT_EQ(call.failed(), c.failed) << c.url;
    EXPECT_EQ(call.timedOut(), c.timedOut) << c.url;
    EXPECT_EQ(call.error().empty(), !c.failed) << c.url;
    // The complete download from before had the same path, so it is gone as well.
    EXPECT_FALSE(FileExists(file)) << c.url;  // nothing half is left behind
  }
  call = ended({.url = "big", .file = "/nowhere/x"});
  EXPECT_EQ(call.error(), "cannot write /nowhere/x: No such file or directory");

  WebCall slow({.url = server.url() + "slow", .file = file});
  ASSERT_TRUE(StepUntil([&] { return slow.received() > 0; }));
  EXPECT_LT(slow.progress(), 1);
  slow.Cancel();
  EXPECT_EQ(slow.error(), "cancelled");
  // Starts right after the cancelled call, which must not disturb or delete the new download.
  call = ended({.url = "big", .file = file});  // the same file at once
  EXPECT_EQ(ReadFile(file), big);
}

// A server that keeps connections open carries out an order, and the line dies before it can tell.
TEST(Web, NoPostIsSentTwice) {
  World world;
  std::atomic<int> orders = 0;
  // The second order is counted before its answer is withheld, as with a server that acts and then
  // loses the line.
  WebServer server(
      [&](const WebServer::Request&) { return WebServer::Reply{.status = ++orders == 2 ? 0 : 200}; });
  for (bool isLost : {false, true, false}) {
    WebCall call({.url = server.url(), .form = {{"buy", "1"}}});
    ASSERT_TRUE(StepUntil([&] { return call.done(); }));
    EXPECT_EQ(call.failed(), isLost);
  }
  // Three calls, three orders: sending the lost one again would have made four.
  EXPECT_EQ(orders, 3);
}

TEST(Web, LocalPlatformForwardsToTheGameServer) {
  World world;
  // Answers take the place of the network; an address of "down" gives an error, others send back
  // their first field with status 403.
  WebCall::scripted = [](const WebRequest& r) -> std::optional<WebAnswer> {
    if (r.url == "down") return WebAnswer{.error = "no route"};
    return WebAnswer{.status = 403, .body = r.form[0].first + r.form[0].second};
  };
  auto platform = MakeLocalPlatform();
  std::string log;
  // The lambda is a temporary that is gone after this statement while the coroutine goes on, so it
  // receives pointers as parameters and captures nothing.
  auto talk = [](Platform* p, std::string* log) -> Task<> {
    auto init = co_await p->Initialize({});
    // Drawn as 10'000'000 plus at most 89'999'999, the id has 8 digits; the second call must give
    // the same one.
    auto again = co_await p->Initialize({});
    *log += init.gamesId.size() == 8 && init.gamesId == again.gamesId ? "same player " : "?";
    auto posted = co_await p->PostMakeRequest("up", {{"c", "Index"}});
    *log += std::to_string(posted.httpStatus) + posted.body;
    try {
      co_await p->PostMakeRequest("down", {});
    } catch (const PlatformError& e) {
      *log += e.what();
    }
  }(platform.get(), &log);
  for (int i = 0; i < 10; ++i) world.Step(1 / 60.f);
  EXPECT_TRUE(talk.done());
  // The body "cIndex" arrives as Base64, "Y0luZGV4", and the 403 is passed on as an answer; only
  // the failed call throws.
  EXPECT_EQ(log, "same player 403Y0luZGV4no route");
  // Shared by all web calls of the process, so it must not outlast this test.
  WebCall::scripted = nullptr;
}
