// Presents one draw: the stage opens, the idol appears, and a band of stars wipes her picture off the result.
#pragma once
#include "Screens/Preregister/Data/PreregisterRecords.h"

class PreregisterGachaEffect : public Engine::Component {
 public:
  HAS_FIELDS
  // The campaign's views are hidden and shown again through `updateMainViewEvent`.
  Engine::Task<> Play(UserPreregisterGachaUnit result, Engine::Action<bool> updateMainViewEvent);

 private:
  Engine::Task<> PlayGachaSequence(UserPreregisterGachaUnit result, Engine::Action<bool> updateMainViewEvent);
  Engine::Task<> PlayNewUnitSequence(UserPreregisterGachaUnit result);

  Engine::Ptr<Engine::SceneObject> _rootGachaSequence, _rootNewUnitSequence;
  Engine::Ptr<Engine::Image> _imageScreenShot;
  Engine::Ptr<Engine::Element> _rootTransitionResultEffect;
};
