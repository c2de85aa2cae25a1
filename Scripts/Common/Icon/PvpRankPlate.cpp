/*
 * Chooses plate and text for a rank; the sprite table is indexed by the rank, with 0 for all
 * others.
 */
#include "Scripts/Common/Icon/PvpRankPlate.h"

using namespace Engine;

FIELDS_IN(PvpRankPlate, Component, _imgRankTable, _spriteRankTable, _txtRank)

void PvpRankPlate::Show(int rank, const char* unit) {
  const int plate = rank >= 1 && rank <= RANK_TOP3 ? rank : RANK_TOP3_OTHER;
  _imgRankTable->sprite = _spriteRankTable.at(plate);
  constexpr int LONG = 10000;  // has its unit below
  // Rank 12000 puts its unit on a second line, 9999 keeps it beside the number.
  const char* gap = rank >= LONG && *unit ? "\n" : "";
  _txtRank->text = plate == RANK_TOP3_OTHER ? std::to_string(rank) + gap + unit : "";
}
