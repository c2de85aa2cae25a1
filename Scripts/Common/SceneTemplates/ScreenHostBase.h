// Owns the screen changer of its scene and opens the first screen.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class IGetScreenChanger {
 public:
  virtual Engine::Ptr<ScreenChanger> SceneChanger() const = 0;

 protected:
  ~IGetScreenChanger() = default;
};

class ScreenHostBase : public ScreenChanger::ScreenFinder, public IGetScreenChanger {
 public:
  HAS_FIELDS
  Engine::Ptr<ScreenChanger> SceneChanger() const override { return _sceneChanger.get(); }

 protected:
  void Construct(std::string firstSceneKey, SceneParametersPtr initialParameter);
  void SetSceneChanger(std::unique_ptr<ScreenChanger> changer) override {
    _sceneChanger = std::move(changer);
  }

 private:
  Engine::Task<> LoadFirstScene(ScreenName firstScene, SceneParametersPtr initialParameter,
                                Engine::Token token);
  ScreenName _defaultScene = ScreenName::Home;
  std::unique_ptr<ScreenChanger> _sceneChanger;
};

class MainSceneHost : public ScreenHostBase {
 public:
  static constexpr const char *FirstSceneKey = "Main:First", *FirstSceneParamsKey = "MainPrams:First";

 protected:
  void OnCreate() override;
};
