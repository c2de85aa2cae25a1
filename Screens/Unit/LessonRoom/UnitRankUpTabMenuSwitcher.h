// The tab bar of the lesson room. It makes the view of a tab when that is first chosen; the last tap wins.
#pragma once
#include "Engine/Engine.h"

class BaseLessonRoomTemplate;
class TabMenuButton;
class UnitRankUpSceneManager;

class UnitRankUpTabMenuSwitcher : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> SwitchView(int tabIndex, Engine::Ptr<UnitRankUpSceneManager> sceneManager);
  void SetBadgeActive(int tabIndex, bool isActive);
  // Locks a tab: it says what releases it, and a tap does only this.
  void SetTabMenuButtonEvent(int index, std::function<void()> onClick, std::string releaseCondition);

 protected:
  void OnCreate() override;

 private:
  struct Relation {
    FIELDS(TabButton, ViewTemplate, RootGrayout, TextReleaseCondition)
    Engine::Ptr<TabMenuButton> TabButton;
    Engine::Ptr<Engine::SceneObject> ViewTemplate, RootGrayout;
    Engine::Ptr<Engine::Label> TextReleaseCondition;
    Engine::Ptr<BaseLessonRoomTemplate> View;
  };
  Engine::Task<> Build(size_t index);
  Engine::Task<> Show(size_t index);

  std::vector<Relation> _relations;
  Engine::Ptr<Engine::SceneObject> _root;
  Engine::Ptr<UnitRankUpSceneManager> _unitRankUpSceneManager;
  std::optional<size_t> _wanted;
  bool _isSwitching = false;
};
