#include "Sample/Art/IdolLook.h"

using namespace Engine;

Ink CampColor(int camp) {
  static const Ink all[] = {Rgb(170, 160, 185), Rgb(255, 95, 160), Rgb(230, 70, 90),   Rgb(255, 150, 50),
                            Rgb(64, 156, 255),  Rgb(200, 170, 70), Rgb(150, 100, 200), Rgb(46, 196, 150)};
  return all[camp > 0 && camp < 8 ? camp : 0];
}
Ink RankColor(int frame) {
  static const Ink all[] = {Rgb(190, 185, 200), Rgb(170, 168, 180), Rgb(112, 190, 120), Rgb(84, 160, 240),
                            Rgb(172, 108, 232), Rgb(248, 176, 44),  Rgb(246, 88, 92),   Rgb(255, 106, 190)};
  return all[std::clamp(frame, 0, 7)];
}

IdolLook::IdolLook(int c, int n)
    : camp(c),
      number(n),
      skin(Rgb(255, 228, 214)),
      dress(CampColor(c)),
      white(Rgb(255, 252, 254)),
      gold(Rgb(255, 214, 90)),
      line(Rgb(92, 52, 70)),
      costume(c > 0 && c < 8 ? Costume(c - 1) : Costume::CASUAL) {}
