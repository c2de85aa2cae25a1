// The developer's boot screen, in front of the usual start: chooses the server, the account and the first
// scene. A second tap on the same server boots.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Environment.h"

class DebugController : public Engine::Component {
 public:
  HAS_FIELDS
  struct Observer {
    int ServerId = 0;
    int64_t AccountId = 0;
  };
  // Of a command line such as "client /301 /12345".
  static std::optional<Observer> ParseObserver(const std::vector<std::string>& arguments);
  // Logs in as that account; tells whether the client is it afterwards.
  static Engine::Task<bool> FetchUuid(int64_t inputAccountId, Engine::Token token);

 protected:
  void OnCreate() override;

 private:
  Engine::Task<> Launch();
  void Tell(std::string notice) { _textNotice->text = std::move(notice); }  // windows cannot be loaded yet
  void AddEnvironmentButtons();
  Engine::Task<> OnSelectEnvironment(int serverId);
  Engine::Task<> ConnectEnv(int serverId);
  void MarkEnvironment(int serverId);
  void ShowAccountId();
  std::optional<int64_t> InputAccountId() const;
  Engine::Task<> SetInputAccountId();
  Engine::Task<> CreateNewUser();
  Engine::Task<> BootApp();
  Engine::Task<> SetObserverSetting();

  Engine::Ptr<Engine::InputField> _inputAccountId;
  Engine::Ptr<Engine::Dropdown> _dropDownSceneName;
  Engine::Ptr<Engine::Button> _btnCreateNewUser, _btnObserver, _btnReport, _btnEnvironmentTemplate;
  Engine::Ptr<Engine::Label> _textNotice;
  Engine::Map<int, Engine::Ptr<Engine::Image>> _btnImages;  // by server
  int _selectedServerId = 0;
  bool _isSubmit = false;
};
