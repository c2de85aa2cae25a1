// Screens that cannot stand alone, but show within the frame of another. Whoever opens one gets its frame,
// with the parameter that makes the frame show it.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class FramedScreens {
 public:
  // `REGISTER FramedScreens(ScreenName::Unit, "sceneContent", {Content::List, …}, ToScreenName);`
  template <class Choice>
  FramedScreens(ScreenName frame, std::string key, std::initializer_list<Choice> choices,
                ScreenName (*screenOf)(Choice)) {
    for (Choice choice : choices) All().Set(screenOf(choice), {frame, key, Engine::Value::Of(choice)});
  }
  static ScreenName FrameOf(ScreenName screen, SceneParameters& parameters);

  // Lets a frame's new page take the place of the one on show, if any. That one stays until the new one has
  // its data and pictures; nothing can be touched meanwhile.
  static Engine::Task<> Replace(ScreenName shown, Engine::Ptr<ScreenInstance> page, Engine::Token token);

 private:
  struct Place {
    ScreenName frame;
    std::string key;
    Engine::Value choice;
  };
  static Engine::Map<ScreenName, Place>& All();
};
