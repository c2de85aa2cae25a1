// Who an idol is to look at. The same number always gives the same girl, as icon, portrait and small figure.
#pragma once
#include "Engine/Core/Enum.h"
#include "Engine/Draw/Sketch.h"

ENUM(Costume, FRILLS, SAILOR, UNIFORM, SPORTS, GOTHIC, PARADE, FAIRY, CASUAL, GOWN, KIMONO, APRON, COAT, CAPE,
     HAPPI, HOODIE, TEE)
ENUM(Print, PLAIN, STARS, DOTS, FLOWERS, SNOW, DROPS, LEAVES, FIREWORKS)  // on the cloth
// The first six are the girls' own, the others belong to costumes.
ENUM(HeadWear, BOW, STARS, FLOWER, BAND, EARRINGS, RIBBONS, TIARA, MOON, SANTA, CAP, CAT_EARS, WITCH, PLUMES,
     BERET, GOGGLES, SNOWFLAKE, HEADBAND, LEAVES, TOP_HAT, LACE, HAIRPIN, NONE, SUN_HAT, KERCHIEF, HEADSET)
ENUM(BackHair, LONG, BOB, TWO_TAILS, SIDE_TAIL, WAVES, BUNS, PONYTAIL, SHORT, BRAIDS)
ENUM(FrontHair, LOCKS, STRAIGHT, SWEPT, PARTED, ROUND, WILD, CUT_SHORT)
ENUM(Eyes, ROUND, GENTLE, SHARP, NARROW, ALMOND, SLEEPY)
ENUM(Brows, SOFT, STRAIGHT, BOLD, FINE, SHORT)
ENUM(Chin, ROUND, OVAL, POINTED, FIRM)
ENUM(Lips, SOFT, WIDE, CAT, ASKEW, SMALL)
ENUM(Mark, NONE, MOLE, FRECKLES, FANG, PLASTER)
ENUM(EyeWear, NONE, GLASSES, SUNGLASSES, SHADOWS)
enum class Prop { NONE, PENLIGHTS, TOWEL, RED_PEN, PASS, SHIELD, BANKNOTES };

// By which she is known whatever she wears.
struct IdolFeatures {
  FIELDS(back, front, eyes, brows, chin, lips, mark, head_wear, eye_wear, strand, broad, stand, smile, mood)
  BackHair back = BackHair::LONG;
  FrontHair front = FrontHair::LOCKS;
  Eyes eyes = Eyes::ROUND;
  Brows brows = Brows::SOFT;
  Chin chin = Chin::ROUND;
  Lips lips = Lips::SOFT;
  Mark mark = Mark::NONE;
  HeadWear head_wear = HeadWear::NONE;
  EyeWear eye_wear = EyeWear::NONE;
  bool strand = false;           // of hair that stands up
  float broad = 1;               // her build
  std::string stand = "loop01";  // the motion in which she rests
  std::string smile = "happy";   // the face that she makes when she is content
  std::string mood;              // numbers of her face at rest: "eye=.8 tilt=.2"
};

struct IdolLook : IdolFeatures {
  IdolLook(int camp, int number);
  int camp, number;
  Engine::Ink hair, tips, iris, skin, dress, white, gold, line;
  float height = 157;  // in centimetres
  Costume costume;
  std::optional<Engine::Ink> second;  // of the costume's colours
  Print print = Print::PLAIN;
  Prop prop = Prop::NONE;
  std::string face;  // in pictures; none: her smile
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
constexpr float LARGE_HEAD = .68f;   // units of the large figure for one of her head's drawing
float ChinOf(const IdolLook& look);  // how high it is on the large figure
// Seen only down to `bottom`, she needs no skirt and no legs.
std::shared_ptr<Engine::FigureModel> DrawLargeIdol(const IdolLook& look, float zoom, float bottom = 1e9f);
