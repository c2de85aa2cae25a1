// Follows a link that the server names: a screen by its name, with what it is told.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

struct TransitionSceneChanger {
  // "key=value,key=value"; pieces without "=" say nothing.
  static SceneParameters Parameters(const std::string& origin) {
    SceneParameters parameters;
    for (auto& piece : Engine::Split(origin, ",", false))
      if (auto cut = piece.find('='); cut != piece.npos)
        parameters.SetValue<std::string>(piece.substr(0, cut), piece.substr(cut + 1));
    return parameters;
  }
  static bool TransitionScene(const std::string& sceneName, SceneParameters parameters) {  // false: no such screen
    auto changer = ScreenChanger::Current();
    for (auto& [name, id] : NamesOf(ScreenName{}).items)
      if (changer && name == sceneName) {
        changer->Execute(ScreenName(id), std::move(parameters));
        return true;
      }
    return false;
  }
};
