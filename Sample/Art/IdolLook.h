// Who an idol is to look at. The same number always gives the same girl, as icon, portrait and small figure.
#pragma once
#include "Engine/Core/Enum.h"
#include "Engine/Draw/Sketch.h"

ENUM(Costume, FRILLS, SAILOR, UNIFORM, SPORTS, GOTHIC, PARADE, FAIRY, CASUAL, GOWN, KIMONO, APRON, COAT, CAPE,
     HAPPI, HOODIE, TEE)
ENUM(Print, PLAIN, STARS, DOTS, FLOWERS, SNOW, DROPS, LEAVES, FIREWORKS)  // on the cloth
// The first seven are the girls' own, the others belong to costumes.
ENUM(HeadWear, BOW, STARS, FLOWER, BAND, EARRINGS, RIBBONS, CROWN, TIARA, MOON, SANTA, CAP, CAT_EARS, WITCH,
     PLUMES, BERET, GOGGLES, SNOWFLAKE, HEADBAND, LEAVES, TOP_HAT, LACE, HAIRPIN, NONE, SUN_HAT, KERCHIEF,
     HEADSET)
// Of guests.
enum class EyeWear { NONE, GLASSES, SUNGLASSES, SHADOWS };
enum class Prop { NONE, PENLIGHTS, BINOCULARS, TOWEL, RED_PEN, PASS, SHIELD, BANKNOTES };

struct IdolLook {
  IdolLook(int camp, int number);
  int camp, number;
  Engine::Ink hair, tips, iris, skin, dress, white, gold, line;
  enum Back { LONG, BOB, TWO_TAILS, SIDE_TAIL, WAVES, BUNS, PONYTAIL, SHORT } back;
  enum Front { SWEPT_LOCKS, STRAIGHT, SWEPT, PARTED, ROUND } front;
  HeadWear extra;
  bool strand;  // one that stands up
  Costume costume;
  std::optional<Engine::Ink> second;  // of the costume's colours
  Print print = Print::PLAIN;
  EyeWear eyeWear = EyeWear::NONE;
  Prop prop = Prop::NONE;
  std::string face;  // in pictures; none: as her number has it
};
std::optional<IdolLook> GuestLook(int unit);  // for fans, staff and bosses
Engine::Ink CampColor(int camp);              // 1 to 7; others are grey
Engine::Ink RankColor(int frame);             // 0 to 7

namespace Engine {
class FigureModel;
}
// Both have the same bones and parameters for every idol. Costumes beyond her own are skins, named as given.
struct IdolSkin {
  std::string name;
  Costume costume;
};
std::shared_ptr<Engine::FigureModel> DrawSmallIdol(const IdolLook& look, float zoom,
                                                   const std::vector<IdolSkin>& skins = {});
std::shared_ptr<Engine::FigureModel> DrawLargeIdol(const IdolLook& look, float zoom);
