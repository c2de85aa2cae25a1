#include <SDL.h>

#include "Engine/Device/Device.h"
#include "Engine/Ui/Display.h"
#include "Engine/Ui/Input.h"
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
