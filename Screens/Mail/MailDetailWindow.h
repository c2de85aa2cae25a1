// One mail with its text, its rewards and perhaps a way to what it is about.
#pragma once
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CommonUIButton;
class MailRewardView;
class MailWindow;

class MailDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int GIFT_TEXT_SIZE = 28, ONLY_TEXT_SIZE = 32;
  void Init(Engine::Ptr<MailWindow> parent, const APIResult& result);
  void Close() override;  // reading a notice receives it

 private:
  void SetButtonRoot(bool anyItemData, bool isReceived, bool isSceneName);
  void SetButtonEvents(const std::string& sceneName, const std::string& sceneParam);
  void ActiveSceneTransitionButton(bool active);
  std::string Refusal(const std::string& sceneName) const;
  void SetText(const std::string& message, const APIResult& mail);
  void ShowWholeTitle();
  Engine::Task<> Receive();
  Engine::Task<> ChangeScene(std::string sceneName, std::string sceneParamOrigin);

  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<MailRewardView> _mailRewardView;
  Engine::Ptr<Engine::Label> _textMessage, _textFrom, _textCloseTime;
  Engine::Ptr<Engine::SceneObject> _receiveButtonRoot, _closeButtonRoot, _sceneTransitionButtonRoot;
  Engine::Ptr<Engine::Button> _receiveCancel, _sceneTransitionCancel;
  Engine::Ptr<CommonUIButton> _receive, _close, _sceneTransition, _shopTransition;
  int64_t _userMailID = 0;
  int _status = 0;
  bool _isRemind = false, _receiving = false, _tried = false;
  std::string _contentName;
  Engine::DateTime _closeTime;
  Engine::Ptr<MailWindow> _parent;
};
