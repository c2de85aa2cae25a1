#include "Screens/Talk/Script/TalkStamp.h"

#include "Engine/Data/Format.h"
#include "Engine/Data/Text.h"

using namespace Engine;

namespace {
struct Sign {
  const char *token, *standIn, *drawn;  // the stand-ins are of the area for private use
};
constexpr Sign SIGNS[] = {{"{愛}", "\uF8F0", "<color=#ff5c9e><sprite=favorite></color>"},
                          {"{星}", "\uF8F1", "<color=#ffb41e><sprite=star></color>"},
                          {"{！}", "\uF8F2", "<color=#f04646><b>！</b></color>"},
                          {"{？}", "\uF8F3", "<color=#3c8cf0><b>？</b></color>"},
                          {"{！？}", "\uF8F4", "<color=#f04646><b>!?</b></color>"},
                          {"{汗}", "\uF8F5", "<color=#50b4f0><sprite=water_drop></color>"},
                          {"{怒}", "\uF8F6", "<color=#f04646><sprite=local_fire_department></color>"}};

std::string TagOf(const Sign& sign) { return Format("<sprite={0}>", int(&sign - SIGNS)); }
std::string ReplaceStampChar(std::string text) {
  for (auto& sign : SIGNS) text = Replace(text, TagOf(sign), sign.standIn);
  return text;
}
std::string ReplaceCharStamp(std::string text) {
  for (auto& sign : SIGNS) text = Replace(text, sign.standIn, TagOf(sign));
  return text;
}
std::string SplitMessage(std::string_view text) {
  std::string lines;
  for (int width = 0; auto character : Characters(text)) {
    if (character == "\n") {
      width = 0;
    } else if (++width > TalkStamp::MAX_WIDTH_WORD_COUNT) {
      lines += '\n';
      width = 1;
    }
    lines += character;
  }
  return lines;
}
}  // namespace

std::string TalkStamp::ToCombineStampText(std::string_view message) {
  std::string text(message);
  for (auto& sign : SIGNS) text = Replace(text, sign.token, TagOf(sign));
  return ReplaceCharStamp(SplitMessage(ReplaceStampChar(text)));
}
std::string TalkStamp::Shorten(std::string_view message, int limit) {
  const std::string text = ReplaceStampChar(std::string(message));
  return ReplaceCharStamp(LengthOf(text) < limit ? text : Cut(text, 0, limit - 1) + "…");
}
std::string TalkStamp::ToDisplayText(std::string_view message) {
  std::string text(message);
  for (auto& sign : SIGNS) text = Replace(text, TagOf(sign), sign.drawn);
  return text;
}
