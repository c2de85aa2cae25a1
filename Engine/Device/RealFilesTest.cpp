/*
 * Puts empty picture, figure and sound files into a folder and checks that loading them still
 * gives something to use. It then checks that the log names what is generated, once each, and
 * leaves out what is damaged.
 */
#include "Engine/Device/Files.h"
#include "Engine/Figure/FigureStore.h"
#include "Engine/Sound/Sound.h"
#include "Engine/StepUntil.h"

using namespace Engine;

// Whoever makes the real pictures, figures and sounds is never locked out, and learns what to call them.
TEST(RealFiles, GiveWayToTheirStandInsWhenDamaged) {
  World world;
  std::string log;
  // The log function and picture folders are global, so they are put back even when an ASSERT
  // returns early.
  const Finally restore(
      [before = std::exchange(Log::written, [&](LogType, auto& line) { log += line + "\n"; })] {
        Log::written = before;
        Pictures::folders.clear();
      });
  const std::string folder = DataFolder() + "art";
  Pictures::folders = {folder};
  AddSoundFolder(folder);
  static const Figures::Drawer drawer("Figure/", [](const std::string&) {
    return std::make_shared<FigureModel>("bone drawn - 0 0", Picture(1, 1));
  });
  for (auto* file : {"Bg/damaged.png", "Figure/damaged.fig", "Figure/damaged.png", "Sound/damaged.ogg"})
    WriteFile(folder + "/" + file, "");
  // This figure has no picture beside it, so the drawn one must take its place as well.
  WriteFile(folder + "/Figure/alone.fig", "bone a - 0 0\nimage i 0 0 9 9 0 0 9 9\npic i a\n");
  // The brackets are part of the file name; the width of 7 proves below that this file was used.
  WriteFile(folder + "/Bg/sheet.png[part].png", Pictures::ToPng(Picture(7, 5)));

  EXPECT_TRUE(LoadPicture("Bg/damaged.png"));
  EXPECT_EQ(LoadPicture("Bg/sheet.png[part]").width(), 7);
  for (auto* figure : {"Figure/damaged", "Figure/alone"})
    EXPECT_EQ(Figures::Load(figure)->model->bones.at(0).name, "drawn") << figure;
  const auto sound = [](std::string address) -> Task<> { EXPECT_TRUE(co_await LoadSound(address)); };
  for (auto* address : {"Sound/damaged.ogg", "Sound/se_x.ogg", "Sound/se_x.ogg"}) {
    const Task<> loading = sound(address);
    ASSERT_TRUE(StepUntil([&] { return loading.done(); }));
  }
  EXPECT_EQ(log.find("damaged"), log.npos) << "the terminal has told of it";
  LoadPicture("Bg/new.png", {40, 30});
  EXPECT_TRUE(log.ends_with("stand-in: Bg/new.png, 40x30\n")) << log;
  // The other line is for se_x, loaded twice but told once.
  EXPECT_EQ(std::ranges::count(log, '\n'), 2) << log;
}
