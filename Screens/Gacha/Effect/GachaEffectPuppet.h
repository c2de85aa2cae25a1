// The scout who announces a draw in front of the curtain, with one of two posters.
#pragma once
#include "Engine/Engine.h"

class GachaPortrait;

class GachaEffectPuppet : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int TARGET_UNIT_ID = 801001;
  Engine::Task<> AwaitInit();  // she stays hidden
  void Show() { _root->SetActive(true); }
  void Hide() { _root->SetActive(false); }
  void SetPoster(int posterId);  // from 1

 private:
  Engine::Ptr<Engine::SceneObject> _root;
  Engine::Ptr<GachaPortrait> _portrait;
  Engine::Ptr<Engine::Image> _posterRenderer;
  std::vector<std::string> _posterExpressions;  // her face with each poster
  std::vector<Engine::Picture> _texPosters;
};
