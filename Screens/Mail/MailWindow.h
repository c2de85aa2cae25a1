// The mail box: what has not been received, and what has.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class CommonUIButton;
class MailItem;
class ToggleTab;

class MailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int TabIndexNew = 0, TabIndexHistory = 1;
  static inline Engine::PerPlayer<bool> IsReceiveAlert;  // the player has been reminded in this run
  void Init();
  void LoadMail(const APIResult& result, bool isAPIResultUpdate);
  Engine::Task<> LoadMailDetail(int64_t userMailID);

 private:
  static constexpr int SHOW_ROWS = 4;
  Engine::Task<> LoadData();
  Engine::Task<> ReceiveAll();

  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Ptr<CommonUIButton> _buttonReceiveAll;
  Engine::Ptr<Engine::SceneObject> _rootNoMail;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _verticalLayoutGroup;
  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<MailItem> _mailItem;
  int _currentTabIndex = 0;
  APIResult _result;
};
