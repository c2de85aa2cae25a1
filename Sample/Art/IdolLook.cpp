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
      line(Rgb(92, 52, 70)) {
  uint32_t s = uint32_t(n) * 2654435761u + uint32_t(c) * 40503u + 77;
  auto next = [&](int most) {
    s ^= s << 13;
    s ^= s >> 17;
    s ^= s << 5;
    return int(s >> 8) % most;
  };
  for (int i = 0; i < 8; ++i) next(2);
  static const Ink hairs[] = {Rgb(92, 66, 72),    Rgb(58, 52, 74),    Rgb(226, 176, 112), Rgb(246, 150, 170),
                              Rgb(150, 128, 214), Rgb(120, 180, 224), Rgb(190, 108, 78),  Rgb(236, 222, 214),
                              Rgb(110, 190, 170), Rgb(250, 196, 120), Rgb(214, 92, 104),  Rgb(126, 92, 78)};
  static const Ink irises[] = {Rgb(70, 130, 230), Rgb(200, 80, 130), Rgb(60, 160, 130),
                               Rgb(180, 110, 50), Rgb(140, 90, 220), Rgb(222, 110, 70)};
  int h = next(12);
  hair = hairs[h];
  iris = irises[next(6)];
  back = BackHair(next(8));
  front = FrontHair(next(5));
  extra = HeadWear(next(7));
  // One in three has coloured tips.
  if (next(3))
    tips = Dark(hair, .26f);
  else {
    Ink second = hairs[(h + 3 + next(4)) % 12];
    if (second.g > second.r && hair.r > hair.g + .3f) second = hairs[4];  // red and green would meet in grey
    tips = Mix(Dark(hair, .1f), second, .62f);
  }
  strand = next(3) == 0;
  costume = Costume(c > 0 && c < 8 ? c - 1 : next(7));
}
