/*
 * Calls a penlight lit when its strongest colour channel exceeds .2.
 */
#include "Screens/Battle/Stage/Fans/FanLook.h"

using namespace Engine;

bool FanLook::IsLit(const Tint& penlight) { return std::max({penlight.r, penlight.g, penlight.b}) > .2f; }
