/*
 * Links words to places. Each Scenery joins a painter to the light that suits it, In finds the one
 * for an address, Named does the same but falls back on STUDIO, and NamedIn turns a Japanese title
 * into a word that both of them understand. The entries live as long as the program, so the
 * pointers and references given out stay valid.
 */
#include "Sample/Art/Places.h"

using namespace Engine;

namespace Places {
namespace {
// On the light of day, of the evening, and of the stage.
const Ink NONE = Rgb(255, 255, 255);
constexpr float LEFT = -1, RIGHT = 1;
// Painter, side of the light, glow and shade. PASSERSBY has the same light as NIGHT, since its
// painter begins with NightCity.
const Scenery STUDIO{Studio, LEFT, Rgb(255, 250, 236), Rgb(222, 214, 244)},
    RAINY_STUDIO{RainyStudio, LEFT, Rgb(226, 238, 255), Rgb(196, 200, 232)},
    MEADOW{Meadow, RIGHT, Rgb(255, 252, 214), Rgb(206, 222, 246)},
    NIGHT{NightCity, LEFT, Rgb(255, 214, 190), Rgb(168, 150, 224)},
    HILL{Hill, LEFT, Rgb(214, 224, 255), Rgb(150, 156, 226)},
    SNOW{Snow, LEFT, Rgb(255, 255, 255), Rgb(186, 190, 236)},
    FIREWORKS{Fireworks, RIGHT, Rgb(255, 214, 170), Rgb(160, 144, 220)},
    CHRONICLE{Chronicle, LEFT, Rgb(255, 226, 200), Rgb(170, 150, 226)},
    CROSSING{Crossing, LEFT, Rgb(255, 250, 226), Rgb(206, 206, 240)},
    STADIUM{Stadium, LEFT, Rgb(255, 236, 190), Rgb(160, 160, 230)},
    SHOP{Shop, LEFT, Rgb(255, 244, 214), Rgb(240, 206, 222)},
    FOYER{Foyer, LEFT, Rgb(255, 236, 190), Rgb(206, 170, 222)},
    TRAIN{Train, LEFT, Rgb(255, 253, 236), Rgb(206, 204, 236)},
    BOOTH{Booth, LEFT, Rgb(255, 226, 180), Rgb(196, 170, 216)},
    PASSERSBY{Passersby, LEFT, Rgb(255, 214, 190), Rgb(168, 150, 224)},
    DAWN{Dawn, RIGHT, Rgb(255, 226, 150), Rgb(214, 180, 226)},
    STREET{Street, RIGHT, Rgb(255, 232, 170), Rgb(220, 196, 236)},
    CLOSED_STREET{ClosedStreet, RIGHT, NONE, Rgb(200, 204, 232)},
    SEASIDE{Seaside, RIGHT, Rgb(255, 253, 226), Rgb(200, 224, 250)},
    FOREST{Forest, LEFT, Rgb(255, 255, 200), Rgb(186, 220, 200)},
    ROOM{Room, LEFT, Rgb(255, 236, 190), Rgb(236, 200, 216)},
    HALL{Hall, LEFT, Rgb(255, 200, 236), Rgb(176, 150, 232)};
}  // namespace

// The order of the table decides, not where a word stands in the address. So a word that contains
// another must come before it: bg_900032 before bg_9000, and street_closed before street, or the
// longer one would never be reached.
const Scenery* In(std::string_view address) {  // the first word counts
  static constexpr std::pair<std::string_view, const Scenery*> WORDS[] = {
      {"hill", &HILL},
      {"booth", &BOOTH},
      {"train", &TRAIN},
      {"crossing", &CROSSING},
      {"survival", &CROSSING},
      {"stadium", &STADIUM},
      {"shop", &SHOP},
      {"bg_900032", &HALL},
      {"bg_9000", &FOYER},  // of the rankings and of all who are honoured
      {"chronicle", &CHRONICLE},
      {"snow", &SNOW},
      {"fireworks", &FIREWORKS},
      {"partyedit", &HALL},
      {"arena", &HALL},
      {"battle", &HALL},
      {"stage", &HALL},
      {"live", &HALL},
      {"field", &MEADOW},
      {"map", &MEADOW},
      {"quest", &MEADOW},
      {"hotel", &ROOM},
      {"dorm", &ROOM},
      {"room", &ROOM},
      {"night", &NIGHT},
      {"title", &NIGHT},
      {"passersby", &PASSERSBY},
      {"dawn", &DAWN},
      {"street_closed", &CLOSED_STREET},
      {"street", &STREET},
      {"seaside", &SEASIDE},
      {"forest", &FOREST},
      {"rainy", &RAINY_STUDIO},
      {"tuto_chara_bg02", &RAINY_STUDIO},  // the second girl loves rain
      {"home", &STUDIO},
      {"lesson", &STUDIO}};
  for (auto& [word, place] : WORDS)
    if (address.find(word) != address.npos) return place;
  return nullptr;
}
const Scenery& Named(std::string_view word) {
  auto* place = In(word);
  return place ? *place : STUDIO;
}
// Here too the first entry that fits wins, so 星見坂 has to stand before 星, which it contains;
// otherwise the hill would become a plain night. The fallback "scene" holds no word of In, so In
// gives null for it and Named the practice room.
std::string NamedIn(std::string_view title) {
  static constexpr std::pair<std::string_view, const char*> WORDS[] = {
      {"朝焼け", "dawn"}, {"商店街", "street"},  {"星見坂", "hill"}, {"ラジオ", "booth"},
      {"雨", "rainy"},    {"練習室", "lesson"},  {"海", "seaside"},  {"森", "forest"},
      {"星", "night"},    {"まよなか", "night"}, {"夜", "night"},    {"アリーナ", "stage"}};
  for (auto& [word, place] : WORDS)
    if (title.find(word) != title.npos) return place;
  return "scene";
}
}  // namespace Places
