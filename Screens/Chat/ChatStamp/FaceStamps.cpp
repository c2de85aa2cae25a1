#include "Screens/Chat/ChatStamp/FaceStamps.h"

#include "Engine/Draw/Text.h"
#include "Screens/Chat/ConstChat.h"

using namespace Engine;

namespace {
struct Face {
  const char *sprite, *sign, *colour;
};
constexpr auto YELLOW = "#f5a40a", PINK = "#ff5a96", BLUE = "#4890f0", GREEN = "#14b48c";
constexpr Face FACES[] = {{"stamp_001001", "emoji_emotions", YELLOW},
                          {"stamp_002001", "sentiment_very_satisfied", YELLOW},
                          {"stamp_003001", "sentiment_satisfied", YELLOW},
                          {"stamp_004001", "sentiment_neutral", YELLOW},
                          {"stamp_005001", "sentiment_dissatisfied", BLUE},
                          {"stamp_006001", "mood_bad", BLUE},
                          {"stamp_007001", "sentiment_very_dissatisfied", BLUE},
                          {"stamp_008001", "face_retouching_natural", PINK},
                          {"stamp_009001", "favorite", PINK},
                          {"stamp_010001", "star", YELLOW},
                          {"stamp_011001", "thumb_up", BLUE},
                          {"stamp_012001", "music_note", GREEN},
                          {"stamp_013001", "mic", PINK},
                          {"stamp_014001", "celebration", PINK},
                          {"stamp_015001", "cake", PINK},
                          {"stamp_016001", "emoji_events", YELLOW},
                          {"stamp_017001", "wb_sunny", YELLOW},
                          {"stamp_018001", "bedtime", BLUE},
                          {"stamp_019001", "local_florist", GREEN},
                          {"stamp_020001", "pets", GREEN},
                          {"stamp_801001", "auto_awesome", YELLOW}};

std::string Sent(const Face& face) { return ConstChat::CreateKaoStampUnicodeToChar(face.sprite); }
}  // namespace

const std::vector<std::string>& FaceStamps::All() {
  static const auto all = [] {
    std::vector<std::string> characters;
    for (auto& face : FACES) characters.push_back(Sent(face));
    return characters;
  }();
  return all;
}
std::string FaceStamps::ToSigns(std::string message) {
  for (auto& face : FACES) message = Replace(message, Sent(face), Symbol(face.sign));
  return message;
}
std::string FaceStamps::ToColouredSigns(std::string message) {
  for (auto& face : FACES)
    message = Replace(message, Sent(face), Format("<color={0}>{1}</color>", face.colour, Symbol(face.sign)));
  return message;
}
std::string FaceStamps::FromSigns(std::string typed) {
  for (auto& face : FACES) typed = Replace(typed, Symbol(face.sign), Sent(face));
  return typed;
}
