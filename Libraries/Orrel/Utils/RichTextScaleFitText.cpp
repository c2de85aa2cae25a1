/*
 * Fits a label into the width it had at creation, again whenever its text or the smallest scale
 * changes. OnCreate remembers width and spacing, and UpdateScale works from these, because it
 * overwrites both on the element. After a change of the layout, the caller has to refresh the
 * cached width and call UpdateScale.
 */
#include "Libraries/Orrel/Utils/RichTextScaleFitText.h"

using namespace Engine;

COMPONENT(RichTextScaleFitText)
FIELDS_IN(RichTextScaleFitText, Component, _scaleFitType, _scaleMin)

Ptr<Label> RichTextScaleFitText::RichText() {
  if (!_richTextCache) _richTextCache = Get<Label>();
  return _richTextCache;
}
void RichTextScaleFitText::SetCacheWidthSize() { _widthCache = Get<Element>()->width(); }
void RichTextScaleFitText::SetCacheCharacterSpacing() {
  _characterSpacingCache = RichText()->characterSpacing;
}
void RichTextScaleFitText::OnCreate() {
  RichText()->overflow = Overflow::SHOW;
  SetCacheWidthSize();
  SetCacheCharacterSpacing();
}
void RichTextScaleFitText::OnUpdate() {
  if (_seenText == RichText()->text && _seenScale == _scaleMin) return;
  _seenText = RichText()->text;
  _seenScale = _scaleMin;
  UpdateScale();
}
void RichTextScaleFitText::UpdateScale() {
  auto label = RichText();
  if (_scaleFitType == ScaleFitType::WIDTH_SCALE_AND_LETTER_SPACING) {
    // Back to the original spacing first, so that the width is not measured with the last result
    // in it.
    label->characterSpacing = _characterSpacingCache;
    int gaps = LengthOf(label->PlainText()) - 1;
    float over = label->preferredWidth() - _widthCache;
    if (over > 0 && gaps > 0) {  // a label counts its spacing in hundredths of the font size
      // With 20 units too many, 10 gaps and font size 40, each gap gives up 2 units, which is 5
      // hundredths; from a spacing of 0 this makes -5. The limit is -10, and the scale below does
      // the rest.
      float tighter = over / float(gaps) * 100 / label->fontSize - _characterSpacingCache;
      label->characterSpacing = -std::min(tighter, MIN_CHARACTER_SPACING_SCALE * 100);
    }
  }
  float wanted = label->preferredWidth();
  if (wanted <= 0 || _widthCache <= 0) return;
  // The lower bound of 0.01 keeps the division below away from zero.
  float scale = std::clamp(_widthCache / wanted, std::max(_scaleMin, 0.01f), MAX_SCALE);
  auto element = label->element();
  element->scale = {scale, _scaleFitType == ScaleFitType::WIDTH_SCALE_AND_HEIGHT_SCALE ? scale : 1};
  // A width of 200 and a text of 250 give the scale 0.8 and the element width 250, which shows as
  // 200.
  element->SetWidth(_widthCache / scale);  // so that it covers the same room
}
