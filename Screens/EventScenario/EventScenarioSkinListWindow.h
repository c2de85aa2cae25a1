// The two skins that a chronicle event gives: as its free reward, and with its premium packs.
#pragma once
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EventScenarioSkinListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int eventID);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  struct Section {
    Engine::Ptr<Engine::SceneObject> Root;
    Engine::Ptr<ItemIcon> Icon;
    Engine::Ptr<Engine::Label> Name;
    FIELDS(Root, Icon, Name)
    void Show(int itemId) const;  // hidden for an unknown item
  };

  Section normalReward, rewardAB;
  Engine::Ptr<Engine::SceneObject> objNoExistIndicator;
  int _eventID = 0;
};
