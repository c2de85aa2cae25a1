// The head: one drawing for the large and the small figure, in a space 1000 wide with its middle at 500, 470.
#pragma once
#include "Engine/Figure/FigureSheet.h"
#include "Sample/Art/IdolLook.h"

struct IdolHead {
  IdolHead(const IdolLook& look, bool isSmall);
  float eye, apart, eyeY, end;  // size of the eyes, half their distance, their height, where long hair ends
  bool small;
};
void DrawIdolBones(Engine::FigureSheet& s, const std::string& parent, const IdolLook& d,
                   const IdolHead& h);  // and the lines of the face
void DrawIdolHairBehind(Engine::FigureSheet& s, const IdolLook& d, const IdolHead& h);
void DrawIdolHairBefore(Engine::FigureSheet& s, const IdolLook& d);
void ShadeForehead(Engine::Sketch& on, const IdolLook& look);                     // by what falls on it
void DrawIdolFace(Engine::FigureSheet& s, const IdolLook& d, const IdolHead& h);  // and all that is before it
// What she wears in her hair, on the same drawing.
void DrawHeadWear(Engine::Sketch& on, const IdolLook& look);
void DrawEyeWear(Engine::Sketch& on, const IdolLook& look, float eyeY, float eye);
