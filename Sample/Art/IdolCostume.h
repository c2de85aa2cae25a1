// Costumes: one drawing for the large and the small figure, in the space of the large one.
#pragma once
#include "Engine/Figure/FigureSheet.h"
#include "Sample/Art/IdolLook.h"

// Pictures "body", "skirt", "bow", "lining" and "sleeve.R", each with `end` behind its name. Below the belt
// it is `longer`.
void DrawCostumeBody(Engine::FigureSheet& sheet, const IdolLook& look, Costume costume,
                     const std::string& end, float longer = 1);
void DrawCostumeSleeve(Engine::FigureSheet& sheet, const IdolLook& look, Costume costume,
                       const std::string& end);
float SleeveEnd(Costume costume);                         // below it the arm is free
void DrawProp(Engine::Sketch& on, const IdolLook& look);  // before her
Engine::Ink SockColor(const IdolLook& look, Costume costume);
Engine::Ink ShoeColor(const IdolLook& look, Costume costume);
// The costume alone, as it hangs in the wardrobe.
void PaintCostume(Engine::Sketch& on, const IdolLook& look);
