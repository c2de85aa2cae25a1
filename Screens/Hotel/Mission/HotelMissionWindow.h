// The dorm's missions, whose rewards are received one by one or all at once.
#pragma once
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class HotelMissionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Fetches the missions first. `onReceiveReward` also hears of draws that a mission has led to.
  static Engine::Task<> Create(Engine::Action<> onReceiveReward, Engine::Token cancel);
  void Init(Engine::Action<> onReceiveReward);

 private:
  void UpdateView();
  void SetContent(Engine::Ptr<Engine::Element> row, int index);
  void GoTo(const std::string& transition);
  Engine::Task<> Receive(std::string operation, NetManager::Parameters post);

  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::SceneObject> _itemTemplate;
  Engine::Ptr<Engine::Button> _btnClose, _btnReceiveAll;
  Engine::Action<> _onReceiveReward;
};
