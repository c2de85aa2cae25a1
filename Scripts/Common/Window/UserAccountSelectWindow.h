// Lists the game servers with the account's player on each, and changes to another one.
#pragma once
#include "Scripts/Common/UserData/UserFriend.h"
#include "Scripts/Common/Window/ServerSelectItem.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class ToggleTab;

class UserAccountSelectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* TEMPLATE = "AccountSelectWindow";
  enum class Mode { Title, Option };  // changes at once; asks first and restarts at the title
  static constexpr int TAB_USER = 0, SERVERS_PER_TAB = 10, SHOW_ROWS = 4;
  void Init(Mode mode) { _mode = mode; }
  void OnSelectServer(int serverID);
  static Showing<> OnCloseRevert();  // comes back as long as no server is chosen

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  struct ServerData {
    int serverID = 0;
    bool isNewest = false, hasUser = false;
    std::string userName;
    int userLevel = 1;
    std::optional<UserFriendParts> userFriendParts;
  };
  void ListModule();
  void LoadData();
  void SetupTab();
  void OnChangeTab(int index);
  void ShowServer(ServerSelectItem& item, const ServerData& server);
  Engine::Task<> ChangeServer(int serverID);

  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Ptr<Engine::SceneObject> _itemNonTemplate;
  Engine::Ptr<ServerSelectItem> _itemListTemplate;
  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Mode _mode = Mode::Option;
  std::vector<ServerData> _serverList;
};
