// Lists of scenes and screens for other builds: in this one nothing fills them.
#pragma once
#include <string>
#include <vector>

#include "Engine/Data/Map.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

namespace AppConstData::DebugSceneName {
inline std::vector<std::string> DebugScene;
}

namespace AppConstData::ContentRelease {
// A change to one of these screens leads home while its content is locked.
inline Engine::Map<ScreenName, int> ScreenNameKeyContentIDValueDic;
}  // namespace AppConstData::ContentRelease
