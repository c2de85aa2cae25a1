// The ways from the event pages to other screens. These are stacked, so that the way back leads to the same
// event; a content that is still locked says what opens it instead.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Const/GiftPackConst.h"

namespace EventLinks {
void Open(ScreenName screen, SceneParameters parameters = {});
void OpenShop(GiftPackConst::MenuEnum menu, int eventCategory);
void OpenGacha(int pageId);
bool IsMemory(int itemId);  // a piece of one
void OpenMemoryOfItem(int itemId);
void OfferLessonRoom();  // where a guest idol is bonded with
// Follows the link of a mission.
void Follow(const std::string& link, std::optional<SceneParameters> parameters = {},
            std::function<void()> onCloseWindow = {});
}  // namespace EventLinks
