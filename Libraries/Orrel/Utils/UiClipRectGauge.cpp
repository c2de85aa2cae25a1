/*
 * Registers the gauge with its fields; the cutting itself is done in SetFillAmount.
 */
#include "Libraries/Orrel/Utils/UiClipRectGauge.h"

using namespace Engine;

COMPONENT(UiClipRectGauge)
FIELDS_IN(UiClipRectGauge, Component, _mask, _imageGauge, _direction)
