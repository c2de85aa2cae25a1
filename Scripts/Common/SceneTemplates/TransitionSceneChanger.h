// Follows the links of banners, missions and mails: the name of a window, or of a screen with "key=value"
// pairs.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

class TransitionSceneChanger {
 public:
  static constexpr const char *ITEM_WINDOW = "Item", *FRIEND_WINDOW = "Friend",
                              *DISPATCH_MISSION_WINDOW = "DispatchMission", *MISSION_WINDOW = "Mission",
                              *IDOL_TALK_WINDOW = "IdolTalk";
  enum class ReturnType { SAME_SCENE = -2, NOT_CONTENT_RELEASE = -1, WINDOW = 1, SCENE = 2 };

  // `screen` is the one that holds the link. A change of the screen is only begun when this returns. A link
  // that names nothing is an error.
  ReturnType TransitionScene(Engine::Ptr<ScreenInstance> screen, std::string sceneTransition,
                             std::optional<SceneParameters> paramsArgs = {},
                             std::function<void()> onCloseWindow = {});
  // From the screen that is open; none while there is no screen.
  static std::optional<ReturnType> FollowLink(std::string link,
                                              std::optional<SceneParameters> paramsArgs = {});
  static int GetContentId(const std::string& sceneTransition);
  static bool IsContentRelease(const std::string& sceneTransition);
  // "page=12,name=abc": whole numbers are numbers.
  static SceneParameters ParseStringToDictionary(const std::string& paramInfo);
  static SceneParameters CreateSceneParameters(const std::string& sceneParamStr);  // everything stays text
};
