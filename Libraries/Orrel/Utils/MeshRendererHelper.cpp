/*
 * Holds just the COMPONENT entry; the class has no code.
 */
#include "Libraries/Orrel/Utils/MeshRendererHelper.h"

COMPONENT(MeshRendererHelper)
