#include "Scripts/Common/UI/TextValueReceiver.h"

using namespace Engine;

COMPONENT(TextValueReceiver)
