#include "Scripts/Common/UI/CachedHorizontalList.h"

using namespace Engine;

COMPONENT(CachedHorizontalList)
