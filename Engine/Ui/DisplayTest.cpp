#include <SDL.h>

#include "Engine/Device/Device.h"
#include "Engine/Ui/Display.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/InputField.h"
#include "Engine/Ui/Make.h"

using namespace Engine;

TEST(Display, copiesAndTakesLongTextsOfInputMethods) {
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
  World world;
  Display display("test");
  Device::SetClipboard("花");
  char* copied = SDL_GetClipboardText();
  EXPECT_STREQ(copied, "花");
  SDL_free(copied);

  const char* text = "ひとつの文を変換している";
  SDL_Event composed{.editExt = {.type = SDL_TEXTEDITING_EXT, .text = SDL_strdup(text)}};
  SDL_PushEvent(&composed);
  display.Poll();
  EXPECT_EQ(Input::composed(), text);
}

// Some input methods hand in an unfinished word when the next field is typed into.
TEST(Display, keepsAnUnfinishedWordOutOfTheNextFieldWhateverIsPressedBetween) {
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
  World world;
  Display display("test");
  auto root = SceneObject::Create("Root");
  root->Add<Element>();
  root->Add<Canvas>();
  auto name = Make::Field("Name", root, ""), comment = Make::Field("Comment", root, "");
  const auto poll = [&](std::initializer_list<const char*> events) {  // a text, or none for a key
    for (auto* text : events) {
      SDL_Event event{.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_F1}}};
      if (text) event.text = {.type = SDL_TEXTINPUT};
      if (text) std::strcpy(event.text.text, text);
      SDL_PushEvent(&event);
    }
    display.Poll();
    world.Step(0);
  };
  name->Focus();
  Input::Compose("花子");
  name->Unfocus();
  poll({nullptr});
  comment->Focus();
  poll({"花子"});
  EXPECT_EQ(name->text() + "," + comment->text(), "花子,");

  Input::Compose("花子");
  comment->Unfocus();
  name->Focus();
  poll({nullptr, "花", nullptr, "子"});
  EXPECT_EQ(name->text() + "," + comment->text(), "花子花子,花子") << "typed again";
}

namespace {
struct Dragged : Component, DragHandler {
  int drags = 0;
  void OnDrag(const Pointer&) override { ++drags; }
};
}  // namespace
// It goes up over the window that has the focus now, and this one never hears of it.
TEST(Display, whatIsHeldIsLetGoOfWithTheFocus) {
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
  World world;
  Display display("test");
  auto root = SceneObject::Create("Root");
  root->Add<Element>();
  root->Add<Canvas>();
  auto touched = Make::Box("Touched", root, Make::PanelLook(), {800, 800})->object();
  int clicks = 0;
  touched->Add<TouchEvents>()->clicked.Add(nullptr, [&](Pointer) { ++clicks; });
  const auto dragged = touched->Add<Dragged>();
  const auto poll = [&](SDL_Event event) {
    SDL_PushEvent(&event);
    display.Poll();
    world.Step(0);
  };
  const SDL_Event press{
      .button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 960, .y = 540}},
      release{.button = {.type = SDL_MOUSEBUTTONUP, .button = SDL_BUTTON_LEFT, .x = 960, .y = 540}},
      leave{.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}};
  for (auto& event : {press, leave, release}) poll(event);
  EXPECT_EQ(clicks, 0);
  poll(press), poll(leave);
  EXPECT_FALSE(Input::Up()) << "whoever polls would take it for a tap";
  poll({.motion = {.type = SDL_MOUSEMOTION, .x = 960, .y = 800}});
  EXPECT_EQ(dragged->drags, 0);
  EXPECT_FALSE(Input::Held());
  poll(press), poll(release);
  EXPECT_EQ(clicks, 1);
}
