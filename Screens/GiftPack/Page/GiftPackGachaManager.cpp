/*
 * Registers the gacha page; its behaviour comes from the base.
 */
#include "Screens/GiftPack/Page/GiftPackGachaManager.h"

using namespace Engine;

COMPONENT(GiftPackGachaManager)
