/*
 * Writes a count and its limit into two labels and colours only the count.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryPlateCountView.h"

#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

FIELDS_IN(PvpGloryPlateCountView, Component, _textMoleCount, _textDenoCount)

void PvpGloryPlateCountView::Set(int moleCount, int denoCount) {
  _textMoleCount->text = std::to_string(moleCount);
  // Strictly less stays black: 29 of 30 is black, while 30 of 30 and 0 of 0 get the attention
  // colour.
  _textMoleCount->color = moleCount < denoCount ? ConstUIColor::STRING_BLACK : ConstUIColor::STRING_ATTENTION;
  _textDenoCount->text = std::to_string(denoCount);
}
