// What stages, fans and cut-ins are drawn with in every frame: painted once, and held from then on.
#pragma once
#include "Engine/Draw/Picture.h"

// The name must last, as one in quotes does. Some pictures have variants with numbers.
constexpr int FAN_LOOKS = 6;
const Engine::Picture& StagePicture(std::string_view name, int variant = -1);
Engine::Task<> PrepareStagePictures();  // paints them on other threads
