// Idols in still pictures.
#pragma once
#include "Engine/Draw/Art.h"
#include "Engine/Figure/Figure.h"
#include "Sample/Art/IdolLook.h"

// Units are numbered CGGGVV: camp, girl, and which of her costumes.
IdolLook UnitLook(int unit);
int LeaderOf(int label);              // the unit whom its fans follow when the labels compete
std::vector<int> StarsOf(int label);  // she, and the one who stands beside her
std::vector<int> FeaturedIdols(int gachaPage);
// Her large figure, holding still as a pose and a face of `Sample/Content/poses.txt` say, and drawn for this
// many pixels to a unit. She looks to the left (-1), to the right (1) or straight on. What lies below
// `bottom` is not seen.
Engine::Figure PosedIdol(const IdolLook& look, const std::string& face, const std::string& pose, float zoom,
                         float turn = 0, float bottom = 1e9f);
// Takes a place on her figure to where a bust shows it: there all have faces of one size, around 500, 540.
Engine::Affine ToBust(const IdolLook& look);
// Lays her over the sketch, in the space of the large figure: 1000 wide, from 94 to 1994 high.
void PaintIdol(Engine::Sketch& on, const IdolLook& look, const std::string& face,
               const std::string& pose = "");
// `height` of that space is seen; she stands with her middle at x, 0 to 1 across the picture.
void Guest(Engine::Sketch& on, int unit, float x, float top, float height, const std::string& face,
           const std::string& pose = "");
Engine::Picture IdolIcon(const Engine::ArtOrder& order, const IdolLook& look);
